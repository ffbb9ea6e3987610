import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { AppSingleToken } from '../../../../session/AppSingleToken'
import { AppStore } from '../../../../store/AppStore'
import { put } from '../../../../store/actions'
import type { ServerRecord } from '../../../../types'
import { currentNotices } from '../../../../utils/notices'
import { WebsiteActions } from '../../../news/sourceActions'
import { ParishPageMediaActions } from '../../pageMediaActions'
import { sourceLists } from './sources'

const { dispatch } = AppStore().store
let answer: (endpoint: string, body: ServerRecord) => object
let sent: [endpoint: string, body: ServerRecord][] = []

beforeEach(() => {
  AppSingleToken.accessToken = 'token'
  sent = []
  global.fetch = jest.fn(async (url: string, { body }: { body: string }) => {
    const asked = [url.split('/').pop()!, JSON.parse(body)] as const
    sent.push([...asked])
    return { json: async () => answer(...asked) }
  }) as any
})

const settle = () => act(() => new Promise<void>(resolve => setTimeout(resolve, 30)))
const open = async (name: keyof typeof sourceLists) => {
  const List = sourceLists[name]
  render(
    <Provider store={AppStore().store}>
      <List navigation={{} as never} route={{ key: 'k', name, params: {} }} />
    </Provider>,
  )
  await settle()
}
const openGroup = (id: string) => {
  dispatch(put('GROUP_SELECTED', { group_id: id }))
  dispatch(put('GROUP_DETAIL', { response: { _id: id } }))
}

test('the sites of a page stay its own when another page opens, and a refused switch goes back', async () => {
  answer = (endpoint, { id, pageForId }) =>
    endpoint === 'groupDetail'
      ? { code: 200, response: { _id: id } }
      : endpoint === 'getCategoryList'
        ? {
            code: 200,
            response: [
              {
                _id: 'row',
                categoryId: 'art',
                websites: [{ _id: 'site', websiteUrl: `https://${pageForId}.example/`, isActive: true }],
              },
            ],
          }
        : { code: 403, msg: 'Not yours' }
  openGroup('choir')
  await dispatch(WebsiteActions.getPageCategories({ pageType: 'group', pageForId: 'choir' }))
  dispatch(WebsiteActions.setWebsites('art'))
  await open('WebsiteManagement')
  expect(screen.getByText('choir.example')).toBeTruthy()

  act(() => openGroup('kitchen'))
  expect(screen.queryByRole('switch')).toBeNull()
  await settle()
  fireEvent(screen.getByLabelText('choir.example'), 'valueChange', false)
  expect(screen.getByRole('switch').props.value).toBe(false)
  await settle()
  expect(sent.at(-1)).toEqual([
    'disableAndEnableWebsit',
    { websiteId: 'site', categoryId: 'art', pageFor: 'group', pageForId: 'choir', action: 'disable' },
  ])
  expect([screen.getByRole('switch').props.value, currentNotices().toast]).toEqual([true, 'Not yours'])
})

test('an address that the server refuses can be mended, and is then in the list', async () => {
  answer = endpoint =>
    endpoint === 'getYoutubeChannels' ? { code: 225 } : { code: 400, msg: 'No such channel' }
  dispatch(put('SELECT_PARISH_FROM_DETAIL', 'p'))
  dispatch(put('PARISH_DETAIL_VIEW', { parish: { _id: 'p' } } as never))
  dispatch(ParishPageMediaActions.selectedMediaCategory('homilies', 'p'))
  await open('YoutubeManagement')

  const press = async (text: string) => {
    fireEvent.press(screen.getAllByText(text).at(-1)!)
    await settle()
  }
  await press('ADD')
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Channel URL'), text)
  type('youtube.com/@handle')
  await press('ADD')
  expect(sent.map(([endpoint]) => endpoint)).toEqual(['getYoutubeChannels'])
  type('youtube.com/channel/ab')
  await press('ADD')
  expect(currentNotices().toast).toBe('No such channel')
  expect(screen.getByLabelText('Channel URL').props.value).toBe('youtube.com/channel/ab')

  answer = (_endpoint, { youtubeChannelUrl }) => ({
    code: 200,
    response: { data: { _id: 'new', isActive: true, youtubeChannelUrl } },
  })
  type('youtube.com/channel/abc')
  await press('ADD')
  expect(screen.getByText('youtube.com/channel/abc')).toBeTruthy()
  // The panel slides away.
  await waitFor(() => expect(screen.queryByLabelText('Channel URL')).toBeNull())
})
