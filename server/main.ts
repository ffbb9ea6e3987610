import { seedPassword } from './seed/shared'
import { serve } from './serve'

const { PORT, BUNDLER_PORT, POSTS } = process.env

serve({
  port: Number(PORT ?? 3001),
  app: BUNDLER_PORT ? { port: Number(BUNDLER_PORT) } : { folder: 'dist/web' },
  posts: POSTS ? Number(POSTS) : undefined,
}).then(({ address, world }) => {
  world.postman = ({ to, text, code }) =>
    console.log(code ? `Passcode for ${to}: ${code}` : `Mail for ${to}: ${text}`)

  console.log(`
Pewfold is running at ${address}

Sign in with the password ${seedPassword} as
  maria@pewfold.example       a member in San Antonio
  lucia@pewfold.example       a member in Seville, in Spanish
  office@st-brigid.example    the account of a parish
`)
})
