import { useState } from 'react'
import { networkWithTimeout } from '../../../network/networkManager'
import { withQuery } from '../../../network/query'
import { toastLost } from '../../../network/request'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { log } from '../../../utils/log'
import { settings } from '../../../utils/settings'

const usernameOf = async (access_token: string): Promise<string> => {
  const address = withQuery(`${settings.instagramApi}/v1/users/self`, { access_token })
  const reply = await networkWithTimeout(address)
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
    link: async (token: string) => {
      setIsOpen(false)
      keep(token)
      setIsLoading(true)
      try {
        setName(`@${await usernameOf(token)}`)
      } catch (error) {
        log('The Instagram name could not be read', error)
        toastLost()
      }
      setIsLoading(false)
    },
    unlink: () => {
      keep('')
      setName('Instagram')
    },
  }
}
