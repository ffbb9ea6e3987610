import { pageKinds } from '../../src/records/pageKinds'
import { findPage } from '../pages'
import type { World } from '../world'
import { html, page } from './html'
import type { Party } from './party'
import { type SitePage, sitePages } from './siteTexts'

const style = html`
  .picture { width: calc(100% + 48px); max-width: none; margin: -28px -24px 24px; border-radius: 20px 20px 0 0 }
  .picture + small { display: block; margin-bottom: 4px }
  .lead { font-size: 18px; color: #5b5364 }
  label { display: block; margin-top: 20px; font-weight: 700 }
`

const show = ({ title, lead, sections = [], form, links = [] }: SitePage, isSent: boolean) =>
  page(
    title,
    html`<main>
      <h1>${title}</h1>
      <p class="lead">${form && isSent ? form.done : lead}</p>
      ${sections.map(([heading, text]) => html`<h2>${heading}</h2><p>${text}</p>`)}
      ${
        form &&
        !isSent &&
        html`<form method="post">
          ${
            form.takesMoney &&
            html`<label>Amount in dollars
              <input type="number" name="amount" min="1" step="0.01" inputmode="decimal" required>
            </label>`
          }
          <label>E-mail address <input type="email" name="email" autocomplete="email" required></label>
          <button>${form.button}</button>
        </form>`
      }
      ${(isSent || !form) && links.map(([text, address]) => html`<a class="button" href="${address}">${text}</a>`)}
    </main>`,
    { style },
  )

/** The web sites around the app: the maker's own, those of members' pages, and the news that posts link to. */
export const site = (name: string, world: World): Party => {
  const article = (path: string) => {
    const found = world.articles.find(({ link }) => link === `/outside/${path}`)
    if (!found) return
    const { title, image, publisherName } = found
    // What a feed tells of it is markup, and no use here.
    const description = found.description.replace(/<script.*?<\/script>|<[^>]*>/g, ' ').trim()
    return page(
      title,
      html`<main>
        <img class="picture" src="${image}" alt="">
        <small>${publisherName}</small>
        <h1>${title}</h1>
        <p class="lead">${description}</p>
        <p>The whole story is in this week’s printed edition.</p>
      </main>`,
      { style, about: description },
    )
  }

  /** The front page of a newspaper. */
  const press = (path: string) => {
    const printed = world.articles.filter(({ publisherUrl }) => publisherUrl === `/outside/${path}`)
    if (!printed.length) return
    return page(
      printed[0].publisherName,
      html`<main>
        <h1>${printed[0].publisherName}</h1>
        ${printed.map(({ title, link }) => html`<h2><a href="${link}">${title}</a></h2>`)}
      </main>`,
      { style },
    )
  }

  const ofPage = (id: string) => {
    const found = findPage(world, id)
    if (!found) return
    const { kind, page: record } = found
    const title = record[pageKinds[kind].fields.name]
    return page(
      title,
      html`<main>
        <img class="picture" src="${record[`${kind}Banner`] ?? record.coverPhoto ?? record[pageKinds[kind].fields.picture]}" alt="">
        <h1>${title}</h1>
        <p class="lead">${record[`${kind}Description`] ?? record.about}</p>
        <p class="quiet">${record.location ?? record.eventAddress}</p>
        <a class="button" href="/">Find us on Pewfold</a>
      </main>`,
      { style },
    )
  }

  return ({ method }, rest) => {
    const path = rest ? `${name}/${rest}` : name
    if (Object.hasOwn(sitePages, path)) return show(sitePages[path], method === 'POST')
    return (
      article(path) ??
      press(path) ??
      ofPage(rest) ??
      page(
        'Page not found',
        html`<main>
          <h1>Page not found</h1>
          <p class="lead">This page has moved or never was.</p>
          <a class="button" href="/">To Pewfold</a>
        </main>`,
        { status: 404, style },
      )
    )
  }
}
