import { settings } from '../../utils/settings'

/** What the address of a payment page tells once the donor is through: the number of the checkout, or a bank account. */
export const returnedWith = (address: string): { checkOutId?: string; bankId?: string } => {
  if (!address.startsWith('https://') && !address.startsWith(settings.server)) return {}
  const [path, query = ''] = address.split('#')[0].split('?')
  const checkOutId = /\/checkout_complete\/(\d+)/.exec(path)?.[1]
  return checkOutId ? { checkOutId } : { bankId: /(?:^|&)bank_id=([\w-]+)/.exec(query)?.[1] }
}
