const preset = require('jest-expo/web/jest-preset');

/** Set here, because a test file only gets a copy of the environment: dates follow the clock of the machine. */
process.env.TZ = 'Asia/Seoul';

/** Unit tests run in a browser-like page on a phone in memory: `x.memory.ts` stands in for `x.ts` and `x.web.ts`. */
module.exports = {
  ...preset,
  // The preset names a platform, whose files would win over the memory twins.
  haste: {},
  moduleFileExtensions: ['memory.ts', 'memory.tsx', ...preset.moduleFileExtensions],
  moduleNameMapper: {
    ...preset.moduleNameMapper,
    '^@/(.*)$': '<rootDir>/src/$1',
    // The bundler puts the same module in this place; the package itself is no longer there.
    '^@react-native/assets-registry/registry$': 'react-native-web/dist/modules/AssetRegistry',
  },
  roots: ['<rootDir>/src'],
  // Only a test that hangs waits so long: the machine may be doing much else.
  testTimeout: 30_000,
  setupFiles: [...(preset.setupFiles ?? []), '<rootDir>/jest.setup.ts'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
};
