import { readFileSync } from 'node:fs'
import icons from '../assets/icons/icons.json'
import { drawIcons } from './draw-icons'

test('the font was drawn with every icon that the code may name', async () => {
  const font = readFileSync('assets/icons/icons.ttf')
  expect(font.equals(await drawIcons(icons))).toBe(true)
})
