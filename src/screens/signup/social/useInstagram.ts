/*
 * Links an Instagram account by keeping its access token and looking up the username to show. The
 * token lives both in the hook's state, which redraws the screen, and in the shared session
 * object, which does not; `keep` sets the two together.
 */
import { useState } from 'react'
import { Strings } from '../../../localization/Strings'
import { withQuery } from '../../../network/query'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { log } from '../../../utils/log'
import { toast } from '../../../utils/notices'
import { settings } from '../../../utils/settings'

/**
 * Rejects when the call fails or the reply has no `data`; `link` catches that.
 */
const usernameOf = async (access_token: string): Promise<string> => {
  const reply = await fetch(withQuery(`${settings.instagramApi}/v1/users/self`, { access_token }))
  return (await reply.json()).data.username
}

/** The member's Instagram account: its token, the name that shows, and the way to link it. */
export const useInstagram = () => {
  const [token, setToken] = useState('')
  const [name, setName] = useState('Instagram')
  const [isOpen, setIsOpen] = useState(false)
  const [isLoading, setIsLoading] = useState(false)

  const keep = (token: string) => {
    setToken(token)
    AppSingleToken.instagramId = token
  }
  return {
    token,
    name,
    isOpen,
    isLoading,
    open: () => setIsOpen(true),
    close: () => setIsOpen(false),
    // The token is kept before the name is asked for, so a failed lookup leaves the account linked
    // under the label it had.
    link: async (token: string) => {
      setIsOpen(false)
      keep(token)
      setIsLoading(true)
      try {
        setName(`@${await usernameOf(token)}`)
      } catch (error) {
        log('The Instagram name could not be read', error)
        toast(error instanceof Error ? error.message : Strings.networkRequestFailed)
      }
      setIsLoading(false)
    },
    unlink: () => {
      keep('')
      setName('Instagram')
    },
  }
}
