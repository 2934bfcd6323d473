// Unit tests stand beside the code they test; `tests/` holds the journeys in a real browser.
module.exports = {
  preset: '@react-native/jest-preset',
  roots: ['<rootDir>/src', '<rootDir>/phone', '<rootDir>/tools'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx', '**/*.test.mjs'],
  testEnvironment: '<rootDir>/tests/environment.cjs',
  transform: { '\\.mjs$': 'babel-jest' },
  moduleNameMapper: {
    '^(src|phone|assets|tests)/(.*)$': '<rootDir>/$1/$2',
  },
  transformIgnorePatterns: [
    'node_modules/(?!((jest-)?react-native[^/]*|@react-native[^/]*|immer|react-redux|@reduxjs/toolkit|reselect|redux|redux-thunk|recyclerlistview|@sentry)/)',
  ],
  setupFilesAfterEnv: ['<rootDir>/tests/setUp.ts'],
  // For hangs alone: on a busy machine a whole screen may take minutes to compile.
  testTimeout: 10 * 60_000,
  cacheDirectory: '<rootDir>/.cache/jest',
};
