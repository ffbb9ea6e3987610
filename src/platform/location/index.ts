import * as Location from 'expo-location'
import { type LocationService, LocationTimeout } from './types'

export const location: LocationService = {
  isOn: Location.hasServicesEnabledAsync,
  fix: (milliseconds = 5000) =>
    new Promise((resolve, reject) => {
      const timer = setTimeout(() => reject(new LocationTimeout()), milliseconds)
      Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High })
        .then(({ coords }) => resolve(coords), reject)
        .finally(() => clearTimeout(timer))
    }),
}
