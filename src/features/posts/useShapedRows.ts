import { useEffect, useMemo, useRef, useState } from 'react'
import { isShapeKnown, learnShapes } from '../../utils/pictures/shapes'
import { pictureOf } from './card/PostMedia'
import type { PostRow } from './postRows'

const unknownPicture = ({ post }: PostRow) => {
  const address = post && pictureOf(post)
  return address && !isShapeKnown(address) ? [address] : []
}

/** As many rows as the first window shows. */
const firstRows = 3

/**
 * The rows that can be drawn for good. New ones wait, a moment at most, until the shapes of their pictures are
 * known: a picture that changed its height on arrival would push away what is read below it. In an empty list the
 * first rows do not wait for the others.
 */
export const useShapedRows = (rows: PostRow[]) => {
  const drawn = useRef(new Set<string>())
  /** Rows that have waited. */
  const [ready, setReady] = useState<PostRow[]>([])
  const shown = useMemo(() => {
    for (const { _id } of ready) drawn.current.add(_id)
    const isNew = ({ _id }: PostRow) => !drawn.current.has(_id)
    if (rows.some(row => isNew(row) && unknownPicture(row).length)) return rows.filter(row => !isNew(row))
    drawn.current = new Set(rows.map(({ _id }) => _id))
    return rows
  }, [rows, ready])

  useEffect(() => {
    if (shown === rows) return
    let isCurrent = true
    const next = shown.length ? rows : rows.slice(0, firstRows)
    learnShapes(next.flatMap(unknownPicture)).then(() => isCurrent && setReady(next))
    return () => {
      isCurrent = false
    }
  }, [rows, shown])
  return { rows: shown, isWaiting: shown !== rows }
}
