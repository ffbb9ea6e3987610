import { useEffect, useRef, useState } from 'react'
import { request, silent } from '../../../network/request'
import { useAppDispatch } from '../../../store/AppStore'
import type { KeyedMessage } from '../core/held'

/** The present pictures of those who write, by their ids; each is asked for once. */
export const usePictures = (messages: readonly KeyedMessage[] = []) => {
  const dispatch = useAppDispatch()
  const [pictures, setPictures] = useState<Record<string, string | undefined>>({})
  const asked = useRef(new Set<string>())
  useEffect(() => {
    for (const { user_id: id } of messages) {
      if (!id || asked.current.has(id)) continue
      asked.current.add(id)
      const find = request('userProfile', { body: { id }, loader: 'none', ...silent })
      dispatch(find).then(({ reply }) =>
        setPictures(held => ({ ...held, [id]: reply.response?.profilePic ?? undefined })),
      )
    }
  }, [messages, dispatch])
  return pictures
}
