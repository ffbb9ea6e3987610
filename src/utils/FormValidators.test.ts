import { FormValidators } from './FormValidators'

const { isEmail, isNumber, isFloat, isPositive, maxNumber, minNumber, trim, required } = FormValidators

test.each([
  [isEmail, ['', null, undefined, 'mary@parish.example', "o'neil+news@a.b-c.d", '"mary ann"@parish.example']],
  [isNumber, ['', '-12', '007']],
  [isFloat, ['.5', '0.5', '12']],
  [isPositive, [undefined, '', '-0', '3', '.5']],
  [(value: any) => maxNumber(value, 12), ['', '12.9', ' 11 pews']],
  [(value: any) => minNumber(value, '12'), ['', '12', '13.1']],
  [trim, [' a ']],
  [required, [0, ' ']],
])('%p passes its good values', (rule, values) => {
  expect(values.filter(value => !rule(value as any))).toEqual([])
})

test.each([
  [
    isEmail,
    [
      'mary',
      '@parish.example',
      'mary@parish',
      'ma ry@parish.example',
      'mary.@parish.example',
      'mary@parish.example1',
      'mary@parish.example-',
      'mary@-parish.example',
      'a@b@parish example',
    ],
  ],
  [isNumber, ['1.5', '+3', 'x']],
  [isFloat, ['01', '-1', '1.', 'x']],
  [isPositive, ['-3', 'x']],
  [(value: any) => maxNumber(value, 12), ['13', 'pew']],
  [(value: any) => minNumber(value, 12), ['11.9', 'pew']],
  [trim, ['', '  ', undefined]],
  [required, ['', null, undefined]],
])('%p refuses its bad values', (rule, values) => {
  expect(values.filter(value => rule(value as any))).toEqual([])
})

test('a long crafted address does not hold up the check', () => {
  const start = process.cpuUsage()
  for (const part of ['a', 'a.', 'a-', ' ']) {
    isEmail(`${part.repeat(50_000)}@a.b`)
    isEmail(`"${part.repeat(50_000)}@a.b`)
    isEmail(`a@${part.repeat(50_000)}!`)
  }
  expect(process.cpuUsage(start).user).toBeLessThan(1_000_000)
})
