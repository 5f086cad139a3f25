const { defineConfig, globalIgnores } = require('eslint/config');

// Native libraries are reached through src/platform only; these few draw, and may be used anywhere.
const nativeLibraries =
  '^(expo-(?!image$|linear-gradient$|blur$)|@preeternal/|@react-native-community/|react-native-(?!gesture-handler|reanimated|safe-area-context|screens|svg))';
const nativeMembers = ['Alert', 'AppState', 'BackHandler', 'Linking', 'NativeModules', 'Share'];

/** What a room may not import: the rooms above it, and (outside platform) anything native. */
function room(files, forbiddenRooms, ignores = []) {
  return {
    files,
    ignores,
    rules: {
      '@typescript-eslint/no-require-imports': 'off',
      'no-restricted-imports': [
        'error',
        {
          paths: [{ name: 'react-native', importNames: nativeMembers }],
          patterns: [
            { regex: nativeLibraries, message: 'Reach native libraries through @/platform.' },
            {
              regex: '^\\.{1,2}/(.*/)?platform/',
              message: 'Import @/platform, which tests replace.',
            },
            { regex: '^\\.\\./\\.\\.', message: 'Import other folders by their @/ path.' },
            ...forbiddenRooms.map((name) => ({
              regex: `^@/${name}(/|$)`,
              message: 'Imports go one way: platform, data, messages and ui, screens, app.',
            })),
          ],
        },
      ],
    },
  };
}

module.exports = defineConfig([
  globalIgnores(['android', 'ios', 'dist-*', '.expo', 'expo-env.d.ts']),
  require('eslint-config-expo/flat'),
  require('eslint-config-prettier/flat'),
  room(['src/app/**/*.{ts,tsx}'], []),
  room(['src/screens/**/*.{ts,tsx}'], ['app', 'brands']),
  room(['src/agent/**/*.{ts,tsx}'], ['app', 'screens', 'ui', 'brands']),
  room(['src/ui/**/*.{ts,tsx}'], ['app', 'screens', 'agent', 'brands']),
  room(
    ['src/messages/**/*.{ts,tsx}'],
    ['app', 'screens', 'agent', 'ui', 'brands', 'data', 'platform'],
  ),
  room(['src/data/**/*.{ts,tsx}'], ['app', 'screens', 'agent', 'ui']),
  room(
    ['src/brands/**/*.{ts,tsx}'],
    ['app', 'screens', 'agent', 'ui', 'data', 'messages', 'platform'],
  ),
  {
    files: ['src/platform/**/*.{ts,tsx}'],
    rules: {
      '@typescript-eslint/no-require-imports': 'off',
      'no-restricted-imports': ['error', { patterns: [{ regex: '^@/|^\\.\\./\\.\\.' }] }],
    },
  },
]);
