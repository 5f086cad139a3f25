const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when a file that mentions it loads.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const { transform } = await getTransformOptions(...request);
  return { transform: { ...transform, inlineRequires: true } };
};

// The app's configuration is written into a module whose cached form doesn't tell one brand from another.
config.cacheVersion += process.env.EXPO_PUBLIC_BRAND_ID ?? '';

module.exports = config;
