import { render } from '@testing-library/react-native'
import { firstScreenDrawn } from '../../navigation/openingSteps'
import { UpdateRequire } from './UpdateRequire'

test('the opening picture makes way for the notice, which may be all that is drawn', async () => {
  render(<UpdateRequire />)
  await expect(firstScreenDrawn.reached).resolves.toBeUndefined()
})
