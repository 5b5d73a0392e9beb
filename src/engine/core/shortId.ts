const alphabet = '123456789abcdefghijkmnopqrstuvwxyzABCDEFGHJKLMNPQRSTUVWXYZ';

/** Random words are fetched for many ids at once: a long list needs thousands, and each fetch leaves the script. */
const pool = new Uint32Array(1024);
let used = pool.length;

/** A random version-4 UUID in base 58: at most 22 letters and digits. */
export function makeShortId(): string {
  if (used === pool.length) {
    crypto.getRandomValues(pool);
    used = 0;
  }
  let first = used;
  used += 4;
  pool[first + 1] = (pool[first + 1] & 0xffff0fff) | 0x4000;
  pool[first + 2] = (pool[first + 2] & 0x3fffffff) | 0x80000000;

  let id = '';
  while (first < used) {
    // One long division for three digits. Big integers would do it in a line, and take most of the
    // time that a list takes.
    let remainder = 0;
    for (let index = first; index < used; index++) {
      const value = remainder * 2 ** 32 + pool[index];
      pool[index] = Math.floor(value / 58 ** 3);
      remainder = value % 58 ** 3;
    }
    id =
      alphabet[Math.floor(remainder / 58 ** 2)] +
      alphabet[Math.floor(remainder / 58) % 58] +
      alphabet[remainder % 58] +
      id;
    while (first < used && pool[first] === 0) first++;
  }
  return id.replace(/^1+/, '');
}
