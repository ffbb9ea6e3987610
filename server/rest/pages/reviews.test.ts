import { expectCodes } from '../cases'

test('a business gets one review of each', () =>
  expectCodes([
    ['ruth', 'POST /saveReview', { reviewerId: 'corner-bakery', rating: 5 }, 200],
    ['ruth', 'POST /saveReview', { reviewerId: 'corner-bakery', rating: 5 }, 403],
  ]))
