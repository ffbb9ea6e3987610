import { type LocationService, LocationTimeout } from './types'

export const location: LocationService = {
  isOn: async () => 'geolocation' in navigator,
  fix: (timeout = 5000) =>
    new Promise((resolve, reject) =>
      navigator.geolocation.getCurrentPosition(
        ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
        error => reject(error.code === error.TIMEOUT ? new LocationTimeout() : new Error(error.message)),
        { enableHighAccuracy: true, timeout, maximumAge: 0 },
      ),
    ),
}
