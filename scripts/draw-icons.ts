import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import all from '@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json'
import subsetFont from 'subset-font'

const set = 'node_modules/@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'

/** A font with these icons of the set, and no others. */
export const drawIcons = (icons: Record<string, number>) =>
  subsetFont(readFileSync(set), String.fromCodePoint(...Object.values(icons)), { targetFormat: 'truetype' })

/** Makes the app's icon font, of the icons whose whole names stand in the code. */
const findAndDraw = async () => {
  const code = readdirSync('src', { recursive: true, encoding: 'utf8' })
    .filter(file => /\.tsx?$/.test(file))
    .map(file => readFileSync(`src/${file}`, 'utf8'))
  const words = new Set(code.flatMap(text => text.match(/(?<=['"])[a-z\d-]+(?=['"])/g) ?? []))
  const icons = Object.fromEntries(Object.entries(all).filter(([name]) => words.has(name)))
  writeFileSync('assets/icons/icons.json', `${JSON.stringify(icons, null, 2)}\n`)
  writeFileSync('assets/icons/icons.ttf', await drawIcons(icons))
}
if (require.main === module) findAndDraw()
