import { AppSingleToken } from '../session/AppSingleToken'
import { AppStore } from '../store/AppStore'
import { put } from '../store/actions'
import { loadPage, openPageOf } from './openPage'

test('the reply for a page that is open no more does not take the place of the new one', async () => {
  AppSingleToken.accessToken = 'token'
  const replies: Record<string, () => void> = {}
  global.fetch = jest.fn(async (_url: string, { body }: { body: string }) => {
    const { id: _id } = JSON.parse(body)
    await new Promise<void>(resolve => {
      replies[_id] = resolve
    })
    return { json: async () => ({ code: 200, response: { _id, groupName: _id } }) }
  }) as any

  const { dispatch, getState } = AppStore().store
  const open = (group_id: string) => {
    dispatch(put('GROUP_SELECTED', { group_id }))
    return dispatch(loadPage('group', group_id))
  }
  const opened = [open('choir'), open('council')]
  await new Promise(resolve => setTimeout(resolve))
  replies.council()
  await opened[1]
  replies.choir()
  await opened[0]
  expect(openPageOf(getState(), 'group')?._id).toBe('council')
})
