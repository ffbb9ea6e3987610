import { fireEvent, screen, within } from '@testing-library/react-native'
import { requireNativeModule } from 'expo-modules-core'
import { NativeModules, Platform } from 'react-native'
import { AppStore } from '../../src/store/AppStore'
import { press, see, signedIn } from './signedIn'

/** Android has toasts of its own. */
const isTold = (text: string) =>
  see(() =>
    Platform.OS === 'android'
      ? expect(NativeModules.ToastAndroid.show).toHaveBeenCalledWith(text, 1)
      : screen.getByText(text, { includeHiddenElements: true }),
  )

const choose = async (width: number) => {
  const assets = [{ uri: 'file:///lake.jpg', width, height: width }]
  requireNativeModule('ExponentImagePicker').launchImageLibraryAsync = async () => ({ assets })
  await press('Add Photo')
  await press('Choose from Gallery')
}

test('a member signs in on a phone, likes a post and writes one with a photo', async () => {
  const app = await signedIn()
  // An iPhone that is set to silent would let them sound.
  expect(AppStore().store.getState().Newsfeeds.videosMuted).toBe(Platform.OS === 'ios')
  await press(/8 Likes/)
  await see(() => screen.getByText('9 Likes'))

  await press('POST')
  const words = 'Good morning from the lake!'
  fireEvent.changeText(await see(() => screen.getByPlaceholderText(/^Say something/)), words)
  await choose(0)
  await isTold("This picture can't be read. Please choose another one.")
  await choose(1200)
  await press('Done')
  await see(() => screen.getByLabelText('Picture of the post'))
  await press('Send')
  const posts = () => screen.getAllByTestId(/^post-/)
  await see(() => expect(posts().some(post => within(post).queryByText(words))).toBe(true))
  app.unmount()
})
