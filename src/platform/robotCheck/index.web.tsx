import { useEffect, useRef } from 'react'
import { View } from 'react-native'
import { Strings } from '../../localization/Strings'
import { checkPage, type RobotCheckProps } from './types'

export const RobotCheckFrame = ({ onMessage, style }: RobotCheckProps) => {
  const frame = useRef<HTMLIFrameElement>(null)
  const newest = useRef(onMessage)
  newest.current = onMessage
  useEffect(() => {
    const hear = ({ source, data }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') newest.current(data)
    }
    window.addEventListener('message', hear)
    // A page that is written like this has the address of the app, by which the service knows it.
    const page = frame.current?.contentDocument
    page?.open()
    page?.write(checkPage("text => parent.postMessage(text, '*')"))
    page?.close()
    return () => window.removeEventListener('message', hear)
  }, [])
  return (
    <View style={style}>
      <iframe ref={frame} title={Strings.notABot} style={frameStyle} />
    </View>
  )
}

const frameStyle = { border: 0, width: '100%', height: '100%' }
