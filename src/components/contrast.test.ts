import { AppColors } from './AppColors'

type Colour = keyof typeof AppColors

const channels = (colour: string) =>
  colour.startsWith('#')
    ? [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16))
    : (colour.match(/[\d.]+/g) ?? []).map(Number)

/** How bright a colour is where white lies under it. */
const brightness = (name: Colour) => {
  const [red, green, blue, opacity = 1] = channels(AppColors[name])
  const [r, g, b] = [red, green, blue].map(channel => {
    const part = (channel * opacity + 255 * (1 - opacity)) / 255
    return part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4
  })
  return 0.2126 * r + 0.7152 * g + 0.0722 * b
}

const light: Colour[] = ['white', 'ground', 'line']
const purple: Colour[] = ['appHeaderTop', 'appHeaderBottom', 'appTheme', 'appThemeDark']

const written: [Colour, Colour[]][] = [
  ['headerContent', light],
  ['appText', light],
  ['link', light],
  ['paid', ['white', 'ground']],
  ['pending', ['white', 'ground']],
  ['appTheme', [...light, 'appYellowButton']],
  ['appHeaderTop', light],
  ['appRed', [...light, 'appLightRed']],
  ['white', [...purple, 'appRed', 'stage', 'veil']],
  ['lightGrayTxt', ['appHeaderTop', 'appHeaderBottom']],
  ['appYellowButton', ['appHeaderTop', 'appHeaderBottom']],
]

/** Icons and controls. */
const drawn: [Colour, Colour[]][] = [
  ['off', light],
  ['appMintGreen', light],
]

const pairs = (table: typeof written, least: number) =>
  table.flatMap(([ink, grounds]) => grounds.map(ground => [ink, ground, least] as const))

test.each([...pairs(written, 4.5), ...pairs(drawn, 3)])(
  '%s can be told from %s by %f to 1',
  (ink, ground, least) => {
    const [dark, bright] = [brightness(ink), brightness(ground)].sort((a, b) => a - b)
    expect((bright + 0.05) / (dark + 0.05)).toBeGreaterThanOrEqual(least)
  },
)
