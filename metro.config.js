const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// A module runs when it is first used, not when a file that mentions it loads.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const { transform } = await getTransformOptions(...request);
  return { transform: { ...transform, inlineRequires: true } };
};

module.exports = config;
