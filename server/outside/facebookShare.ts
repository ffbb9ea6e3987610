import { askers } from './consent'
import { html, page } from './html'
import type { Party } from './party'

/** Facebook's page to share a link. It leads back with an error when nothing was shared. */
export const facebookShare: Party = ({ method, query, body }) => {
  const { href = '', quote = '', redirect_uri = '' } = query
  if (!askers.test(redirect_uri) || !/^https?:/.test(href))
    return page('Facebook', html`<main><h1>This link does not work</h1></main>`, { status: 400 })
  if (method === 'POST') {
    const answer = body?.share ? 'post_id=1' : 'error_code=4201&error_message=User+canceled+the+Dialog+flow'
    const join = redirect_uri.includes('?') ? '&' : '?'
    return { status: 303, type: 'text/plain', headers: { Location: redirect_uri + join + answer }, body: '' }
  }
  return page(
    'Share on Facebook',
    html`<main>
      <h1>Share on Facebook</h1>
      <p>${quote}</p>
      <p class="quiet">${href}</p>
      <form method="post"><button name="share" value="1">Share now</button><button>Cancel</button></form>
    </main>`,
  )
}
