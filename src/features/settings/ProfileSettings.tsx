import { useEffect, useState } from 'react'
import { Loader } from '../../components/screen/Loader'
import { Screen } from '../../components/screen/Screen'
import { Form } from '../../forms/Form'
import { Lost } from '../../lists/paging/Lost'
import { Strings } from '../../localization/Strings'
import { type Answer, request, silent } from '../../network/request'
import { AppSingleToken } from '../../session/AppSingleToken'
import { storeSession } from '../../session/fields'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import type { ServerRecord } from '../../types'
import { AppEventBus } from '../../utils/AppEventBus'
import { toast } from '../../utils/notices'
import { updateGender } from './AccountActions'
import {
  editProfileRequest,
  type ProfileValues,
  profileFields,
  profileRules,
  profileValues,
} from './profileFields'

/** Saves the profile, and tells every screen that shows something of it. */
const hitEditProfile =
  (values: ProfileValues, me: ServerRecord): AppThunk<Promise<Answer>> =>
  async dispatch => {
    const answer = await dispatch(
      request('editProfile', {
        method: 'PUT',
        via: 'basic',
        body: editProfileRequest(values, me),
        ok: ({ response }) => {
          AppSingleToken.saveProfile(response)
          storeSession(response)
          AppEventBus.emit('updateProfileData', response)
        },
      }),
    )
    const isSame = values.gender === profileValues(me).gender
    return answer.outcome !== 'ok' || isSame ? answer : dispatch(updateGender(values.gender))
  }

/** The member's own profile as a form. It comes from the server first: nothing may be overwritten with less. */
export const ProfileSettings = () => {
  const dispatch = useAppDispatch()
  const [me, setMe] = useState<ServerRecord>()
  const [failure, setFailure] = useState<Answer>()
  const load = async () => {
    setFailure(undefined)
    const answer = await dispatch(
      request('getUserProfile', {
        via: 'get',
        loader: 'none',
        ...silent,
        // Without a record this throws, and counts as a failure.
        ok: ({ response: { ...record } }) => setMe(record),
      }),
    )
    if (answer.outcome !== 'ok') setFailure(answer)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    load()
  }, [])
  if (!me)
    return (
      <Screen title={Strings.updateProfile}>
        {failure ? (
          <Lost retry={load} refusal={failure.outcome === 'refused' ? failure.reply.msg : undefined} alone />
        ) : (
          <Loader />
        )}
      </Screen>
    )
  return (
    <Form
      title={Strings.updateProfile}
      start={profileValues(me)}
      fields={profileFields}
      rules={profileRules}
      save={values => hitEditProfile(values, me)}
      asksToSave
      onSaved={(_answer, close) => {
        close()
        toast(Strings.profileUpdateSucc)
      }}
    />
  )
}
