import { lazy, Suspense, useEffect, useState } from 'react'
import { AppState, Platform, StyleSheet, View } from 'react-native'
import { openingDone } from '../../navigation/openingSteps'
import { OpeningPicture } from './OpeningPicture'

const pictureDrawn = async () => {
  await new Promise(requestAnimationFrame)
  await new Promise(done => setTimeout(done))
}

/** A message starts an iPhone's app behind the lock screen, too, where the phone gives out nothing that is stored. */
const inFront = () =>
  new Promise<void>(resolve => {
    if (Platform.OS !== 'ios' || AppState.currentState !== 'background') return resolve()
    const watcher = AppState.addEventListener('change', state => {
      if (state !== 'active') return
      watcher.remove()
      resolve()
    })
  })

const App = lazy(async () => {
  await inFront()
  await pictureDrawn()
  return { default: (await import('../../App')).App }
})

/**
 * What the platform starts: a picture, and under it the app, which is read while the picture is seen.
 */
export function Opening() {
  const [isOpen, setOpen] = useState(false)
  useEffect(() => {
    openingDone.then(() => setOpen(true))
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
