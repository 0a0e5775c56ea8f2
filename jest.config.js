const { transformIgnorePatterns } = require('jest-expo/android/jest-preset');

// The workers inherit it. On a machine in UTC the day here and in Greenwich would be one, and no test would see them mixed.
process.env.TZ = 'America/Chicago';

/** Unit and component tests, on the phone's side of every platform twin. */
module.exports = {
  preset: 'jest-expo/android',
  roots: ['<rootDir>/src', '<rootDir>/server', '<rootDir>/scripts'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  // The locale data comes as ES modules only.
  transformIgnorePatterns: transformIgnorePatterns.map((pattern) => pattern.replace('(?!(', '(?!(@formatjs|')),
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // The icon package ships ES modules first; its CommonJS build needs no transform.
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
    '^lucide-react-native$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/lucide-react-native.js',
  },
  // A busy machine is slow, not broken.
  testTimeout: 30_000,
  setupFiles: ['react-native-gesture-handler/jestSetup'],
  setupFilesAfterEnv: ['<rootDir>/jest.setup.ts'],
};
