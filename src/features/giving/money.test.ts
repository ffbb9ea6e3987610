import { amountText, feeOf, fixedFee, shortAmount, totalOf, twoDecimals } from './money'

test.each([
  [20, 3, 0.25, '0.85', '20.85', '20'],
  [20.5, '2.9', '0.30', '0.89', '21.39', '20.5'],
  [20, undefined, undefined, '0.00', '20.00', '20'],
  [0.1, 200, 0, '0.20', '0.30', '0.1'],
  [9999.99, 2.9, 0.3, '290.30', '10290.29', '9999.99'],
  [1, 'x', 0, '0.00', '1.00', '1'],
])('$%s with %s %% and $%s costs $%s', (amount, feePercent, additionalFee, fee, withFee, bare) => {
  const real = feeOf(amount, { feePercent, additionalFee })
  expect([twoDecimals(real), amountText(amount, real), amountText(amount)]).toEqual([fee, withFee, bare])
})

test.each([
  [5, '0.44', '5.44'],
  [10, '0.59', '10.59'],
  [50, '1.75', '51.75'],
  [100, '3.20', '103.20'],
  [1.5, '0.34', '1.84'],
])('the fixed fee of $%s is $%s', (amount, fee, total) => {
  expect([twoDecimals(fixedFee(amount)), twoDecimals(totalOf(amount, fixedFee(amount)))]).toEqual([
    fee,
    total,
  ])
})

test('zeros at the end are dropped', () => {
  expect([20, 20.5, 20.25, 12.345].map(shortAmount)).toEqual(['20', '20.5', '20.25', '12.35'])
})
