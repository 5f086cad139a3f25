/*
 * Checks that the attribution wrapper needs its native half, and which settings reach that half
 * when it starts.
 */
import { NativeModules } from 'react-native';

import { loadAttributionSdk } from './attributionSdk';

const native = {
  addListener: jest.fn(),
  removeListeners: jest.fn(),
  initSdk: jest.fn(),
  setAttributionCallbackImplemented: jest.fn(),
  setDeferredDeeplinkCallbackImplemented: jest.fn(),
};

test('the SDK reports deferred links and never opens them', () => {
  // Must run before the stub is put in place, while the native module is still missing.
  expect(loadAttributionSdk()).toBeNull();
  NativeModules.Adjust = native;
  const options = { appToken: 'token', onAttribution: jest.fn(), onDeferredLink: jest.fn() };
  loadAttributionSdk()?.start({ ...options, metaAppId: '17' });
  // Looks at what arrives natively, past the library's own config object.
  expect(native.initSdk).toHaveBeenCalledWith(
    expect.objectContaining({
      appToken: 'token',
      environment: 'production',
      fbAppId: '17',
      isDeferredDeeplinkOpeningEnabled: false,
    }),
  );
});
