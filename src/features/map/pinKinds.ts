import type { MapPins } from '../../records/MapPin'
import type { WorshipTimesList } from '../../records/ParishRecord'
import { type PageKind, pageKinds, pageName } from '../../records/pageKinds'
import type { ServerRecord } from '../../types'
import type { AppPicture } from '../../utils/pictures/pictures'

/** What a page tells once its card is opened wide. */
export interface PinDetails {
  phone?: string
  website?: string
  email?: string
  massTime?: WorshipTimesList
  confessionTimes?: WorshipTimesList
  adorationTimes?: WorshipTimesList
}

interface PinKind<Pin> {
  /** Where the server's answer lists them. */
  list: 'groups' | 'businesses' | 'parishes'
  pin: AppPicture
  /** Of its name on the map, dark enough to be read there. */
  colour: string
  address: keyof Pin & string
  cover?: keyof Pin & string
  banner: AppPicture
  isEndorsed?: true
  details: (response: ServerRecord) => PinDetails
}

export type PinKindName = keyof MapPins

/** What the kinds of pages look like on the map, in the order of the legend. */
export const pinKinds: { [Name in PinKindName]: PinKind<MapPins[Name]> } = {
  group: {
    list: 'groups',
    pin: 'groupPin',
    colour: '#1d6b58',
    address: 'location',
    cover: 'groupBanner',
    banner: 'groupBanner',
    isEndorsed: true,
    details: ({ groupPhoneNumber: phone, groupWebsite: website }) => ({ phone, website }),
  },
  business: {
    list: 'businesses',
    pin: 'businessPin',
    colour: '#8a5b00',
    address: 'businessAddress',
    cover: 'businessBanner',
    banner: 'businessBanner',
    isEndorsed: true,
    details: ({ businessPhoneNumber: phone, businessWebsite: website }) => ({ phone, website }),
  },
  parish: {
    list: 'parishes',
    pin: 'parishPin',
    colour: '#520a76',
    address: 'parishAddress',
    cover: 'coverPhoto',
    banner: 'parishBanner',
    details: ({ parish }) => ({
      phone: parish.phone,
      website: parish.website,
      email: parish.email,
      massTime: parish.mass_times,
      confessionTimes: parish.confession_times,
      adorationTimes: parish.adoration_times,
    }),
  },
}
export const pinNames = Object.keys(pinKinds) as PinKindName[]

/** A page on the map, as all kinds have it. */
export interface Pin {
  kind: PinKindName
  id: string
  name: string
  latitude: number
  longitude: number
  page: ServerRecord
}

/** The pins of a reply. What has no place or no name on the map is left out. */
export const pinsOf = (response: ServerRecord): Pin[] =>
  pinNames.flatMap(kind =>
    ((response[pinKinds[kind].list] ?? []) as ServerRecord[]).flatMap(page => {
      const [longitude, latitude] = page?.loc?.coordinates ?? []
      const name = page && pageName(kind, page)
      return Number.isFinite(latitude) && Number.isFinite(longitude) && typeof name === 'string'
        ? [{ kind, id: page._id, name, latitude, longitude, page }]
        : []
    }),
  )

/** What is told of a page on its card. */
export const cardOf = (kind: PinKindName, page: ServerRecord) => {
  const { address, cover, banner, details } = pinKinds[kind]
  const { fields, standIn, endpoints } = pageKinds[kind as PageKind]
  return {
    name: pageName(kind, page),
    picture: page[fields.picture],
    standIn,
    address: page[address] as string | undefined,
    cover: cover && page[cover],
    banner,
    details,
    endpoint: endpoints.detail,
  }
}
