/** Amounts are dollars. They are rounded to cents only where they are shown or sent. */
export const twoDecimals = (amount: number) => amount.toFixed(2)
/** The same without zeros at the end: 20, 20.5, 20.25. */
export const shortAmount = (amount: number) => String(Number(amount.toFixed(2)))

/** What the server tells of the fee, as numbers or texts. */
interface TransactionFee {
  feePercent?: number | string
  additionalFee?: number | string
}
export const feeOf = (amount: number, { feePercent = 0, additionalFee = 0 }: TransactionFee) =>
  (amount * Number(feePercent)) / 100 + Number(additionalFee) || 0

/** What a gift by card costs where the server is not asked. */
export const fixedFee = (amount: number) => (amount / 100) * 2.9 + 0.3

/** Adds up what the donor sees, cent by cent. */
export const totalOf = (amount: number, fee: number) => Number(twoDecimals(amount)) + Number(twoDecimals(fee))

/** What the payment request asks for: two decimals with the fee, as short as it can be without. */
export const amountText = (amount: number, fee?: number) =>
  fee === undefined ? shortAmount(amount) : twoDecimals(totalOf(amount, fee))
