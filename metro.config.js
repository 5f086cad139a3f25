const path = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// What these mention runs together with them, so that all of a game's page can be had before the first tap.
const RUN_AS_ONE = [
  'screens/arcade/RunningGame.tsx',
  'screens/arcade/game/GamePage.tsx',
  'screens/arcade/game/playState.ts',
  'screens/arcade/game/hostInjection.ts',
  'screens/arcade/game/messageRouter.ts',
  'screens/arcade/game/controls/GameControls.tsx',
  'screens/arcade/game/page/GameStage.tsx',
  'screens/arcade/game/page/GameWebView.tsx',
  'screens/arcade/game/page/KeptPages.tsx',
  'screens/arcade/game/purchases/GameSpends.tsx',
  'screens/arcade/game/rewards/gameAds.ts',
  'ui/covers/CoverFlight.tsx',
].map((file) => path.join(__dirname, 'src', file));

// Any other module runs when it is first used, not when a file that mentions it loads.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...request) => {
  const { transform } = await getTransformOptions(...request);
  return {
    transform: {
      ...transform,
      inlineRequires: { blockList: Object.fromEntries(RUN_AS_ONE.map((file) => [file, true])) },
    },
  };
};

// Which games ship with the app is told to each build; the sources have none.
const snapshot = process.env.GAMES_SNAPSHOT;
const NO_GAMES = path.join(__dirname, 'src/data/games/showcaseFeed.json');
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  return snapshot && found.filePath === NO_GAMES
    ? { ...found, filePath: path.resolve(__dirname, snapshot) }
    : found;
};

// The app's configuration is written into a module whose cached form doesn't tell one brand from another.
config.cacheVersion += process.env.EXPO_PUBLIC_BRAND_ID ?? '';

module.exports = config;
