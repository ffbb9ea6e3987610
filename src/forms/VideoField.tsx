import { useState } from 'react'
import { MoreActions } from '../components/sheets/ActionSheetKit'
import { pickVideo } from '../device/pickVideo'
import { storeFile } from '../device/storeFile'
import { Strings } from '../localization/Strings'
import { useAppDispatch } from '../store/AppStore'
import { log } from '../utils/log'
import { showDialog } from '../utils/notices'
import type { AnyValues, Change, Report, TakeVideo } from './fields'
import { ValueButton } from './inputs/ValueButton'

interface Props {
  name: string
  value: string
  onChange: Change<AnyValues>
  take?: TakeVideo<AnyValues>
  report: Report
}

const store =
  (name: string): TakeVideo<AnyValues> =>
  ({ uri }, onProgress) =>
  async dispatch => ({ [name]: await dispatch(storeFile(uri, 'video', onProgress)) })

/** A video of the device, stored as soon as it is chosen. */
export const VideoField = ({ name, value, onChange, take = store(name), report }: Props) => {
  const dispatch = useAppDispatch()
  /** How much of it is stored, in percent. */
  const [stored, setStored] = useState<number>()
  const pick = async (from: 'camera' | 'gallery') => {
    report({ isWaiting: true })
    try {
      const video = await pickVideo(from)
      if (!video) return report({})
      setStored(0)
      onChange(await dispatch(take(video, percent => setStored(Math.round(percent)))))
    } catch (error) {
      log('The video could not be stored', error)
      showDialog({ text: Strings.failedToUpload })
    }
    setStored(undefined)
    report({})
  }
  return (
    <MoreActions
      actions={[
        {
          key: 'camera',
          label: Strings.recordVideo,
          icon: { name: 'videocam-outline' },
          onPress: () => pick('camera'),
        },
        {
          key: 'gallery',
          label: Strings.chooseLibrary,
          icon: { name: 'film-outline' },
          onPress: () => pick('gallery'),
        },
        { key: 'cancel', label: Strings.cancel, icon: { name: 'close' }, onPress: () => {} },
      ]}
      customButton={open => (
        <ValueButton
          label={Strings.upload_Video}
          icon="videocam-outline"
          value={stored === undefined ? value && Strings.videoSelected : `${stored} %`}
          disabled={stored !== undefined}
          onPress={open}
        />
      )}
    />
  )
}
