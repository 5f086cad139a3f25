const { defineConfig, globalIgnores } = require('eslint/config');

// Native libraries are reached through src/platform only; these few draw, and may be used anywhere.
const nativeLibraries =
  '^(expo-(?!linear-gradient$|blur$)|@preeternal/|@react-native-community/|react-native-(?!gesture-handler|reanimated|safe-area-context|screens|svg))';
const nativeMembers = ['Alert', 'AppState', 'BackHandler', 'Linking', 'NativeModules', 'Share'];

// The folders of data/. Each may import those before it, and the single files beside them. When two need
// each other, hand in a function, or give what both need a file in the earlier one.
const dataFolders =
  'build http signals storage locale session attribution telemetry games likes experiments ' +
  'signIn landing updates legal ads gems rewards push history account';

/** What a room may not import: the rooms above it, and (outside platform) anything native. */
function room(files, forbiddenRooms, morePatterns = []) {
  return {
    files,
    rules: {
      '@typescript-eslint/no-require-imports': 'off',
      'no-restricted-imports': [
        'error',
        {
          paths: [
            { name: 'react-native', importNames: nativeMembers },
            {
              name: 'react-native-reanimated',
              importNames: ['useReducedMotion'],
              message: 'It tells what was set when the app started: use useIsStill.',
            },
          ],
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
            ...morePatterns,
          ],
        },
      ],
    },
  };
}

const aboveData = ['app', 'screens', 'agent', 'ui'];

const dataRooms = dataFolders.split(' ').map((folder, index, folders) => ({
  ...room([`src/data/${folder}/**/*.{ts,tsx}`], aboveData, [
    {
      regex: `^@/data/(?!(${folders.slice(0, index + 1).join('|')})/)[^/]+/`,
      message: 'See `dataFolders` in eslint.config.js for the order of these folders.',
    },
  ]),
  // Tests and what they launch may bring anything together.
  ignores: ['**/*.test.{ts,tsx}', '**/fake*'],
}));

module.exports = defineConfig([
  globalIgnores(['android', 'ios', 'dist-*', '.expo', 'expo-env.d.ts']),
  require('eslint-config-expo/flat'),
  require('eslint-config-prettier/flat'),
  room(['src/app/**/*.{ts,tsx}'], ['agent']),
  room(['src/screens/**/*.{ts,tsx}'], ['app', 'agent', 'brands', 'ui/theme/shell']),
  {
    // Drawings have the colours of their subject, in a folder art/.
    files: ['src/screens/**/*.{ts,tsx}'],
    ignores: ['src/screens/**/art/**', '**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-syntax': [
        'error',
        ...['Literal[value=', 'TemplateElement[value.raw='].map((text) => ({
          selector: `${text}/#[0-9a-f]{6}\\b|rgba?\\(/i]`,
          message: 'Colours stand in src/ui/theme.',
        })),
      ],
    },
  },
  room(['src/agent/**/*.{ts,tsx}'], ['app', 'screens', 'ui', 'brands']),
  room(['src/ui/**/*.{ts,tsx}'], ['app', 'screens', 'agent', 'brands']),
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/platform/**', '**/*.test.{ts,tsx}', '**/fake*'],
    rules: {
      'no-restricted-globals': ['error', { name: 'fetch', message: 'Use fetchWithoutCookies.' }],
    },
  },
  room(
    ['src/messages/**/*.{ts,tsx}'],
    ['app', 'screens', 'agent', 'ui', 'brands', 'data', 'platform'],
  ),
  room(['src/data/**/*.{ts,tsx}'], aboveData),
  ...dataRooms,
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
