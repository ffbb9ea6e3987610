import { useEffect, useMemo, useRef, useState } from 'react'
import { isShapeKnown, learnShapes } from '../utils/pictures/shapes'
import { pictureOf } from './card/PostMedia'
import type { PostRow } from './postRows'

const unknownPicture = ({ post }: PostRow) => {
  const address = post && pictureOf(post)
  return address && !isShapeKnown(address) ? [address] : []
}

/**
 * The rows that can be drawn for good. New ones wait, a moment at most, until the shapes of their pictures are
 * known: a picture that changed its height on arrival would push away what is read below it.
 */
export const useShapedRows = (rows: PostRow[]) => {
  const drawn = useRef(new Set<string>())
  /** Rows that have waited. */
  const [ready, setReady] = useState<PostRow[]>()
  const shown = useMemo(() => {
    const isNew = ({ _id }: PostRow) => !drawn.current.has(_id)
    if (ready !== rows && rows.some(row => isNew(row) && unknownPicture(row).length))
      return rows.filter(row => !isNew(row))
    drawn.current = new Set(rows.map(({ _id }) => _id))
    return rows
  }, [rows, ready])

  useEffect(() => {
    if (shown === rows) return
    let isCurrent = true
    learnShapes(rows.flatMap(unknownPicture)).then(() => isCurrent && setReady(rows))
    return () => {
      isCurrent = false
    }
  }, [rows, shown])
  return { rows: shown, isWaiting: shown !== rows }
}
