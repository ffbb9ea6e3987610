// Packages shipped as modern modules go through the same transform as the app's own code.
const transformed = [
  '(jest-)?react-native',
  '@react-native(-community)?',
  'expo(nent)?',
  '@expo(nent)?/.*',
  '@expo-google-fonts/.*',
  '@react-navigation/.*',
  '@shopify/flash-list',
  'redux.*',
  '@reduxjs/.*',
  'react-redux',
  'reselect',
  'immer',
  'mobx.*',
  'firebase',
  '@firebase/.*',
].join('|')

module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/src/**/*.test.ts?(x)', '<rootDir>/server/**/*.test.ts'],
  setupFiles: ['react-native-gesture-handler/jestSetup', '<rootDir>/jest.setup.ts'],
  testTimeout: 30000,
  transformIgnorePatterns: [`node_modules/(?!(${transformed}))`],
}
