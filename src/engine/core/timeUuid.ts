/** 100-nanosecond steps between the start of the Gregorian calendar and 1970. */
const gregorianOffset = 122_192_928_000_000_000n;

let lastTime = 0n;

/** A version-1 UUID: made of the time, and different at every call. */
export function makeTimeUuid(): string {
  const now = BigInt(Date.now()) * 10_000n + gregorianOffset;
  lastTime = now > lastTime ? now : lastTime + 1n;
  const time = lastTime.toString(16).padStart(15, '0');
  const random = crypto.getRandomValues(new Uint8Array(8));
  random[0] = (random[0] & 0x3f) | 0x80;
  // A node that is no network card's address carries this bit.
  random[2] |= 0x01;
  const rest = Array.from(random, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return `${time.slice(7)}-${time.slice(3, 7)}-1${time.slice(0, 3)}-${rest.slice(0, 4)}-${rest.slice(4)}`;
}
