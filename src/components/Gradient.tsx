/** Two colours, one above the other. */
export { LinearGradient as Gradient } from 'expo-linear-gradient'
