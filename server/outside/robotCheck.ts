import { randomUUID } from 'node:crypto'
import type { World } from '../world'
import type { Party } from './party'

const minutes = 2

const style = `
  .robot { box-sizing: border-box; display: flex; align-items: center; gap: 16px; width: 300px; max-width: 100%;
    padding: 20px; border: 1px solid #d9d2df; border-radius: 14px; background: #fbfafc; cursor: pointer;
    font: 16px/1.5 Lato, system-ui, sans-serif }
  .robot input { appearance: none; flex: none; display: grid; place-items: center; width: 30px; height: 30px;
    margin: 0; border: 2px solid #a99fb3; border-radius: 8px; background: #fff; cursor: pointer }
  .robot input:checked { border-color: #1ec479; background: #1ec479 }
  .robot input:checked::after { content: '✓'; color: #fff; font-weight: 700 }
  .robot input:disabled:not(:checked) { border-radius: 50%; border-top-color: #520a76;
    animation: turn .8s linear infinite }
  @keyframes turn { to { transform: rotate(1turn) } }
`
const box = `<style>${style}</style><label class="robot"><input type="checkbox">I’m not a robot</label>`

/** What other pages load: it draws a box to tick where they want it, and tells them how that went. */
const script = `
  const { src } = document.currentScript
  window.grecaptcha = {
    render(place, options) {
      document.getElementById(place).innerHTML = ${JSON.stringify(box)}
      const box = document.querySelector('.robot input')
      box.onclick = async event => {
        event.preventDefault()
        box.disabled = true
        try {
          const asked = fetch(src, { method: 'POST', body: JSON.stringify({ key: options.sitekey }) })
          const [reply] = await Promise.all([asked, new Promise(done => setTimeout(done, 500))])
          const { token } = await reply.json()
          if (!token) throw new Error('No key of this service')
          box.checked = true
          options.callback(token)
          setTimeout(options['expired-callback'], ${minutes * 60_000})
        } catch {
          box.disabled = false
          options['error-callback']()
        }
      }
    },
  }
  window[new URL(src).searchParams.get('onload')]()
`

/** Tells people from programs, as far as a box to tick can. */
export const robotCheck =
  (world: World): Party =>
  ({ method, body }, path) => {
    if (path !== 'api.js') return
    if (method !== 'POST') return { type: 'text/javascript; charset=utf-8', body: script }
    if (body?.key !== 'local-robot-check') return { status: 400, body: {} }
    const token = randomUUID()
    world.robotTokens.add(token)
    setTimeout(() => world.robotTokens.delete(token), minutes * 60_000).unref()
    return { body: { token } }
  }
