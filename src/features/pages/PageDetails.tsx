import { Platform, StyleSheet, Text, View } from 'react-native'
import { AppColors } from '../../components/AppColors'
import { Icon, type IconName } from '../../components/Icon'
import { text } from '../../components/textStyles'
import { FoldedText } from '../../components/texts/FoldedText'
import { Link } from '../../components/texts/Link'
import { Strings } from '../../localization/Strings'
import { openEntity } from '../../navigation/openEntity'
import { withQuery } from '../../network/query'
import { openOutside } from '../../platform/opener'
import type { AnyPage, PageKind } from '../../records/pageKinds'
import { log } from '../../utils/log'
import { toastError } from '../../utils/notices'
import { withScheme } from '../../utils/webAddresses'
import { whenText } from './event/whenText'
import { parishTimes } from './worshipTimes'

const map = (place: string) =>
  Platform.select({
    android: withQuery('geo:0,0', { q: place }),
    ios: withQuery('maps:0,0', { q: place }),
    default: withQuery('https://www.openstreetmap.org/search', { query: place }),
  })
const outside = (addressOf: (words: string) => string) => (words: string) =>
  openOutside(addressOf(words)).catch(error => {
    log('No app opens this address', error)
    toastError(Strings.couldNotLoad)
  })

/** What there is to tell of a page, in this order, and what a tap on it opens. */
const lines = {
  when: { icon: 'time-outline' },
  place: { icon: 'location-outline', open: outside(map) },
  phone: { icon: 'call-outline', open: outside(phone => `tel:${phone.replace(/[^\d+]/g, '')}`) },
  email: {
    icon: 'mail-outline',
    open: outside(email => `mailto:${email.split('@').map(encodeURIComponent).join('@')}`),
  },
  website: { icon: 'globe-outline', open: (address: string) => openEntity('web', withScheme(address)) },
  about: { icon: 'information-circle-outline' },
} satisfies Record<string, { icon: IconName; open?: (words: string) => unknown }>
type Line = keyof typeof lines

const details: Record<PageKind, (page: AnyPage) => Partial<Record<Line, string>>> = {
  parish: page => ({
    when: parishTimes(page),
    place:
      [page.church_address_street_address, page.church_address_city_name].filter(Boolean).join(', ') ||
      page.full_address,
    phone: page.phone || page.phone_number,
    email: page.email,
    website: page.website,
    about: page.description,
  }),
  group: page => ({
    place: page.location,
    phone: page.groupPhoneNumber,
    email: page.groupEmail,
    website: page.groupWebsite,
    about: page.groupDescription,
  }),
  event: page => ({
    when: whenText(page),
    place: page.eventAddress,
    about: page.eventDescription,
  }),
  business: page => ({
    place: page.businessAddress,
    phone: page.businessPhoneNumber,
    email: page.businessEmail,
    website: page.businessWebsite,
    about: page.businessDescription,
  }),
}

/** What a page tells about itself: when, where, and how to reach it. */
export const PageDetails = ({ kind, page }: { kind: PageKind; page: AnyPage }) => {
  const known = details[kind](page)
  return (Object.keys(lines) as Line[]).map(name => {
    const words = known[name]?.trim()
    const { icon, open }: { icon: IconName; open?: (words: string) => unknown } = lines[name]
    return words ? (
      <View key={name} style={styles.line}>
        <Icon name={icon} size={20} color={AppColors.appTheme} />
        {open ? (
          <Link onPress={() => open(words)} style={styles.link}>
            {words}
          </Link>
        ) : name === 'about' ? (
          <FoldedText text={words} />
        ) : (
          <Text style={styles.words}>
            {kind === 'parish' && <Text style={text.strong}>{`${Strings.MASSTIMES}\n`}</Text>}
            {words}
          </Text>
        )}
      </View>
    ) : null
  })
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  words: { ...text.body, flex: 1 },
  link: { ...text.body, flex: 1, color: AppColors.link },
})
