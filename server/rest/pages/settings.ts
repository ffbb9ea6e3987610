import { admit, isShutOut } from '../../pages'
import type { Page, PageKind } from '../../world'
import {
  type Ask,
  find,
  flag,
  formFlags,
  formTexts,
  invalid,
  need,
  number,
  ok,
  type Routes,
  type Run,
  text,
} from '../kit'
import { ownPage } from './pageRows'

/** Every setting with the least and the greatest value that it may have, by the field that keeps it. */
const ranges = {
  privacyType: [1, 3],
  displayType: [1, 2],
  feedType: [1, 3],
  eventSetting: [1, 2],
  isLinkedGroup: [1, 2],
  defaultPayamentGateway: [0, 2],
  displayOption: [1, 2],
  newsFeedSetting: [3, 5],
} satisfies Record<string, [number, number]>
type Setting = keyof typeof ranges

const ofAll = ['eventSetting', 'defaultPayamentGateway'] as const
const ofPages = [...ofAll, 'privacyType', 'displayType', 'feedType', 'isLinkedGroup'] as const
const settings: Partial<Record<PageKind, readonly Setting[]>> = {
  group: ofPages,
  business: ofPages,
  parish: [...ofAll, 'displayOption', 'newsFeedSetting'],
}
/** How a change of a group's settings names some of them. */
const groupActions: Record<string, Setting> = {
  groupPrivacyType: 'privacyType',
  groupDisplayType: 'displayType',
  newsFeedType: 'feedType',
  linkedGroups: 'isLinkedGroup',
}

const settingsOf = (kind: PageKind, one: Page) =>
  Object.fromEntries(
    (settings[kind] ?? []).map(name => [name, name === 'isLinkedGroup' ? (one[name] ? 1 : 2) : one[name]]),
  )
const read = (ask: Ask, id: string) => {
  const { kind, page } = ownPage(ask, id)
  return settingsOf(kind, page)
}

/** Saves one setting. Where everybody may join from now on, those who wait are let in. */
const change = (ask: Ask, name: string, valueIn: string) => {
  const { kind, page } = ownPage(ask, need(ask.body, 'id').id)
  const setting = settings[kind]?.find(one => one === name) ?? invalid(name)
  const value = number(ask.body, valueIn, ranges[setting] as [number, number])
  page[setting] = setting === 'isLinkedGroup' ? value === 1 : value
  const { ties } = ask.world
  if (page.privacyType === 1)
    for (const id of ties.to(page._id, 'waits'))
      if (isShutOut(ask.world, id, page._id)) ties.set(id, 'waits', page._id, false)
      else admit(ask.world, id, page._id)
  return ok({}, ask.say('settingsSaved'))
}
const changeByKey: Run = ask => change(ask, need(ask.body, 'key').key, 'status')

const models: Record<string, PageKind> = { Group: 'group', Business: 'business', Parish: 'parish' }

/** What those who run a page decide, and its ways to take gifts. */
export const settingRoutes: Routes = {
  'POST /getGroupSetting': ask => ok({ settingData: read(ask, need(ask.body, 'id').id) }),
  'GET /getBusinessSetting': ask => ok({ settingData: read(ask, need(ask.query, 'id').id) }),
  'GET /getParishSetting': ask => {
    const { defaultPayamentGateway, ...settings } = read(ask, need(ask.query, 'id').id)
    return ok(settings)
  },
  'POST /updateGroupSetting': ask => {
    const { action } = need(ask.body, 'action')
    return change(ask, groupActions[action] ?? action, 'type')
  },
  'POST /updateBusinessSetting': changeByKey,
  'PUT /parishSetting': changeByKey,

  'POST /acceptWepayTerms': ask => {
    const { world, body } = ask
    const { id, model } = need(body, 'id', 'model')
    const { _id } = find(world[models[model] ?? invalid('model')], id)
    const { page } = ownPage(ask, _id)
    if (model === 'Business' && body.location) page.businessAddress = text(body, 'location')
    Object.assign(
      page,
      formFlags(body, 'isAcceptDonation acceptWepay'),
      formTexts(body, 'campaignDesc country city businessPhoneNumber website fbPage twitterPage'),
    )
    return ok()
  },
  'POST /connectVoreviv': ask => {
    const { id, email } = need(ask.body, 'id', 'email')
    if (!/^\S+@\S+\.\S+$/.test(email.trim())) invalid('email')
    const { page } = ownPage(ask, id)
    Object.assign(page, { has_connected_giving: true, connected_giving_url: `/outside/giving?page=${id}` })
    return ok({}, ask.say('givingConnected'))
  },
  'POST /enableVoreviv': ask => {
    const { page } = ownPage(ask, need(ask.body, 'id').id)
    page.has_connected_giving = flag(ask.body, 'value')
    return ok({}, ask.say(page.has_connected_giving ? 'givingConnected' : 'givingEnded'))
  },
}
