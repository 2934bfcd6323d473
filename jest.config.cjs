// Unit tests are beside the code that they test. `tests/` contains the journeys, which run in a real browser.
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
  // Only stops tests that hang. `npm test` allows more, because compiling a whole screen beside the other checks
  // can take minutes.
  testTimeout: Number(process.env.ORVIA_WAIT_MINUTES ?? 2) * 60_000,
  // More workers would take longer beside the journeys: each has to warm up its compiler.
  maxWorkers: '50%',
  cacheDirectory: '<rootDir>/.cache/jest',
};
