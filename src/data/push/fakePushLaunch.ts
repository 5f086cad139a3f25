import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';

const REGISTER = '/dovex/push/register';

/** For tests: a start of the app on a phone that can be notified, with this in its store. */
export function fakePushLaunch({ permission = 'granted', token = '', stored = {} } = {}) {
  const app = fakeAccountLaunch({ token });
  for (const [key, value] of Object.entries<string>(stored)) app.stored.set(key, value);
  app.gateway.answer(REGISTER, { body: { ok: true } });

  const { fakeNotifications, makeFakeNotifications } = jest.requireActual<
    typeof import('@/platform/fakes/notifications')
  >('@/platform/fakes/notifications');
  const phone = makeFakeNotifications(permission);
  fakeNotifications.service = phone.service;

  const track = jest.spyOn(
    jest.requireActual<typeof import('@/data/telemetry/telemetry')>('@/data/telemetry/telemetry'),
    'track',
  );
  const push = {
    ...jest.requireActual<typeof import('./pushWiring')>('./pushWiring'),
    ...jest.requireActual<typeof import('./enablePush')>('./enablePush'),
    ...jest.requireActual<typeof import('./pushState')>('./pushState'),
    ...jest.requireActual<typeof import('./pushCapability')>('./pushCapability'),
    ...jest.requireActual<typeof import('./pushRegistration')>('./pushRegistration'),
  };
  return {
    ...app,
    phone,
    push,
    events: () => track.mock.calls,
    /** What the gateway was told: the method, the session, and the address if one was given. */
    told: () =>
      app.gateway
        .requestsTo(REGISTER)
        .map(({ method, headers, body }) =>
          [method, headers.authorization?.slice(7), (body as { token?: string }).token]
            .filter(Boolean)
            .join(' '),
        ),
  };
}
