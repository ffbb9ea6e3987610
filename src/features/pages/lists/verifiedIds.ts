import AsyncStorage from '@react-native-async-storage/async-storage'
import { log } from '../../../utils/log'

const key = 'LocaSavelVerifedData'

/** Ids of those whom parishes have verified on this device. */
export const verifiedIds = async () => {
  try {
    return ((await AsyncStorage.getItem(key)) ?? '').split(',').filter(Boolean)
  } catch (error) {
    log('The verified ids could not be read', error)
    return []
  }
}

export const markVerified = async (id: string, isVerified: boolean) => {
  const others = (await verifiedIds()).filter(held => held !== id)
  const ids = isVerified ? [...others, id] : others
  await AsyncStorage.setItem(key, ids.join(',')).catch(error => log('A verified id could not be kept', error))
}
