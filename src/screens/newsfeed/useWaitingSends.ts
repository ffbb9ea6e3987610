import { useEffect, useRef } from 'react'
import { sendPost } from '../../posts/composer/PostActions'
import { useAppDispatch } from '../../store/AppStore'
import type { AppThunk } from '../../store/actions'
import type { SavedPostEvent } from '../../store/slices/newsPostReducer'
import type { ServerRecord } from '../../types'
import { useAppEvent } from '../../utils/hooks'
import { saveGroupMedia, saveParishMedia } from '../pageMedia/PageMediaActions'

const periods = { post: 20_000, media: 1000 }

const sendWaitingMedia: AppThunk = (dispatch, getState) => {
  const { savedMedia, postMedia } = getState().newsPostReducer
  const save = savedMedia?.group_id ? saveGroupMedia : savedMedia?.parish_id ? saveParishMedia : undefined
  if (save) dispatch(save({ ...savedMedia, videoUrl: postMedia.videoUrl }, false))
}

/** Sends what had to wait for its video after the user had left the composer. */
export const useWaitingSends = () => {
  const dispatch = useAppDispatch()
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>())
  const isOver = useRef(false)
  useEffect(() => {
    isOver.current = false
    const running = timers.current
    return () => {
      isOver.current = true
      for (const timer of running) clearTimeout(timer)
    }
  }, [])
  const later = (what: keyof typeof periods, send: () => void) => {
    if (!isOver.current) timers.current.add(setTimeout(send, periods[what]))
  }

  /** The composer may hold another video by the time that a post is sent: each keeps the one it waited for. */
  const taken = useRef(new WeakSet<ServerRecord>())
  useAppEvent('sendSavedPost', ({ post, media }: SavedPostEvent) => {
    if (taken.current.has(post) || !media.videoUrl) return
    taken.current.add(post)
    const video = {
      isVideoLink: true,
      postedType: 2,
      link: media.videoUrl,
      videoThumb: media.imgUrl || '',
    }
    const send = async () => {
      const { outcome } = await dispatch(sendPost({ ...post, ...video }, false))
      if (outcome !== 'ok') later('post', send)
    }
    later('post', send)
  })
  useAppEvent('sendSavedMedia', () => later('media', () => dispatch(sendWaitingMedia)))
}
