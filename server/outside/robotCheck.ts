import { randomUUID } from 'node:crypto'
import type { World } from '../world'
import { html, page } from './html'
import type { Party } from './party'

const minutes = 2

const style = html`
  body { display: grid; place-items: center; min-height: 100vh; background: #fff }
  label { display: flex; align-items: center; gap: 16px; width: 300px; max-width: 100%; padding: 20px;
    border: 1px solid #d9d2df; border-radius: 14px; background: #fbfafc; cursor: pointer }
  input { appearance: none; flex: none; display: grid; place-items: center; width: 30px; height: 30px; margin: 0;
    padding: 0; border: 2px solid #a99fb3; border-radius: 8px; background: #fff; cursor: pointer }
  input:checked { border-color: #1ec479; background: #1ec479 }
  input:checked::after { content: '✓'; color: #fff; font-weight: 700 }
  input:disabled:not(:checked) { border-radius: 50%; border-top-color: #520a76; animation: turn .8s linear infinite }
  @keyframes turn { to { transform: rotate(1turn) } }
`

/** Tells the app that shows this page: the token of a passed check, "expired" or "error". */
const script = html`
  const box = document.querySelector('input')
  const tell = text => window.ReactNativeWebView
    ? window.ReactNativeWebView.postMessage(text)
    : window.parent.postMessage(text, '*')
  box.onclick = async event => {
    event.preventDefault()
    box.disabled = true
    try {
      const [reply] = await Promise.all([fetch('', { method: 'POST' }), new Promise(done => setTimeout(done, 500))])
      const { token } = await reply.json()
      box.checked = true
      tell(token)
      setTimeout(() => { document.body.hidden = true }, 1500)
      setTimeout(() => tell('expired'), ${minutes * 60_000})
    } catch {
      box.disabled = false
      tell('error')
    }
  }
`

/** Tells people from programs, as far as a box to tick can. */
export const robotCheck =
  (world: World): Party =>
  ({ method }) => {
    if (method !== 'POST')
      return page(
        'Robot check',
        html`<label><input type="checkbox">I’m not a robot</label><script>${script}</script>`,
        { style },
      )
    const token = randomUUID()
    world.robotTokens.add(token)
    setTimeout(() => world.robotTokens.delete(token), minutes * 60_000).unref()
    return { body: { token } }
  }
