import type { Answer, Call } from '../http'
import { html, page } from './html'

/** Pages may ask for an account, and the app, under its own schemes. */
export const askers = /^(https?|pewfold|com\.pewfold\.app|fb[\w-]+):\//

/**
 * Leads back to the page or app that asked, with the answer in the query or, when it is a token that no
 * server should see, behind the #.
 */
const leadBack = ({ query }: Call, answer: Record<string, string>): Answer => {
  const told = new URLSearchParams(answer)
  if (query.state) told.set('state', query.state)
  const [address] = query.redirect_uri.split('#')
  const join = query.response_type === 'token' ? '#' : address.includes('?') ? '&' : '?'
  return { status: 303, type: 'text/plain', headers: { Location: address + join + told }, body: '' }
}

interface Account {
  id: string
  name: string
  note: string
  picture: string
}
interface Site {
  name: string
  colour: string
}

const style = html`
  .mark { width: 44px; height: 44px; margin: 0 0 16px; border-radius: 50%; color: #fff; font: 700 24px/44px sans-serif;
    text-align: center }
  form { margin: 20px -12px 0 }
  .account { display: flex; align-items: center; gap: 14px; margin: 0; padding: 10px 12px; border-radius: 14px;
    background: none; color: inherit; font-weight: 400; text-align: left }
  .account:hover { background: #f4f1f6; filter: none }
  .account img { width: 44px; height: 44px; border-radius: 50%; background: #eee }
  .account span { min-width: 0 }
  .account b, .account small { display: block; overflow: hidden; text-overflow: ellipsis; white-space: nowrap }
  .cancel { margin-top: 8px; background: none; color: #776f80 }
`

/**
 * The page on which somebody chooses the account that Pewfold may see, and what follows from the choice.
 * `choose` gives what the asker is told.
 */
export const consent = (
  call: Call,
  { name, colour }: Site,
  accounts: Account[],
  choose: (id: string) => Record<string, string>,
): Answer => {
  const { redirect_uri = '', response_type = '' } = call.query
  if (!askers.test(redirect_uri) || !['token', 'code'].includes(response_type))
    return page(
      'Sign in',
      html`<main><h1>This link does not work</h1><p>It does not say where to go on.</p></main>`,
      {
        status: 400,
      },
    )
  if (call.method === 'POST') {
    const chosen = accounts.find(({ id }) => id === call.body?.account)
    return leadBack(call, chosen ? choose(chosen.id) : { error: 'access_denied' })
  }
  const rows = accounts.map(
    ({ id, name, note, picture }) => html`
      <button class="account" name="account" value="${id}">
        <img src="${picture}" alt=""><span><b>${name}</b><small>${note}</small></span>
      </button>`,
  )
  return page(
    `Sign in with ${name}`,
    html`<main>
      <p class="mark" style="background:${colour}" aria-hidden="true">${name[0]}</p>
      <h1>Choose an account</h1>
      <p class="quiet">to continue to Pewfold with ${name}</p>
      <form method="post">${rows}<button class="cancel">Cancel</button></form>
    </main>`,
    { style },
  )
}
