import type { AttributionSdk } from '../attributionSdk';

type StartOptions = Parameters<AttributionSdk['start']>[0];

/** Absent until a test puts one in. */
export const fakeAttribution: { sdk: AttributionSdk | null } = { sdk: null };

export const loadAttributionSdk = (): AttributionSdk | null => fakeAttribution.sdk;

/** An SDK that says nothing until the test does, through the callbacks it was started with. */
export function makeFakeAttributionSdk() {
  const starts: StartOptions[] = [];
  const sdk = {
    start: jest.fn((options: StartOptions) => void starts.push(options)),
    queryAttribution: jest.fn(),
    queryDeviceId: jest.fn(),
    queryGoogleAdId: jest.fn(),
    trackEvent: jest.fn(),
    trackAdRevenue: jest.fn(),
  } satisfies AttributionSdk;
  return {
    sdk,
    report: (attribution: unknown) => starts[0]?.onAttribution(attribution),
    reportLink: (link: unknown) => starts[0]?.onDeferredLink(link),
  };
}
