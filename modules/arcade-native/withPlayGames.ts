import { AndroidConfig, withAndroidManifest, withStringsXml } from 'expo/config-plugins';
import type { ConfigPlugin } from 'expo/config-plugins';

const STRING = 'game_services_project_id';

/** Names the Play Games project in the manifest; a build without one leaves its sign-in out. */
const withPlayGames: ConfigPlugin<{ appId?: string }> = (config, { appId }) => {
  if (!appId) return config;
  // As a string resource: a plain value would reach the app as a number.
  const named = withStringsXml(config, (mod) => {
    const item = { $: { name: STRING, translatable: 'false' }, _: appId };
    mod.modResults = AndroidConfig.Strings.setStringItem([item], mod.modResults);
    return mod;
  });
  return withAndroidManifest(named, (mod) => {
    AndroidConfig.Manifest.addMetaDataItemToMainApplication(
      AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults),
      'com.google.android.gms.games.APP_ID',
      `@string/${STRING}`,
    );
    return mod;
  });
};

export default withPlayGames;
