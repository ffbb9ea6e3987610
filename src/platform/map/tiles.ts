import { settings } from '../../utils/settings'
import { type Size, tileSize, type View } from './mercator'

const deepest = 19
/** So much of a tile is loaded beyond the edges, before the user gets there. */
const ahead = 0.4

interface Level {
  box: HTMLElement
  zoom: number
  /** The tile from which places in the box count: from the corner of the world the numbers would be too large. */
  x: number
  y: number
  tiles: Map<string, HTMLImageElement>
}

/** Keeps a layer full of tiles. Those of the zoom before stay below until the new ones are there. */
export const createTiles = (layer: HTMLElement) => {
  const levels: Level[] = []
  const address = (zoom: number, x: number, y: number) =>
    settings.mapTiles.replace('{z}', `${zoom}`).replace('{x}', `${x}`).replace('{y}', `${y}`)

  const drop = (level: Level) => {
    level.box.remove()
    levels.splice(levels.indexOf(level), 1)
  }
  const isWhole = ({ tiles }: Level) => [...tiles.values()].every(tile => tile.style.opacity === '1')

  const open = (zoom: number, x: number, y: number) => {
    const box = document.createElement('div')
    Object.assign(box.style, { position: 'absolute', left: 0, top: 0, transformOrigin: '0 0' })
    layer.append(box)
    const level: Level = { box, zoom, x, y, tiles: new Map() }
    levels.push(level)
    return level
  }

  const add = (level: Level, key: string, x: number, y: number) => {
    const tile = new Image()
    const count = 2 ** level.zoom
    tile.alt = ''
    tile.draggable = false
    Object.assign(tile.style, {
      position: 'absolute',
      left: `${(x - level.x) * tileSize}px`,
      top: `${(y - level.y) * tileSize}px`,
      // Neighbours overlap a little: no line shows between them when they are scaled.
      width: `${tileSize + 0.6}px`,
      height: `${tileSize + 0.6}px`,
      opacity: '0',
      transition: 'opacity 140ms',
    })
    tile.onload = () => {
      tile.style.opacity = '1'
    }
    // It is asked for again when the map moves.
    tile.onerror = () => {
      level.tiles.delete(key)
      tile.remove()
    }
    tile.ontransitionend = () => {
      if (level === levels[levels.length - 1] && isWhole(level)) levels.slice(0, -1).forEach(drop)
    }
    tile.src = address(level.zoom, ((x % count) + count) % count, y)
    level.tiles.set(key, tile)
    level.box.append(tile)
  }

  const fill = (level: Level, { x, y }: View, across: number, down: number) => {
    const count = 2 ** level.zoom
    const [left, right] = [x * count - across, x * count + across].map(Math.floor)
    const [top, bottom] = [Math.max(y * count - down, 0), Math.min(y * count + down, count - 1)].map(
      Math.floor,
    )
    const wanted = new Map<string, [x: number, y: number]>()
    for (let row = top; row <= bottom; row++)
      for (let column = left; column <= right; column++) wanted.set(`${column} ${row}`, [column, row])

    for (const [key, tile] of level.tiles) {
      if (wanted.has(key)) continue
      level.tiles.delete(key)
      tile.remove()
    }
    const off = ([column, row]: [number, number]) =>
      Math.hypot(column + 0.5 - x * count, row + 0.5 - y * count)
    const missing = [...wanted].filter(([key]) => !level.tiles.has(key))
    for (const [key, [column, row]] of missing.sort(([, a], [, b]) => off(a) - off(b)))
      add(level, key, column, row)
  }

  return (view: View, { width, height }: Size) => {
    const zoom = Math.min(Math.round(view.zoom), deepest)
    const count = 2 ** zoom
    let level = levels[levels.length - 1]
    if (level?.zoom !== zoom) {
      const old = levels.find(one => one.zoom === zoom)
      if (old) drop(old)
      level = open(zoom, Math.floor(view.x * count), Math.floor(view.y * count))
      // A quick zoom passes levels of which nothing has come.
      for (const one of levels.slice(0, -1))
        if (![...one.tiles.values()].some(tile => tile.style.opacity === '1')) drop(one)
    }
    const shown = tileSize * 2 ** (view.zoom - zoom)
    fill(level, view, width / 2 / shown + ahead, height / 2 / shown + ahead)
    for (const { box, zoom, x, y } of levels) {
      const scale = 2 ** (view.zoom - zoom)
      const left = width / 2 - (view.x * 2 ** zoom - x) * tileSize * scale
      const top = height / 2 - (view.y * 2 ** zoom - y) * tileSize * scale
      box.style.transform = `translate3d(${left}px, ${top}px, 0) scale(${scale})`
    }
  }
}
