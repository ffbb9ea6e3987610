import { Strings } from '../localization/Strings'

const messageFor = (password: string, isNew: boolean) => {
  if (!password) return isNew ? Strings.newPasswordRequired : Strings.passwordRequired
  const fault =
    password.length < 8
      ? Strings.passwordLength
      : !/[a-z]/i.test(password) || !/\d/.test(password)
        ? Strings.AllowedChars
        : ''
  return fault && isNew ? `New ${fault}` : fault
}

/** Whether a password may be sent, and what to tell the user otherwise. */
export const validatePassword = (password: string, kind = 'old') => {
  const msg = messageFor(password, kind !== 'old')
  return { isValid: !msg, msg }
}
