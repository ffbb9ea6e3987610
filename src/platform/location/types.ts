export interface Coordinates {
  latitude: number
  longitude: number
}

export interface LocationService {
  /** Whether the device's location services are switched on. */
  isOn(): Promise<boolean>
  /**
   * One fresh fix, with high accuracy where that comes in time. Fails with a `LocationTimeout` when there is none at all.
   */
  fix(milliseconds?: number): Promise<Coordinates>
}

export class LocationTimeout extends Error {
  constructor() {
    super('No position came in time')
  }
}
