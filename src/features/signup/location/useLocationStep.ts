import { useEffect, useRef, useState } from 'react'
import { askForSettings } from '../../../device/askPermission'
import { ForegroundReturnHandler } from '../../../device/ForegroundReturnHandler'
import { storeNoAccess, storePosition } from '../../../device/storePosition'
import type { Place } from '../../../forms/inputs/places'
import { Strings } from '../../../localization/Strings'
import { NavigationService } from '../../../navigation/NavigationService'
import { request } from '../../../network/request'
import { location } from '../../../platform/location'
import { type Coordinates, LocationTimeout } from '../../../platform/location/types'
import { permissions } from '../../../platform/permissions'
import { AppSingleToken } from '../../../session/AppSingleToken'
import { useAppDispatch } from '../../../store/AppStore'
import { log } from '../../../utils/log'
import { showDialog, toastError } from '../../../utils/notices'
import { useSending } from '../../../utils/useSending'

/** What the member lets the app know. The words are the same in every language. */
export const LocationAccessOption = {
  never: 'Never',
  active: 'Only while using the App',
  always: 'Always',
} as const
type Access = (typeof LocationAccessOption)[keyof typeof LocationAccessOption]
const { never, active } = LocationAccessOption

interface Step {
  access: Access
  /** Where the device is; counts while the member lets the app know. */
  fix?: Coordinates
  /** The place that the member picked instead, and the text of the input. */
  place?: Place
  text: string
}

const isAllowed = async () => (await permissions.status('location')) === 'authorized'

const fixOf = () =>
  location.fix().catch(error => {
    if (error instanceof LocationTimeout) return location.fix(2000)
    throw error
  })

const sendPosition = ({ longitude, latitude }: Coordinates) => {
  // The position is kept on the device as well: the member goes on whatever the server makes of it.
  const goOn = () => NavigationService.navigate('LandingStack')
  const body = { loc: [longitude, latitude] }
  return request('updateServiceLocation', { via: 'basic', body, ok: goOn, refused: goOn, end: goOn })
}

/** Finds out where the member is, by the device or by hand, and goes on to the landing. */
export const useLocationStep = () => {
  const dispatch = useAppDispatch()
  const [step, setStep] = useState<Step>({ access: active, text: '' })
  const { isSending: busy, send } = useSending()
  /** The newest state, for what has waited; none once the screen has closed. */
  const now = useRef<Step | undefined>(step)
  /** The place that the member has picked, on its way. */
  const picked = useRef<Promise<void>>(undefined)

  const change = (next: Partial<Step>) => {
    if (!now.current) return
    now.current = { ...now.current, ...next }
    setStep(now.current)
  }
  const choose = (access: Access) =>
    change(access === active ? { access, fix: undefined, place: undefined, text: '' } : { access })

  const locate = async () => {
    try {
      const fix = await fixOf()
      // A place that the member has picked in the meantime stays.
      if (now.current?.access !== active) return
      change({ fix })
      storePosition(fix)
    } catch (error) {
      log('The position could not be found', error)
    }
  }

  const whileBusy = (work: () => Promise<unknown>) =>
    send(() => work().catch(error => log('The location step failed', error)))

  const comeBack = () => {
    // What is being typed must not go.
    if (!now.current || now.current.text) return
    whileBusy(async () => {
      const allowed = await isAllowed()
      choose(allowed ? active : never)
      if (allowed) await locate()
    })
  }
  const pointToSettings = () => {
    ForegroundReturnHandler.onAppDidEnterForeground = comeBack
    ForegroundReturnHandler.flowDispatched = true
    askForSettings(Strings.settingsMsgLoc)
  }

  const open = async () => {
    const status = await permissions.request('location')
    if (status === 'restricted') {
      choose(never)
      storeNoAccess()
      toastError(Strings.locationOnYourDevie)
    } else if (status !== 'authorized') pointToSettings()
    else if (await location.isOn()) await locate()
    else showDialog({ text: Strings.EnableLocationToContinue })
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: asks once, when the screen opens
  useEffect(() => {
    now.current = step
    open().catch(error => log('The location permission could not be asked for', error))
    return () => {
      now.current = undefined
    }
  }, [])

  /** What CONTINUE does when the device may tell where it is, and when it must not. */
  const ways = {
    [active]: async () => {
      if (!(await isAllowed())) {
        pointToSettings()
        return toastError(Strings.EnableLocationToContinue)
      }
      if (!now.current?.fix) await locate()
      const fix = now.current?.fix
      if (fix) return dispatch(sendPosition(fix))
      toastError(Strings.YourLocationDeterminedPleaseManually)
      showDialog({ text: Strings.PleasetypeYourLocation })
    },
    [never]: async () => {
      await picked.current
      const place = now.current?.place
      if (place) return dispatch(sendPosition(place))
      if (AppSingleToken.lat && !(await isAllowed())) showDialog({ text: Strings.PleasetypeYourLocation })
      else toastError(Strings.ManuallyEnterYourLocation)
    },
  }

  return {
    ...step,
    busy,
    choose,
    type: (text: string) => change({ text, place: undefined, ...(text && { access: never }) }),
    pick: (found: Promise<Place | undefined>, text: string) => {
      change({ access: never, place: undefined, text })
      picked.current = found.then(place => {
        if (!place) return
        change({ place })
        storePosition(place, place.address)
      })
    },
    goOn: () => whileBusy(ways[step.access === never ? never : active]),
  }
}
