import { useEffect, useRef } from 'react'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import { useAppEvent } from '../../utils/hooks'
import { sendPost } from '../new_post/PostActions'
import { saveGroupMedia, saveParishMedia } from '../pageMedia/PageMediaActions'

const periods = { post: 20_000, media: 1000 }

/** Sends the post whose video is there by now. Tells whether one is left to send again. */
const sendWaitingPost: AppThunk<Promise<boolean>> = async (dispatch, getState) => {
  const { savedPost, postMedia } = getState().newsPostReducer
  if (!savedPost || !postMedia.videoUrl) return false
  const video = {
    isVideoLink: true,
    postedType: 2,
    link: postMedia.videoUrl,
    videoThumb: postMedia.imgUrl || '',
  }
  const { outcome } = await dispatch(sendPost({ ...savedPost, ...video }, false))
  return outcome !== 'ok'
}

const sendWaitingMedia: AppThunk = (dispatch, getState) => {
  const { savedMedia, postMedia } = getState().newsPostReducer
  const save = savedMedia?.group_id ? saveGroupMedia : savedMedia?.parish_id ? saveParishMedia : undefined
  if (save) dispatch(save({ ...savedMedia, videoUrl: postMedia.videoUrl }, false))
}

/** Sends what had to wait for its video after the user had left the composer. */
export const useWaitingSends = () => {
  const dispatch = useAppDispatch()
  const timers = useRef<Partial<Record<keyof typeof periods, ReturnType<typeof setTimeout>>>>({})
  const isOver = useRef(false)
  useEffect(() => {
    isOver.current = false
    return () => {
      isOver.current = true
      for (const timer of Object.values(timers.current)) clearTimeout(timer)
    }
  }, [])

  const later = (what: keyof typeof periods, send: () => void) => {
    clearTimeout(timers.current[what])
    if (!isOver.current) timers.current[what] = setTimeout(send, periods[what])
  }
  const postLater = () =>
    later('post', async () => {
      if (await dispatch(sendWaitingPost)) postLater()
    })
  useAppEvent('sendSavedPost', postLater)
  useAppEvent('sendSavedMedia', () => later('media', () => dispatch(sendWaitingMedia)))
}
