import { expectRefusals } from '../cases'

test('a place is a pair of numbers', () =>
  expectRefusals([['POST /nearByGroupList', { coordinates: '29.42,-98.49' }, 'coordinates']]))
