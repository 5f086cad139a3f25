/*
 * Gathers the device and build fields that go along with a pixel. Nearly every changing value
 * passes through read, which turns a failure or a value that is no string into undefined, so the
 * field is left out of the address. The helpers at the end turn other kinds of values into text
 * before read sees them. Account fields are not filled in here.
 */
import { LEDGER_PROJECT } from '@/data/build/brand.gen';
import { installedAppVersion } from '@/data/build/installedAppVersion';
import {
  currentRuntimeVersion,
  currentUpdateId,
  installedBuildNumber,
} from '@/data/build/buildIdentity';
import { BUILD_VALUES, GENERATED_ENV } from '@/data/build/buildRecord';
import { resolveRegion } from '@/data/build/env';
import { readPlatformIdentity } from '@/data/session/sessionKind';
import { deviceUuid } from '@/data/storage/deviceId';
import { appInfo } from '@/platform/appInfo';
import { deviceInfo } from '@/platform/deviceInfo';

import type { PixelEnvelope } from './pixelQuery';

/** What device and build say of themselves. A source that fails costs its own field only. */
export function readDeviceEnvelope(): PixelEnvelope {
  return {
    project: LEDGER_PROJECT,
    server_id: 0,
    os: 'android',
    surface: 'mobile_app',
    emitter: 'rn',
    channel: settingOf('installChannel') || 'dev_build',
    release_channel: settingOf('releaseChannel') || 'dev',
    region: read(resolveRegion),
    osName: 'Android',
    osVer: read(systemVersion),
    client_version: read(installedAppVersion),
    uuid: read(deviceUuid),
    deviceModel: firstText(deviceInfo.platformModel, deviceInfo.modelName),
    language: read(() => new Intl.NumberFormat().resolvedOptions().locale),
    buildNumber: read(appInfo.buildNumber),
    deviceBrand: firstText(deviceInfo.platformBrand, deviceInfo.brand),
    isTablet: read(tabletMark),
    nativeBuild: read(installedBuildNumber),
    otaUpdateId: read(currentUpdateId),
    otaRuntimeVersion: read(currentRuntimeVersion),
    automation: read(automationMark),
    gamecenter_id: read(readPlatformIdentity),
  };
}

// The record counts as soon as it holds anything, even only spaces.
const settingOf = (name: 'installChannel' | 'releaseChannel'): string =>
  (GENERATED_ENV[name] || BUILD_VALUES[name]).trim();

/**
 * The source is called as a bare function, so a method handed over by name must not depend on
 * "this". Numbers and booleans are dropped too: a source has to return text to be heard.
 */
function read(source: () => unknown): string | undefined {
  try {
    const value = source();
    return typeof value === 'string' ? value : undefined;
  } catch {
    return undefined;
  }
}

/**
 * All sources are asked before the first usable text is picked. One that gives only spaces is
 * trimmed to nothing and passed over.
 */
const firstText = (...sources: (() => unknown)[]): string | undefined =>
  sources.map((source) => read(source)?.trim()).find(Boolean);

/**
 * A number such as 34 becomes '34', since read would drop it; other kinds pass unchanged.
 */
function systemVersion(): unknown {
  const version = deviceInfo.systemVersion();
  return typeof version === 'number' ? String(version) : version;
}

/**
 * The idiom decides when there is one: 'pad' gives 'true', another gives 'false', and the form
 * factor is not asked. With neither known the field stays unset instead of claiming 'false'.
 */
function tabletMark(): string | null {
  const idiom = deviceInfo.interfaceIdiom();
  if (idiom) return String(idiom === 'pad');
  const formFactor = deviceInfo.formFactor();
  return formFactor && String(formFactor === 'tablet');
}

/**
 * Only a real true counts as webdriver. A missing user agent becomes the text 'undefined' or
 * 'null', which doesn't match, and null leaves the field out.
 */
function automationMark(): string | null {
  if (deviceInfo.webdriver() === true) return 'webdriver';
  return /HeadlessChrome|PhantomJS/i.test(String(deviceInfo.userAgent())) ? 'headless_ua' : null;
}
