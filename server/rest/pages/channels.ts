import { chance } from '../../chance'
import { scene } from '../../pictures/pictures'
import { scenes } from '../../pictures/scenes'
import type { Content, World } from '../../world'
import { find, invalid, isEnabled, need, ok, type Routes, type Run } from '../kit'
import { liesIn, list, remove, save } from './contents'
import { ownPage } from './pageRows'

const talks =
  'Morning prayer,What we sang on Sunday,A word for the week,Behind the altar,Questions from the back row,The long way home,Tea with Father,Three minutes of quiet,From the choir loft,The collection explained,A walk round the church,Good night'.split(
    ',',
  )
/** What a channel has to show, or the one video: the video site is asked once, when it is added. */
export const fillChannel = (
  world: World,
  { _id, on, videoCategory, youtubeChannelUrl: url, publisherName }: Content,
) => {
  const [, one] = /(?:watch\?v=|youtu\.be\/)([\w-]+)/.exec(url) ?? []
  const key = url.split('/').pop()?.replace(/\W/g, '')
  for (const [i, videoTitle] of (one ? [publisherName] : talks).entries()) {
    const luck = chance(`${url} ${i}`)
    world.contents.push({
      _id: `${_id}-${i}`,
      at: world.now() - (1 + i * 3) * 86_400_000,
      on,
      shelf: 'video',
      reactions: [],
      channel: _id,
      videoCategory,
      videoTitle,
      videoDesc: '',
      videoType: 'youtube',
      videoUrl: `https://www.youtube.com/watch?v=${one ?? key + i}`,
      videoThumb: scene(luck.pick(Object.keys(scenes)), i),
      channelName: publisherName,
    })
  }
}

const youtube = /^https?:\/\/(www\.|m\.)?(youtube\.com|youtu\.be)\/\S+/i
/** Attaches a channel, or a single video, to a category. */
const attach =
  (field: string): Run =>
  ask => {
    const { world, me, body, say } = ask
    const url = need(body, field, 'publisherName')[field]
    if (!youtube.test(url)) invalid(field)
    const reply = save('channel')({ ...ask, body: { ...body, youtubeChannelUrl: url } }) as {
      response: Content
    }
    const more = { isActive: true, isGuidance: false, isAdmin: false, createdBy: me._id }
    fillChannel(world, Object.assign(find(world.contents, reply.response._id), more))
    return ok({ data: { ...reply.response, ...more } }, say('saved'))
  }

const isActive = (world: World, { channel }: Content) =>
  !channel || world.contents.some(({ _id, isActive }) => _id === channel && isActive)

/** Channels of the video site that fill a page's categories, and the videos that its readers see. */
export const channelRoutes: Routes = {
  'POST /getYoutubeChannels': list('channel', 'body'),
  'POST /addYouTubeChannel': attach('youtubeChannelUrl'),
  'POST /addYoutubeVideo': attach('videoUrl'),
  'POST /disableAndEnableYouTubeChannel': ask => {
    const { channelId } = need(ask.body, 'channelId')
    const channel = find(ask.world.contents, channelId)
    ownPage(ask, channel.on)
    channel.isActive = isEnabled(ask.body)
    return ok()
  },
  'DELETE /deleteYouTubeChannel': remove('channel'),

  /** All categories for those who run the page, or only those that hold something to watch. */
  'POST /getYouTubeChannelCategory': list(
    'videoCategory',
    'body',
    ({ world, body }, category) =>
      !body.isActive ||
      world.contents.some(
        one => one.shelf === 'video' && liesIn(one) === category._id && isActive(world, one),
      ),
  ),
  'POST /getVideosOfYouTubeChannels': list('video', 'body', ({ world }, one) => isActive(world, one)),
}
