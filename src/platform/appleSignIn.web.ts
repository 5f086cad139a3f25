import type { AppleSignIn } from './appleSignIn';
import { nextOutcome } from './localWorld';

/**
 * Absent, as on an Android phone, until the local world wants to see it. Its token tells the gateway who
 * signs in and which nonce Apple was given.
 */
export const appleSignIn: AppleSignIn = {
  isAvailable: async () => (await nextOutcome('apple')) !== 'absent',
  async signIn(nonce) {
    const outcome = await nextOutcome('apple');
    if (outcome === 'cancelled') {
      throw Object.assign(new Error('The user said no.'), { code: 'ERR_REQUEST_CANCELED' });
    }
    if (outcome !== 'approved') throw new Error('Apple has failed.');
    return {
      user: 'dev-player',
      identityToken: JSON.stringify({ sub: 'dev-player', nonce }),
      email: 'player@example.com',
      fullName: { givenName: 'Pat', familyName: 'Player' },
    };
  },
};
