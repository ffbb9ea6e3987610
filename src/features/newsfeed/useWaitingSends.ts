import { useEffect, useRef } from 'react'
import { useAppDispatch } from '../../store/AppStore'
import { put } from '../../store/actions'
import { useAppEvent } from '../../utils/hooks'
import { sendPost } from '../posts/composer/PostActions'

const periods = { post: 20_000, media: 1000 }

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

  useAppEvent('sendSavedPost', ({ post, media }) => {
    if (!media.videoUrl) return
    // Its place is free for the next post that has to wait: each keeps the video it waited for.
    dispatch(put('RESET_POST'))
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
  useAppEvent('sendSavedMedia', ({ save }) => {
    if (save) later('media', () => dispatch(save))
  })
}
