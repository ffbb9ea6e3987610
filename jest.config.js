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

const app = {
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
  transformIgnorePatterns: [`node_modules/(?!(${transformed}))`],
}

/** The whole app in its phone form, beside a local server. */
const phone = platform => ({
  ...app,
  displayName: platform,
  preset: `jest-expo/${platform}`,
  testEnvironment: '<rootDir>/e2e/phone/environment.ts',
  testMatch: ['<rootDir>/e2e/phone/*.test.ts?(x)'],
  setupFilesAfterEnv: [...app.setupFilesAfterEnv, '<rootDir>/e2e/phone/nativeSide.ts'],
})

module.exports = {
  // A busy machine takes its time; what hangs still ends.
  testTimeout: 120_000,
  projects: [
    { ...app, displayName: 'app', preset: 'jest-expo', testMatch: ['<rootDir>/src/**/*.test.ts?(x)'] },
    // Plain Node: the app's preset replaces fetch and other globals that a server needs as they are.
    {
      displayName: 'server',
      testEnvironment: 'node',
      testMatch: ['<rootDir>/{server,docs,scripts}/**/*.test.ts'],
    },
    phone('ios'),
    phone('android'),
  ],
}
