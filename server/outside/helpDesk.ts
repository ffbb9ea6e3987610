import type { World } from '../world'
import { html, page } from './html'
import type { Party } from './party'

const style = html`
  main { padding: 20px }
  ol { margin: 0 0 16px; padding: 0; list-style: none }
  li { width: fit-content; max-width: 85%; margin: 0 0 8px; padding: 10px 14px; border-radius: 18px;
    background: #f1edf4; overflow-wrap: anywhere; white-space: pre-line }
  li.own { margin-left: auto; background: #520a76; color: #fff }
`

/** What the desk knows about, by the words that somebody uses. */
const answers: [RegExp, string][] = [
  [/passw|contraseñ/i, 'You can change your password in the settings. Did you get our mail with the code?'],
  [/parish|parroquia|parokya/i, 'Tell me its name and town, and I will look for your parish.'],
  [/pay|donat|gift|card/i, 'Your gifts stand under My Donations. Which one do you mean?'],
  [/thank|gracias|salamat/i, 'You are welcome. Have a good day!'],
]
const answerTo = (text: string) =>
  answers.find(([words]) => words.test(text))?.[1] ?? 'Thank you. Somebody of us will write to you here soon.'

/** The conversation between a member and those who help, opened by a token of the app's server. */
export const helpDesk = (world: World): Party => {
  const talks = new Map<string, { text: string; isOwn: boolean }[]>()
  return ({ method, query, body }) => {
    const id = world.sessions.get(world.helpTokens.get(query.token) ?? '')?.by
    const member = world.people.find(({ _id }) => _id === id)
    if (!member)
      return page(
        'Help',
        html`<main><h1>This conversation is closed</h1><p>Please open it again in the app.</p></main>`,
        { status: 401 },
      )
    const hello = { text: `Hello ${member.firstName}, how can we help?`, isOwn: false }
    const talk = talks.get(member._id) ?? [hello]
    talks.set(member._id, talk)
    const text = String(body?.text ?? '').trim()
    if (method === 'POST') {
      if (text) talk.push({ text: text.slice(0, 2000), isOwn: true }, { text: answerTo(text), isOwn: false })
      const Location = `?token=${encodeURIComponent(query.token)}#end`
      return { status: 303, type: 'text/plain', headers: { Location }, body: '' }
    }
    return page(
      'Help',
      html`<main>
        <ol aria-label="Conversation">${talk.map(one => html`<li class="${one.isOwn && 'own'}">${one.text}</li>`)}</ol>
        <form method="post" id="end">
          <label>Your message <input name="text" autocomplete="off" maxlength="2000" required autofocus></label>
          <button>Send</button>
        </form>
      </main>`,
      { style },
    )
  }
}
