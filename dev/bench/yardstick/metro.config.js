const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

// It has no packages of its own: those of the arcade serve.
const config = getDefaultConfig(__dirname);
config.watchFolders = [path.resolve(__dirname, '../../..')];

module.exports = config;
