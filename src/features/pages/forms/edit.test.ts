import { seed } from '../../../../server/seed/seed'
import { createWorld, type Page } from '../../../../server/world'
import { fetchPage, openPageOf } from '../../../network/openPage'
import { type PageKind, pageKinds } from '../../../records/pageKinds'
import { AppStore } from '../../../store/AppStore'
import { signInTo } from '../../../testing/localServer'
import { businessForm } from './businessForm'
import { eventForm } from './eventForm'
import { savePage } from './formKind'
import { groupForm } from './groupForm'
import { parishForm } from './parishForms'

const forms: Record<PageKind, any> = {
  group: groupForm,
  business: businessForm,
  event: eventForm,
  parish: parishForm,
}

test.each(Object.entries(forms))(
  'the form of a %s changes what was typed there, and no more',
  async (name, form) => {
    const kind = name as PageKind
    const world = createWorld()
    seed(world)
    signInTo(world, 'maria')
    const page = world[kind].find(
      ({ _id }) => world.ties.has('maria', 'admin', _id) || world.ties.has('maria', 'coAdmin', _id),
    )!
    if (kind === 'business') page.website = 'https://gifts.example'
    const before = JSON.parse(JSON.stringify(world[kind]))
    const { dispatch, getState } = AppStore().store
    const record = await dispatch(fetchPage(kind, page._id))
    const values = { ...form.start(record, {}), name: 'Another name' }
    // Somebody else who runs the page gives it another picture meanwhile.
    const { picture } = pageKinds[kind].fields
    const other = world[kind].find(one => one[picture] !== page[picture])![picture]
    for (const held of [page, before.find(({ _id }: Page) => _id === page._id)]) held[picture] = other
    expect(await dispatch(savePage(form, { values, record, params: {} }))).toMatchObject({ outcome: 'ok' })
    const changed = before.map((one: any) =>
      one._id === page._id ? { ...one, [pageKinds[kind].fields.name]: 'Another name' } : one,
    )
    expect(world[kind]).toMatchObject(changed)
    // The open page shows it at once.
    expect(openPageOf(getState(), kind)).toMatchObject({ [pageKinds[kind].fields.name]: 'Another name' })
  },
)

test('a page that cannot be read anew is not saved as it was', async () => {
  const world = createWorld()
  seed(world)
  signInTo(world, 'maria')
  const { dispatch } = AppStore().store
  const record = await dispatch(fetchPage('group', 'soup-kitchen'))
  const values = { ...groupForm.start(record, {}), name: 'Another name' }
  const before = JSON.stringify(world.group)
  jest.spyOn(global, 'fetch').mockRejectedValueOnce(new Error('The line broke'))
  const answer = await dispatch(savePage(groupForm, { values, record, params: {} }))
  expect([answer.outcome, JSON.stringify(world.group)]).toEqual(['lost', before])
})

test('a parish that has moved no longer tells its old address', async () => {
  const world = createWorld()
  seed(world)
  signInTo(world, 'maria')
  const { dispatch, getState } = AppStore().store
  const record = await dispatch(fetchPage('parish', 'st-brigid'))
  const place = { address: '1 Quay Street, Galway, Ireland', at: [-9, 53] }
  const values = { ...parishForm.start(record, {}), place }
  await dispatch(savePage(parishForm, { values, record, params: {} }))
  const moved = { church_address_street_address: place.address, church_address_city_name: '' }
  // The open page tells it at once.
  expect(openPageOf(getState(), 'parish')).toMatchObject(moved)
  expect(await dispatch(fetchPage('parish', 'st-brigid'))).toMatchObject({
    ...moved,
    loc: { coordinates: place.at },
  })
})
