/*
 * Tests the generated ids, the SHA-256 digest against Node's own, and the identity key derived
 * from a sign-in identity.
 */
import { createHash } from 'node:crypto';

import { newEventId, newOpaqueId } from './eventIds';
import { deriveIdentityFields } from './identityKey';
import { sha256Hex, sha256Hex16 } from '@/data/sha256';

// The time is written in base 32 with ten symbols: 31.9 is floored to 31, which is `Z`, and 32
// carries into the next place. Negative times count as 0, and 32 ** 10 + 1 wraps round to 1.
test.each([
  [0, '0000000000'],
  [31.9, '000000000Z'],
  [32, '0000000010'],
  [-5, '0000000000'],
  [32 ** 10 + 1, '0000000001'],
])('an event id of time %p begins with %s', (atMs, time) => {
  const id = newEventId(atMs);
  expect(id).toMatch(/^[0-9A-HJKMNP-TV-Z]{26}$/);
  expect(id.slice(0, 10)).toBe(time);
  expect(newEventId(atMs)).not.toBe(id);
});

test('an opaque id has the wanted length', () => {
  expect(newOpaqueId()).toHaveLength(22);
  expect(newOpaqueId(-1)).toBe('');
});

test('the digest is the standard one, at every block boundary', () => {
  expect(sha256Hex('abc')).toBe('ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad');
  // Padding needs nine bytes, so 55 bytes still fit one 64-byte block and 56 spill into a second.
  for (const text of ['', ...[55, 56, 63, 64, 65, 1000].map((n) => 'a'.repeat(n)), 'é€😀']) {
    expect(sha256Hex(text)).toBe(createHash('sha256').update(text, 'utf8').digest('hex'));
  }
  // Node would replace a lone surrogate when encoding, so its three bytes are spelled out.
  const loneHalf = Buffer.from([0xed, 0xa0, 0x80]);
  expect(sha256Hex('\ud800')).toBe(createHash('sha256').update(loneHalf).digest('hex'));
});

test('only sign-in identities give an identity key, whatever blanks surround them', () => {
  for (const other of [undefined, ' ', 'guest:1', 'pgs:1', 'Phone:1']) {
    expect(deriveIdentityFields(other)).toEqual({});
  }
  const fields = deriveIdentityFields('phone:123');
  expect(fields).toEqual({ identityKey: sha256Hex16('phone:123'), loginMethod: 'phone' });
  expect(deriveIdentityFields(' phone:123\n')).toEqual(fields);
  // The prefix is part of what is hashed.
  expect(deriveIdentityFields('email:123').identityKey).not.toBe(fields.identityKey);
});
