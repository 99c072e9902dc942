/**
 * Returns a UUID that is computed from a text, so that all clients get the same one (version 5:
 * SHA-1, without a namespace). This function is synchronous, because selectors can't wait.
 */
export function textToUuid(text: string): string {
  const hash = sha1(new TextEncoder().encode(text));
  const bytes = Array.from({ length: 16 }, (_, place) => {
    const byte = ((hash[place >> 2] ?? 0) >>> (24 - 8 * (place & 3))) & 0xff;
    if (place === 6) return (byte & 0x0f) | 0x50;
    return place === 8 ? (byte & 0x3f) | 0x80 : byte;
  });
  const hex = bytes.map((byte) => byte.toString(16).padStart(2, "0")).join("");
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, "$1-$2-$3-$4-");
}

const rotateBitsLeft = (word: number, bits: number) => (word << bits) | (word >>> (32 - bits));

/** Returns the SHA-1 hash as five 32-bit words. */
function sha1(message: Uint8Array): readonly number[] {
  const blocks = new DataView(new ArrayBuffer(((message.length + 8) >> 6) * 64 + 64));
  message.forEach((byte, place) => blocks.setUint8(place, byte));
  blocks.setUint8(message.length, 0x80);
  blocks.setUint32(blocks.byteLength - 4, message.length * 8);

  let hash = [0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476, 0xc3d2e1f0];
  for (let block = 0; block < blocks.byteLength; block += 64) {
    const words = Array.from({ length: 16 }, (_, n) => blocks.getInt32(block + 4 * n));
    const word = (n: number) => words[n] ?? 0;
    for (let n = 16; n < 80; n++) {
      words.push(rotateBitsLeft(word(n - 3) ^ word(n - 8) ^ word(n - 14) ^ word(n - 16), 1));
    }
    let [a = 0, b = 0, c = 0, d = 0, e = 0] = hash;
    for (let n = 0; n < 80; n++) {
      const [mix, constant] =
        n < 20
          ? [(b & c) | (~b & d), 0x5a827999]
          : n < 40
            ? [b ^ c ^ d, 0x6ed9eba1]
            : n < 60
              ? [(b & c) | (b & d) | (c & d), 0x8f1bbcdc]
              : [b ^ c ^ d, 0xca62c1d6];
      const next = (rotateBitsLeft(a, 5) + mix + e + constant + word(n)) | 0;
      [a, b, c, d, e] = [next, a, rotateBitsLeft(b, 30), c, d];
    }
    const round = [a, b, c, d, e];
    hash = hash.map((part, n) => (part + (round[n] ?? 0)) | 0);
  }
  return hash;
}
