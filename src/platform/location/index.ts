import * as Location from 'expo-location'
import { type Coordinates, type LocationService, LocationTimeout } from './types'

const at = async (accuracy: Location.Accuracy): Promise<Coordinates> =>
  (await Location.getCurrentPositionAsync({ accuracy })).coords

export const location: LocationService = {
  isOn: Location.hasServicesEnabledAsync,
  fix: (milliseconds = 5000) =>
    new Promise((resolve, reject) => {
      let rough: Coordinates | undefined
      const timer = setTimeout(() => (rough ? resolve(rough) : reject(new LocationTimeout())), milliseconds)
      // Inside a building, a phone knows no better for a long time.
      at(Location.Accuracy.Balanced).then(
        place => {
          rough = place
        },
        () => {},
      )
      at(Location.Accuracy.High)
        .then(resolve, error => (rough ? resolve(rough) : reject(error)))
        .finally(() => clearTimeout(timer))
    }),
}
