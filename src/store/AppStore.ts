import { useDispatch, useSelector } from 'react-redux'
import { applyMiddleware, combineReducers, legacy_createStore as createStore, type Reducer } from 'redux'
import { createTransform, type PersistConfig, persistReducer, persistStore } from 'redux-persist'
import autoMergeLevel1 from 'redux-persist/es/stateReconciler/autoMergeLevel1'
import autoMergeLevel2 from 'redux-persist/es/stateReconciler/autoMergeLevel2'
import { thunk } from 'redux-thunk'
import { changedRows, type RecordChange } from '../records/recordChange'
import { AppEventBus } from '../utils/AppEventBus'
import { ActionTypes } from './ActionTypes'
import { type AppDispatch, put } from './actions'
import { hearing } from './heard'
import type { AppAction } from './Payloads'
import { type RootState, reducers, type SliceName } from './reducers'
import { savedAlone, savedRows, savedTogether, storage } from './savedSlices'

declare module './Payloads' {
  interface Payloads {
    RECORD_CHANGED: RecordChange
  }
}

type AnyReducer = Reducer<any, AppAction>

/** A logout starts every slice anew; the slice then still sees the action. */
const forgetful =
  (reducer: AnyReducer): AnyReducer =>
  (state, action) =>
    reducer(action.type === ActionTypes.SETTINGS_LOGOUT ? undefined : state, action)

/** What happens to a record reaches every list of the slice that holds it, and the record where it is open. */
const hearingChanges =
  (reducer: AnyReducer): AnyReducer =>
  (state, action) => {
    if (action.type !== ActionTypes.RECORD_CHANGED) return reducer(state, action)
    const next = { ...state }
    for (const [field, value] of Object.entries(state))
      if (Array.isArray(value)) next[field] = changedRows(value, action.payload)
      else if ((value as { _id?: string } | null)?._id)
        [next[field]] = changedRows([value], action.payload, true)
    return Object.keys(next).some(field => next[field] !== state[field]) ? next : state
  }

const saved = (config: Omit<PersistConfig<any>, 'storage'>, reducer: AnyReducer): AnyReducer =>
  persistReducer(
    {
      storage,
      stateReconciler: autoMergeLevel1,
      ...config,
      transforms: [...(config.transforms ?? []), records],
    },
    reducer,
  )

const cut = (value: unknown) => (Array.isArray(value) ? value.slice(0, savedRows) : value)
const firstRows = createTransform(cut, null, { blacklist: ['drafts'] })
const firstRowsOfEach = createTransform(
  (slice: object) => Object.fromEntries(Object.entries(slice).map(([field, value]) => [field, cut(value)])),
  null,
)

/** What was saved may be damaged, or from an older version: a list comes back with its records alone. */
const records = createTransform(null, (value: unknown) =>
  Array.isArray(value) ? value.filter(row => row !== null && row !== undefined) : value,
)

const sliceReducer = ([name, reducer]: [string, AnyReducer]) => {
  const alone = savedAlone[name as SliceName]
  const whole = forgetful(hearingChanges(reducer))
  if (!alone) return [name, whole]
  const { omit, keep, transforms = [] } = alone
  const config = {
    key: name,
    blacklist: omit,
    whitelist: keep,
    transforms: [firstRows, ...transforms],
  }
  return [name, saved(config, whole)]
}

const root = saved(
  {
    key: 'root',
    whitelist: savedTogether,
    stateReconciler: autoMergeLevel2,
    transforms: [firstRowsOfEach],
  },
  combineReducers(Object.fromEntries(Object.entries(reducers).map(sliceReducer))),
)

const makeStore = () => {
  const store = createStore(root, applyMiddleware(thunk, hearing))
  AppEventBus.addEventListener('recordChanged', change => store.dispatch(put('RECORD_CHANGED', change)))
  return {
    store: store as Omit<typeof store, 'dispatch' | 'getState'> & {
      dispatch: AppDispatch
      getState: () => RootState
    },
    persistor: persistStore(store),
  }
}

let made: ReturnType<typeof makeStore> | undefined

/** The one store of the app, with what restores and saves it. */
export const AppStore = () => {
  made ??= makeStore()
  return made
}

export const useAppDispatch = useDispatch.withTypes<AppDispatch>()
export const useAppSelector = useSelector.withTypes<RootState>()
