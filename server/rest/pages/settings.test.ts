import { expectCodes, expectRefusals } from '../cases'

test('only those who run a page read and change what it decides', async () => {
  await expectCodes([
    ['ruth', 'POST /getGroupSetting', { id: 'soup-kitchen' }, 403],
    ['ruth', 'GET /getBusinessSetting?id=santos-soups', {}, 403],
    ['ruth', 'PUT /parishSetting', { id: 'st-brigid', key: 'newsFeedSetting', status: 5 }, 403],
    ['ruth', 'PUT /editGroup', { id: 'soup-kitchen' }, 403],
    ['ruth', 'DELETE /deleteBusiness', { id: 'santos-soups' }, 403],
    ['ruth', 'DELETE /deleteEvent', { id: 'food-drive' }, 403],
  ])
  await expectRefusals([
    ['POST /updateGroupSetting', { id: 'soup-kitchen', action: 'newsFeedType', type: '4' }, 'type'],
    ['POST /updateBusinessSetting', { id: 'santos-soups', key: 'badge', status: 2 }, 'badge'],
  ])
})
