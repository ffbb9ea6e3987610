import type { Answer } from '../http'

/** Text that may stand in a page as it is. */
export class Markup {
  constructor(readonly text: string) {}
}

const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }

const insert = (value: unknown): string => {
  if (value instanceof Markup) return value.text
  if (Array.isArray(value)) return value.map(insert).join('')
  return value === undefined || value === false ? '' : String(value).replace(/[&<>"']/g, sign => signs[sign])
}

/** Markup with values in it. Whatever is not markup itself is escaped. */
export const html = (parts: TemplateStringsArray, ...values: unknown[]) =>
  new Markup(parts.map((part, i) => (i ? insert(values[i - 1]) : '') + part).join(''))

const look = html`
  * { box-sizing: border-box }
  body { margin: 0; padding: 32px 20px; background: #f7f4f9; color: #2b2632;
    font: 16px/1.5 Lato, system-ui, -apple-system, 'Segoe UI', Roboto, sans-serif }
  main { max-width: 440px; margin: 0 auto; padding: 28px 24px; background: #fff; border-radius: 20px;
    box-shadow: 0 1px 2px #490a6914, 0 8px 32px #490a6914 }
  h1 { margin: 0 0 8px; font-size: 24px; line-height: 1.25; letter-spacing: -.01em }
  h2 { margin: 24px 0 4px; font-size: 16px }
  p { margin: 0 0 12px }
  main > :last-child { margin-bottom: 0 }
  small, .quiet { color: #776f80 }
  a { color: #520a76 }
  img { display: block; max-width: 100% }
  input { width: 100%; margin: 4px 0 14px; padding: 12px 14px; border: 1px solid #d9d2df; border-radius: 12px;
    font: inherit }
  button, .button { display: block; width: 100%; margin-top: 16px; padding: 13px 16px; border: 0; border-radius: 24px;
    background: #520a76; color: #fff; font: inherit; font-weight: 700; text-align: center;
    text-decoration: none; cursor: pointer }
  button:hover, .button:hover { filter: brightness(1.12) }
  :focus-visible { outline: 3px solid #ffb819; outline-offset: 2px }
`

interface Extras {
  status?: number
  /** Further rules of style. */
  style?: Markup
  /** What previews of the page say. */
  about?: string
}

export const page = (title: string, body: Markup, { status = 200, style, about }: Extras = {}): Answer => ({
  status,
  type: 'text/html; charset=utf-8',
  body: html`<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
${about && html`<meta name="description" content="${about}">`}
<style>${look}${style}</style>
<body>${body}</body>
</html>`.text,
})
