import { renderHook } from '@testing-library/react-native'
import { useSteadyPlace } from './useSteadyPlace'

/** Rows of 50 points, with three in sight. */
test.each([
  ['stays where it is read when a row comes above', 'abcdefgh', 4, 'xabcdefgh', true],
  ['and when another comes between those in sight, too', 'abcdefgh', 4, 'xabcdeyfgh', true],
  ['and when one above goes', 'abcdefgh', 4, 'acdefgh', true],
  ['shows at its top what is new', 'abcdefgh', 1, 'xabcdefgh', false],
  ['does not follow a row that goes to the top', 'abcdefgh', 4, 'eabcdfgh', false],
  ['begins anew with what another search finds', '', 0, 'abcdefgh', false],
])('a list %s', (_what, before, first, after, isKept) => {
  const list = {
    computeVisibleIndices: () => ({ startIndex: first, endIndex: first + 2 }),
    getAbsoluteLastScrollOffset: () => first * 50,
    getFirstItemOffset: () => 0,
    prepareForLayoutAnimationRender: jest.fn(),
  }
  const { rerender } = renderHook(
    ({ rows }: { rows: string[] }) => useSteadyPlace(rows, String, { current: list as never }, true),
    { initialProps: { rows: [...before] } },
  )
  rerender({ rows: [...after] })
  expect(list.prepareForLayoutAnimationRender).toHaveBeenCalledTimes(isKept ? 0 : 1)
})
