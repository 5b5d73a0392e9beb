const alphabet = '123456789abcdefghijkmnopqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ';

/** Random bytes are fetched for many ids at once: a long list needs thousands, and each fetch leaves the script. */
const pool = new Uint8Array(4096);
let used = pool.length;

function takeRandomBytes(count: number): Uint8Array {
  if (used + count > pool.length) {
    crypto.getRandomValues(pool);
    used = 0;
  }
  used += count;
  return pool.slice(used - count, used);
}

/** A random version-4 UUID in base 58: at most 22 letters and digits. */
export function makeShortId(): string {
  const bytes = takeRandomBytes(16);
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  const view = new DataView(bytes.buffer);
  const words = [0, 4, 8, 12].map((start) => view.getUint32(start));
  let id = '';
  while (words.some(Boolean)) {
    // One long division for three digits. Big integers would do it in a line, and take most of the
    // time that a list takes.
    let remainder = 0;
    words.forEach((word, index) => {
      const value = remainder * 2 ** 32 + word;
      words[index] = Math.floor(value / 58 ** 3);
      remainder = value % 58 ** 3;
    });
    id =
      alphabet[Math.floor(remainder / 58 ** 2)] +
      alphabet[Math.floor(remainder / 58) % 58] +
      alphabet[remainder % 58] +
      id;
  }
  return id.replace(/^1+/, '');
}
