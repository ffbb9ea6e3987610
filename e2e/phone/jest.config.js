const { resolve } = require('node:path')
const app = require('../../jest.config').projects[0]

const phone = platform => {
  const { watchPlugins, ...preset } = require(`jest-expo/${platform}/jest-preset`)
  const [, babel] = Object.entries(preset.transform).find(([, how]) => how[0] === 'babel-jest')
  return {
    ...preset,
    rootDir: resolve(__dirname, '../..'),
    displayName: platform,
    testMatch: ['<rootDir>/e2e/phone/*.test.tsx'],
    testEnvironment: '<rootDir>/e2e/phone/environment.js',
    setupFiles: [...preset.setupFiles, ...app.setupFiles, '<rootDir>/e2e/phone/setup.ts'],
    transform: { ...preset.transform, '\\.mjs$': babel },
    transformIgnorePatterns: app.transformIgnorePatterns,
  }
}
module.exports = { testTimeout: 60000, projects: [phone('ios'), phone('android')] }
