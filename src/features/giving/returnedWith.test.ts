import { settings } from '../../utils/settings'
import { returnedWith } from './returnedWith'

test.each([
  ['https://pay.example/checkout_complete/700123?x=1', { checkOutId: '700123' }],
  ['https://pay.example/checkout_complete/?bank_id=42', { bankId: '42' }],
  ['https://pay.example/done?state=ok&bank_id=500142&more=1#top', { bankId: '500142' }],
  [`${settings.server}outside/bank/done?bank_id=7`, { bankId: '7' }],
  ['http://pay.example/done?bank_id=7', {}],
  ['https://pay.example/done?my_bank_id=7', {}],
  ['https://pay.example/?next=/checkout_complete/5', {}],
  ['https://pay.example/done?bank_id=', {}],
  ['about:blank', {}],
])('%s', (address, found) => expect(returnedWith(address)).toEqual(found))
