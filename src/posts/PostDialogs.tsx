import { type Ref, useImperativeHandle, useState } from 'react'
import { ImageZoomViewer } from '../components/pictures/ImageZoomViewer'
import type { PostRecord } from '../records/PostRecord'
import { ContentReportPopup } from './reports/ContentReportPopup'

export interface PostDialogsHandle {
  report(post: PostRecord): void
  show(picture: string): void
}

interface Props {
  ref: Ref<PostDialogsHandle>
  isReportToAdmin?: boolean
  onReported: (post: PostRecord) => void
}

/** What lies over a list of posts: the report dialog and the picture viewer. The list is not drawn anew for them. */
export function PostDialogs({ ref, isReportToAdmin, onReported }: Props) {
  const [reported, setReported] = useState<PostRecord>()
  const [pictures, setPictures] = useState<{ url: string }[]>([])
  const [isViewing, setIsViewing] = useState(false)
  useImperativeHandle(ref, () => ({
    report: setReported,
    show(url) {
      setPictures([{ url }])
      setIsViewing(true)
    },
  }))
  return (
    <>
      <ContentReportPopup
        reportType="postData"
        item={reported}
        isReportToAdmin={isReportToAdmin}
        onClose={() => setReported(undefined)}
        onSuccess={post => onReported(post as PostRecord)}
      />
      <ImageZoomViewer visible={isViewing} images={pictures} closeModal={() => setIsViewing(false)} />
    </>
  )
}
