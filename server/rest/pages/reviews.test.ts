import { expectCodes, world } from '../cases'

test('a business gets one review of each, and none of somebody whom its owner has blocked', async () => {
  const review = { reviewerId: 'corner-bakery', rating: 5 }
  const [owner] = world.ties.to('corner-bakery', 'admin')
  world.ties.set(owner, 'blocks', 'ben')
  await expectCodes([
    ['ruth', 'POST /saveReview', review, 200],
    ['ruth', 'POST /saveReview', review, 403],
    ['ben', 'POST /saveReview', review, 403],
  ])
})
