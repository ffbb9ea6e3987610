import { type ComponentType, lazy, Suspense, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { log } from '../../utils/log'
import { OpeningPicture } from './OpeningPicture'
import { firstScreenDrawn } from './openingSteps'

const wait = (milliseconds = 0) => new Promise(done => setTimeout(done, milliseconds))
/** A page in the background draws nothing: it goes on after a moment. */
const pictureDrawn = () => Promise.race([new Promise(requestAnimationFrame).then(() => wait()), wait(500)])

/** The rest of the app. In a browser it is a file of its own, asked for again while the network is away. */
const loadApp = async (): Promise<{ default: ComponentType }> => {
  try {
    return { default: (await import('../../App')).App }
  } catch (error) {
    log('The app could not be loaded', error)
    await wait(3000)
    return loadApp()
  }
}

const App = lazy(() => pictureDrawn().then(loadApp))

/**
 * What the platform starts: a picture, and under it the app, which is read while the picture is seen. It goes
 * when the app has drawn its first screen.
 */
export function Opening() {
  const [isOpen, setOpen] = useState(false)
  useEffect(() => {
    firstScreenDrawn.reached.then(() => setOpen(true))
  }, [])
  return (
    <View style={styles.fill}>
      <Suspense>
        <App />
      </Suspense>
      {!isOpen && <OpeningPicture />}
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
