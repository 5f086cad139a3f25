/** In a browser all animation code runs where it was made: no other thread needs a copy of its text. */
const withoutTextCopies = {
  test: ['./src', /node_modules\/react-native-(gesture-handler|reanimated|worklets)\//],
  presets: [['babel-preset-expo', { worklets: false, reanimated: false }]],
  plugins: [['react-native-worklets/plugin', { omitNativeOnlyData: true }]],
};

module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  overrides: api.caller((caller) => caller?.platform) === 'web' ? [withoutTextCopies] : [],
});
