import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'
import { pickPhoto } from '../../../../device/pickPhoto'
import { keepDraft, newMark } from '../../../../network/sendDraft'
import { sendFile } from '../../../../platform/sendFile'
import { AppStore } from '../../../../store/AppStore'
import { AppEventBus } from '../../../../utils/AppEventBus'
import { closeAllDialogs, currentNotices } from '../../../../utils/notices'
import { noText } from '../../mentions/mentionText'
import { attachFrom } from './attachments'
import { useDraft } from './drafts'
import { buildPostBody } from './postBody'
import { usePublishing } from './usePublishing'

jest.mock('../../../../device/pickPhoto', () => ({ pickPhoto: jest.fn() }))
jest.mock('../../../../device/pickVideo', () => ({}))
jest.mock('../../../../platform/sendFile', () => ({ sendFile: jest.fn() }))
jest.useFakeTimers()

const { store } = AppStore()
const keys = { keyPrefix: 'uploads/', BUCKET_NAME: 'b', region: 'r', SECRET_ACCESS_KEY: 's' }
const sent: Record<string, unknown>[] = []
/** Ends the upload of a file with the storage's status. */
const end: Record<string, (status: number) => void> = {}
let isInFront = false

beforeEach(() => {
  sent.length = 0
  isInFront = false
  closeAllDialogs()
  global.fetch = jest.fn(async (url, { body }) => {
    if (url.endsWith('postData')) sent.push(JSON.parse(body))
    return { json: async () => ({ code: 200, response: { S3_BUCKET: keys } }) }
  }) as any
  jest.mocked(sendFile).mockImplementation(
    (_url, { uri }) =>
      new Promise(resolve => {
        end[uri] = status => resolve({ status, body: '' })
      }),
  )
})
const settle = () => act(() => jest.advanceTimersByTimeAsync(10))

/** A post with a photo that has just been pressed to go out. */
const publish = async (text: string, uri: string) => {
  jest.mocked(pickPhoto).mockResolvedValue({ uri, width: 8, height: 8 })
  const attachment = await store.dispatch(attachFrom.photo('gallery'))
  const screen = { navigation: { isFocused: () => isInFront }, route: { name: 'NewsPost', params: {} } }
  const { result } = renderHook(() => usePublishing(screen as never), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  })
  const words = { ...noText, text }
  const onSent = jest.fn()
  const draft = { _id: newMark(), room: '', words, attachment, dismissed: [] }
  const tap = () =>
    result.current({
      draft,
      makeBody: async media => buildPostBody({ words, media, postType: '', targets: [] }, { me: 'me' }),
      onSent,
    })
  act(() => {
    tap()
    // Somebody in a hurry.
    tap()
  })
  await settle()
  return { onSent, attachment }
}

test('posts that wait go out with their own photos, whichever is stored first', async () => {
  await publish('The lake', 'lake.jpg')
  await publish('The candles', 'candles.jpg')
  expect(sent).toEqual([])
  end['candles.jpg'](201)
  await settle()
  end['lake.jpg'](201)
  await settle()
  expect(sent.map(({ description, imageFilePath }) => [description, imageFilePath])).toEqual([
    ['The candles', 'candles.jpg'],
    ['The lake', 'lake.jpg'],
  ])
})

test('a photo that failed is sent again with its post, and only once when it is stored', async () => {
  const { onSent, attachment } = await publish('The lake', 'lake.jpg')
  end['lake.jpg'](500)
  await settle()
  expect(attachment?.upload.state).toBe('failed')
  expect(sent).toEqual([])
  const [{ title, buttons }] = currentNotices().dialogs
  expect(title).toBe('Your post has not been sent')

  jest.mocked(sendFile).mockClear()
  act(() => {
    buttons?.at(-1)?.onPress?.()
  })
  await settle()
  end['lake.jpg'](201)
  await settle()
  expect(sent).toHaveLength(1)
  expect(onSent).toHaveBeenCalledTimes(1)
  await attachment?.store()
  expect(sendFile).toHaveBeenCalledTimes(1)
})

test('whoever closes the question about a post that failed finds it in its composer', async () => {
  await publish('The lake', 'lake.jpg')
  expect(store.getState().drafts.sending).toHaveLength(1)
  end['lake.jpg'](500)
  await settle()
  const [{ onBack }] = currentNotices().dialogs
  act(() => onBack?.())
  await settle()
  expect(store.getState().drafts.sending).toEqual([])
})

test.each([201, 500])('nobody hears of a post whose writer has signed out (%i)', async status => {
  await publish('The lake', 'lake.jpg')
  AppEventBus.emit('sessionEnded')
  end['lake.jpg'](status)
  await settle()
  expect([sent, currentNotices().dialogs]).toEqual([[], []])
})

test('a composer keeps what was written, and no bare choice of who writes, until another post comes back', () => {
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
  const start = () => ({ words: noText, dismissed: [] })
  const { result } = renderHook(() => useDraft('NewsPost', start), { wrapper })
  const kept = () => store.getState().drafts.drafts.filter(({ room }) => room === 'NewsPost')
  act(() => result.current.change({ poster: { id: 'choir', name: 'Choir' } }))
  expect(kept()).toEqual([])
  act(() => result.current.change({ words: { ...noText, text: 'Hm' } }))
  expect(kept()).toMatchObject([{ poster: { id: 'choir' }, words: { text: 'Hm' } }])

  const [{ _id }] = kept()
  const failed = { ...start(), _id: 'failed', room: 'NewsPost', words: { ...noText, text: 'The lake' } }
  act(() => store.dispatch(keepDraft(failed)))
  expect(result.current.draft._id).toBe('failed')
  // Who deletes it all goes on there, though the first one waits.
  act(() => result.current.change({ words: noText }))
  expect([result.current.draft._id, kept()]).toMatchObject(['failed', [{ _id }]])
})

test('a failure in an open composer asks nothing: all is still there', async () => {
  isInFront = true
  const { onSent } = await publish('The lake', 'lake.jpg')
  end['lake.jpg'](500)
  await settle()
  expect(currentNotices()).toMatchObject({ toast: 'Failed to upload image to S3', dialogs: [] })
  expect(onSent).not.toHaveBeenCalled()
})
