/** A page of the maker's sites or of a payment service. */
export interface SitePage {
  title: string
  lead: string
  sections?: [heading: string, text: string][]
  /** A form that takes an e-mail address, and an amount where it `takesMoney`, and then says `done`. */
  form?: { button: string; done: string; takesMoney?: true }
  links?: [text: string, address: string][]
}

const terms: [string, string][] = [
  ['Be yourself', 'Use your own name, and let others use theirs. One person, one account.'],
  ['Be kind', 'You answer for what you post. We take down what hurts, threatens or deceives people.'],
  [
    'Keep what is yours',
    'Your words and pictures stay yours. You let us show them to those you share them with.',
  ],
  [
    'Leave when you like',
    'You can delete your account in the settings at any time, without giving a reason.',
  ],
]
const privacy: [string, string][] = [
  ['What we keep', 'What you enter in your profile, what you post, and your position if you allow it.'],
  ['Who sees it', 'The people and pages you share it with. We sell nothing to anybody.'],
  [
    'What you can do',
    'See it, correct it, take it with you, or have it deleted. Write to privacy@pewfold.example.',
  ],
]
const stores: [string, string][] = [
  ['Use it in the browser', '/'],
  ['Get it for iPhone', '/outside/stores/us/app/pewfold/id1000000001?ls=1'],
  ['Get it for Android', '/outside/stores/store/apps/details?id=com.pewfold.app&hl=en_US'],
]
const store: SitePage = {
  title: 'Pewfold',
  lead: 'The social network for church communities.',
  sections: [['What is new', 'Faster feeds, clearer pictures and fewer surprises.']],
  links: [['Open', '/']],
}
const paymentTerms: [string, string][] = [
  ['What we do', 'We take a gift from the donor’s card or bank account and pass it on to the community.'],
  ['What it costs', 'A small share of each gift. You see it before you pay.'],
]

/** By the path behind `/outside/`. */
export const sitePages: Record<string, SitePage> = {
  site: {
    title: 'Pewfold',
    lead: 'Your parish, your groups and your friends in one place.',
    links: [['Get the app', '/outside/site/get-the-app']],
  },
  'site/terms-of-service': { title: 'Terms of service', lead: 'The rules, in plain words.', sections: terms },
  'site/privacy-policy': {
    title: 'Privacy policy',
    lead: 'What we know about you, and why.',
    sections: privacy,
  },
  'site/get-the-app': { title: 'Get Pewfold', lead: 'Free, for phones and browsers.', links: stores },
  'site/donation': {
    title: 'Give to your parish',
    lead: 'What a gift does, from the candles to the roof, and how to send one.',
    links: [['Choose a parish', '/outside/giving']],
  },
  'site/claim-your-page/login': {
    title: 'Claim your page',
    lead: 'Does this page show your parish, group or business? Tell us how to reach you, and we check that it is yours.',
    form: { button: 'Claim this page', done: 'Thank you. We will write to you within two days.' },
  },
  giving: {
    title: 'Give',
    lead: 'Every gift goes to the community that you choose.',
    form: {
      button: 'Give',
      done: 'Thank you. Your gift is on its way, and a receipt is in your mail.',
      takesMoney: true,
    },
    links: [['Back to Pewfold', '/']],
  },
  'giving/register': {
    title: 'Open a giving account',
    lead: 'Receive donations for your community: by card, by bank, once or every month.',
    form: {
      button: 'Open an account',
      done: 'Thank you. Your account is ready; connect it in the app with this address.',
    },
  },
  admin: {
    title: 'Administration',
    lead: 'Members, posts and reports of your pages on a large screen.',
    form: { button: 'Send me a sign-in link', done: 'Look into your mail for the link.' },
  },
  bank: {
    title: 'Pay from a bank account',
    lead: 'Choose the account that the gift comes from.',
    links: [
      ['Checking account ··42', '/outside/bank/done?bank_id=500142'],
      ['Savings account ··77', '/outside/bank/done?bank_id=500177'],
    ],
  },
  'bank/done': { title: 'Account chosen', lead: 'You can go back to Pewfold.' },
  'wepay/terms-of-service': { title: 'Terms of service', lead: 'How payments work.', sections: paymentTerms },
  'wepay/privacy-policy': {
    title: 'Privacy policy',
    lead: 'What we keep about a payment.',
    sections: privacy,
  },
  'stores/us/app/pewfold/id1000000001': store,
  'stores/store/apps/details': store,
}
