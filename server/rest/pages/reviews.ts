import { isSilenced } from '../../pages'
import { pick } from '../../pick'
import { ratingOf } from '../../views'
import type { Review } from '../../world'
import { type Body, find, need, newestFirst, number, ok, type Routes, refuse, text } from '../kit'
import { peopleRows } from '../reading'
import { openPage } from './pageRows'

const starsOf = (body: Body) => ({
  rating: number(body, 'rating', [1, 5]),
  description: text(body, 'description').trim(),
})
const view = ({ _id, at, rating, description }: Review) => ({
  _id,
  rating,
  description,
  createdAt: new Date(at).toISOString(),
})

export const reviewRoutes: Routes = {
  'POST /reviewList': ask => {
    const { world, me } = ask
    const { _id } = openPage(ask, need(ask.body, 'id').id).page
    const reviews = world.reviews.filter(({ on }) => on === _id).sort(newestFirst)
    const mine = reviews.find(({ by }) => by === me._id)
    const userReview = reviews.flatMap(review =>
      peopleRows(world, me, [review.by]).map(({ name, profilePic }) => ({
        ...pick(view(review), ['createdAt', 'rating', 'description']),
        name,
        profilePic,
      })),
    )
    return ok({ myReview: mine ? pick(view(mine), ['_id', 'rating', 'description']) : {}, userReview })
  },
  'POST /saveReview': ask => {
    const { world, me } = ask
    const { _id: on } = find(world.business, openPage(ask, need(ask.body, 'reviewerId').reviewerId).page._id)
    // One review each, and none for one's own business.
    const hasOne = world.reviews.some(one => one.by === me._id && one.on === on)
    if (hasOne || world.ties.has(me._id, 'admin', on) || isSilenced(world, me, [on]))
      refuse('notAllowed', 403)
    const review = { _id: world.newId('review'), at: world.now(), by: me._id, on, ...starsOf(ask.body) }
    world.reviews.push(review)
    return ok({ id: review._id, rating: ratingOf(world, on) })
  },
  /** The one change that comes as a form. */
  'PUT /editReview': ask => {
    const form = Object.fromEntries(ask.form ?? [])
    const review = find(ask.world.reviews, need(form, 'id').id)
    openPage(ask, review.on)
    if (review.by !== ask.me._id || isSilenced(ask.world, ask.me, [review.on])) refuse('notAllowed', 403)
    Object.assign(review, starsOf(form))
    return ok({ rating: ratingOf(ask.world, review.on) })
  },
}
