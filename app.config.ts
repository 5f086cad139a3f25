import path from 'node:path';

import type { ExpoConfig } from 'expo/config';

import { readSettings } from './dev/release/settings.ts';
import { checkSnapshot } from './dev/release/snapshot.ts';
import { APP_VERSION } from './src/data/build/appVersion.ts';
import { APP_ID, BRAND_ID, PRODUCT_NAME, URL_SCHEME } from './src/data/build/brand.gen.ts';
import {
  knownGatewayOrigin,
  resolveGatewayOrigin,
  resolveUpdatesUrl,
} from './src/data/build/env.ts';

// Sample ids of the ad network: they show test ads until a release sets its own.
const sampleAndroidAdsApp = 'ca-app-pub-3940256099942544~3347511713';
const sampleIosAdsApp = 'ca-app-pub-3940256099942544~1458002511';

/** The brand's icon, the dark on which it stands, and the colour of its notifications. */
const { art, night, tint } =
  BRAND_ID === 'qeb'
    ? { art: './assets/pet-care', night: '#241A2F', tint: '#C2347F' }
    : { art: './assets/brand', night: '#0A0D0C', tint: '#0B8F5A' };

// Only what is built needs every setting: `expo install` and the like read this file too.
const isRelease = process.env.NODE_ENV === 'production' || process.argv.includes('prebuild');
const settings = readSettings(process.env, isRelease);
if (isRelease && settings.GAMES_SNAPSHOT) checkSnapshot(settings.GAMES_SNAPSHOT);

// As the app itself finds them: the build's record may name them too.
const gatewayOrigin = isRelease ? resolveGatewayOrigin() : knownGatewayOrigin();
const googleServicesFile = settings.GOOGLE_SERVICES_FILE;

/** Whoever answers at this address replaces the app's code, so what it sends must be signed. */
function updatesFrom(url: string, certificate?: string): ExpoConfig['updates'] {
  if (url && certificate) {
    return {
      url,
      codeSigningCertificate: path.relative('', certificate),
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    };
  }
  if (url && isRelease) console.warn('Updates stay off: UPDATES_CERTIFICATE is missing.');
  return { enabled: false };
}

const config: ExpoConfig = {
  name: PRODUCT_NAME,
  slug: BRAND_ID,
  version: APP_VERSION,
  scheme: [BRAND_ID, URL_SCHEME, 'dovex'],
  orientation: 'portrait',
  icon: `${art}/icon.png`,
  userInterfaceStyle: 'automatic',
  backgroundColor: night,
  runtimeVersion: { policy: 'appVersion' },
  updates: updatesFrom(resolveUpdatesUrl(), settings.UPDATES_CERTIFICATE),
  extra: { brandKey: BRAND_ID },
  ios: { bundleIdentifier: APP_ID },
  android: {
    package: APP_ID,
    versionCode: Number(settings.ANDROID_VERSION_CODE ?? 1),
    // Session tokens may fall back to plain app storage; they must not travel in a backup.
    allowBackup: false,
    adaptiveIcon: {
      foregroundImage: `${art}/adaptive-icon.png`,
      backgroundColor: night,
    },
    ...(googleServicesFile && { googleServicesFile }),
    ...(gatewayOrigin && {
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: ['/arcade', '/artifacts'].map((pathPrefix) => ({
            scheme: 'https',
            host: new URL(gatewayOrigin).hostname,
            pathPrefix,
          })),
        },
      ],
    }),
    blockedPermissions: [
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: `${art}/favicon.png` },
  // In the browser, what two rare screens share stays out of the start's scripts.
  experiments: { chunking: { mode: 'granular' } },
  plugins: [
    'expo-apple-authentication',
    'expo-iap',
    'expo-localization',
    'expo-navigation-bar',
    ['expo-notifications', { icon: `${art}/notification.png`, color: tint }],
    'expo-secure-store',
    ['expo-splash-screen', { image: `${art}/splash.png`, imageWidth: 160, backgroundColor: night }],
    'expo-status-bar',
    'expo-system-ui',
    'expo-web-browser',
    [
      'react-native-google-mobile-ads',
      {
        androidAppId: settings.ADMOB_ANDROID_APP_ID ?? sampleAndroidAdsApp,
        iosAppId: process.env.ADMOB_IOS_APP_ID || sampleIosAdsApp,
      },
    ],
    ['@config-plugins/react-native-adjust', { metaInstallReferrer: true, targetAndroid12: true }],
    [
      './modules/arcade-native/withPlayGames',
      // Without the gateway's client id, players would be asked to sign in for nothing.
      { appId: settings.EXPO_PUBLIC_PGS_SERVER_CLIENT_ID && settings.PLAY_GAMES_APP_ID },
    ],
    './modules/arcade-native/withFreshLinks',
    './dev/release/withUploadKey',
  ],
};

export default config;
