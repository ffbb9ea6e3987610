import { type Ref, useImperativeHandle, useState } from 'react'
import { ImageZoomViewer } from '../../components/pictures/ImageZoomViewer'
import type { PostRecord } from '../../records/PostRecord'
import { useReport } from './reports/useReport'

export interface PostDialogsHandle {
  report(post: PostRecord): void
  show(picture: string): void
}

interface Props {
  ref: Ref<PostDialogsHandle>
  isReportToAdmin?: boolean
  onReported: () => void
}

/** What lies over a list of posts: the report dialog and the picture viewer. The list is not drawn anew for them. */
export function PostDialogs({ ref, isReportToAdmin, onReported }: Props) {
  const { report, dialog } = useReport({ reportType: 'postData', isReportToAdmin, onReported })
  const [pictures, setPictures] = useState<{ url: string }[]>([])
  const [isViewing, setIsViewing] = useState(false)
  useImperativeHandle(ref, () => ({
    report,
    show(url) {
      setPictures([{ url }])
      setIsViewing(true)
    },
  }))
  return (
    <>
      {dialog}
      <ImageZoomViewer visible={isViewing} images={pictures} closeModal={() => setIsViewing(false)} />
    </>
  )
}
