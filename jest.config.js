const code = '\\.[jt]sx?$';
const preset = require('jest-expo/android/jest-preset');
const [babelJest, babelOptions] = preset.transform[code];

module.exports = {
  preset: 'jest-expo/android',
  // A busy machine is no fault.
  testTimeout: 30_000,
  // A worker that has held many screens needs more than half a second to end.
  workerGracefulExitTimeout: 10_000,
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}', '<rootDir>/dev/**/*.test.ts'],
  testPathIgnorePatterns: ['/node_modules/', '/dist-'],
  // Jest loads what the app loads on first use, import('…'), as an ordinary module.
  transform: {
    [code]: [babelJest, { ...babelOptions, plugins: ['@babel/plugin-transform-dynamic-import'] }],
  },
  // These packages, too, come in a form that Jest can't load.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((pattern) =>
    pattern.replace('(?!(', '(?!(marked|github-slugger|'),
  ),
  // Animations and gestures run on the logic thread, as in a browser.
  resolver: 'react-native-reanimated/jest/resolver',
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  // Tests never touch a native library: each facility has an in-memory twin.
  moduleNameMapper: {
    '^\\./installUIRuntimeBindings$':
      'react-native-gesture-handler/src/handlers/gestures/installUIRuntimeBindings.web.ts',
    '^react-native-safe-area-context$': '<rootDir>/src/platform/fakes/safeArea.ts',
    '^@/platform/(?:fakes/)?(.*)$': '<rootDir>/src/platform/fakes/$1',
    '^@/(.*)$': '<rootDir>/src/$1',
  },
};
