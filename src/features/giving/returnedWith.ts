import { settings } from '../../utils/settings'

/** What the address of a payment page tells once the donor is through: the number of the checkout, or a bank account. */
export const returnedWith = (address: string): { checkOutId?: string; bankId?: string } => {
  if (!URL.canParse(address) || !(address.startsWith('https://') || address.startsWith(settings.server)))
    return {}
  const { pathname, searchParams } = new URL(address)
  const checkOutId = /\/checkout_complete\/(\d+)/.exec(pathname)?.[1]
  return checkOutId ? { checkOutId } : { bankId: searchParams.get('bank_id') || undefined }
}
