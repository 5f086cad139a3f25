/*
 * Computes SHA-256 without waiting. The text becomes UTF-8 bytes, which are padded to whole
 * 64-byte blocks; each block is spread into 64 words and mixed into eight running words, which are
 * finally written as hex. Blocks have to be taken in order, because each starts from the result of
 * the one before.
 */
import { utf8Bytes } from './utf8';

/** SHA-256 at once: the system's own digest answers only later, and a pixel does not wait. */

const ROUND_KEYS = [
  0x428a2f98, 0x71374491, 0xb5c0fbcf, 0xe9b5dba5, 0x3956c25b, 0x59f111f1, 0x923f82a4, 0xab1c5ed5,
  0xd807aa98, 0x12835b01, 0x243185be, 0x550c7dc3, 0x72be5d74, 0x80deb1fe, 0x9bdc06a7, 0xc19bf174,
  0xe49b69c1, 0xefbe4786, 0x0fc19dc6, 0x240ca1cc, 0x2de92c6f, 0x4a7484aa, 0x5cb0a9dc, 0x76f988da,
  0x983e5152, 0xa831c66d, 0xb00327c8, 0xbf597fc7, 0xc6e00bf3, 0xd5a79147, 0x06ca6351, 0x14292967,
  0x27b70a85, 0x2e1b2138, 0x4d2c6dfc, 0x53380d13, 0x650a7354, 0x766a0abb, 0x81c2c92e, 0x92722c85,
  0xa2bfe8a1, 0xa81a664b, 0xc24b8b70, 0xc76c51a3, 0xd192e819, 0xd6990624, 0xf40e3585, 0x106aa070,
  0x19a4c116, 0x1e376c08, 0x2748774c, 0x34b0bcb5, 0x391c0cb3, 0x4ed8aa4a, 0x5b9cca4f, 0x682e6ff3,
  0x748f82ee, 0x78a5636f, 0x84c87814, 0x8cc70208, 0x90befffa, 0xa4506ceb, 0xbef9a3f7, 0xc67178f2,
];
const START = [
  0x6a09e667, 0xbb67ae85, 0x3c6ef372, 0xa54ff53a, 0x510e527f, 0x9b05688c, 0x1f83d9ab, 0x5be0cd19,
] as const;
const BLOCK_BYTES = 64;

const rotate = (word: number, by: number): number => (word >>> by) | (word << (32 - by));

/** The message, a one bit, zeros up to the end of a block, and the length in bits. */
function paddedBlocks(message: readonly number[]): DataView {
  // The 9 is the marker byte plus eight length bytes: 55 bytes still fit one block of 64, while 56
  // need 128.
  const length = Math.ceil((message.length + 9) / BLOCK_BYTES) * BLOCK_BYTES;
  const padded = new Uint8Array(length);
  padded.set(message);
  padded[message.length] = 0x80;
  const view = new DataView(padded.buffer);
  // The upper half of the bit count: bytes times 8, divided by 2 to the power of 32. The shift
  // below keeps only the lower 32 bits. DataView writes big-endian by default, as the hash
  // requires.
  view.setUint32(length - 8, Math.floor(message.length / 2 ** 29));
  view.setUint32(length - 4, message.length << 3);
  return view;
}

function scheduleOf(blocks: DataView, offset: number): Int32Array {
  // Storing into an Int32Array wraps each sum to 32 bits, so the additions below need no masking.
  const words = new Int32Array(ROUND_KEYS.length);
  const at = (index: number): number => words[index] ?? 0;
  for (let index = 0; index < words.length; index += 1) {
    if (index < 16) {
      words[index] = blocks.getInt32(offset + index * 4);
      continue;
    }
    const early = at(index - 15);
    const late = at(index - 2);
    const mixedEarly = rotate(early, 7) ^ rotate(early, 18) ^ (early >>> 3);
    const mixedLate = rotate(late, 17) ^ rotate(late, 19) ^ (late >>> 10);
    words[index] = at(index - 16) + mixedEarly + at(index - 7) + mixedLate;
  }
  return words;
}

export function sha256Hex(text: string): string {
  const blocks = paddedBlocks(utf8Bytes(text));
  // Start values above the signed range turn negative here but keep their bits.
  const hash = Int32Array.from(START);
  for (let offset = 0; offset < blocks.byteLength; offset += BLOCK_BYTES) {
    let [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0, g = 0, h = 0] = hash;
    scheduleOf(blocks, offset).forEach((word, round) => {
      const mixedE = rotate(e, 6) ^ rotate(e, 11) ^ rotate(e, 25);
      const choice = (e & f) ^ (~e & g);
      // Brings the sum back to 32 bits; without it the numbers would grow from round to round.
      const step = (h + mixedE + choice + (ROUND_KEYS[round] ?? 0) + word) | 0;
      const mixedA = rotate(a, 2) ^ rotate(a, 13) ^ rotate(a, 22);
      const majority = (a & b) ^ (a & c) ^ (b & c);
      // The right side is worked out in full before anything is assigned, so each word receives
      // its neighbour's old value.
      [h, g, f, e, d, c, b, a] = [g, f, e, (d + step) | 0, c, b, a, (step + mixedA + majority) | 0];
    });
    [a, b, c, d, e, f, g, h].forEach((word, index) => {
      // Added only after all rounds of the block, since the rounds work on copies.
      hash[index] = (hash[index] ?? 0) + word;
    });
  }
  // The unsigned shift prevents a minus sign, and the padding keeps leading zeros, so there are
  // always 64 digits.
  return Array.from(hash, (word) => (word >>> 0).toString(16).padStart(8, '0')).join('');
}

/** The first 16 digits, for the trimmed text; an empty text has none. */
export function sha256Hex16(text = ''): string {
  // Surrounding spaces don't change the hash. Text that is empty after trimming comes back as it
  // is, not as the digest of nothing.
  const trimmed = text.trim();
  return trimmed && sha256Hex(trimmed).slice(0, 16);
}
