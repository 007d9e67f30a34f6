const { displayName, ...preset } = require('jest-expo/android/jest-preset');

process.env.TZ = 'Asia/Seoul';

const SOURCE = '\\.[jt]sx?$';
const [babelJest, options] = preset.transform[SOURCE];

/** The whole app as on an Android phone. What only a real phone has comes from the memory twins. */
module.exports = {
  ...preset,
  rootDir: '..',
  roots: ['<rootDir>/phone'],
  testMatch: ['**/*.test.tsx'],
  testEnvironment: '<rootDir>/phone/environment.cjs',
  // Screens that load late come at once: jest has no loader for import().
  transform: {
    ...preset.transform,
    [SOURCE]: [babelJest, { ...options, plugins: ['@babel/plugin-transform-dynamic-import'] }],
  },
  moduleFileExtensions: ['memory.ts', 'memory.tsx', ...preset.moduleFileExtensions, 'cjs', 'mjs'],
  moduleNameMapper: {
    // Ahead of the preset's own line for these folders: the first that fits counts.
    '^@/platform/(runtime|socketClient)$': '<rootDir>/src/platform/$1.ts',
    ...preset.moduleNameMapper,
    '^@/(.*)$': '<rootDir>/src/$1',
  },
  setupFiles: ['<rootDir>/phone/ownNetwork.ts', ...preset.setupFiles, '<rootDir>/phone/packages.ts'],
  testTimeout: 300_000,
};
