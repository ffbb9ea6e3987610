import { storageKeys } from '../outside/storage'
import { clip, hostedVideos } from '../videos'
import { need, ok, open, type Routes, refuse, sentFile } from './kit'

/** What the app asks for its own sake. */
export const appRoutes: Routes = {
  'GET /getConfig': () => ok({ S3_BUCKET: storageKeys }),
  'POST /getApplicationVersion': open(({ world: { settings } }) =>
    ok({ versionCode: settings.versionCode, isForceUpdate: settings.isForceUpdate }),
  ),
  'POST /updateDeviceInfo': ({ world, token, body }) => {
    const { pushToken } = need(body, 'pushToken')
    // A phone hears for whoever has signed in last.
    for (const session of world.sessions.values())
      if (session.pushToken === pushToken) delete session.pushToken
    Object.assign(world.sessions.get(token)!, { pushToken })
    return ok()
  },
  'POST /uploadVideoOnS3': async ask => {
    const { files, newId } = ask.world
    const url = await files.keep(`uploads/${newId('video')}.MOV`, 'video/mov', sentFile(ask))
    return ok({ url, videoThumb: clip('lake').still })
  },
  'GET /getVimeoVideo': ({ query }) => {
    const name = hostedVideos[need(query, 'videoId').videoId] ?? refuse('gone', 404)
    const { url, still } = clip(name)
    return ok({ url, thumbs: [1280, 960, 720, 640, 360, 166, 150].map(height => ({ height, link: still })) })
  },
}
