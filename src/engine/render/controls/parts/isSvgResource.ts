/** Whether there is a vector image at the address. An address that gives no answer has none. */
export async function isSvgResource(address: string): Promise<boolean> {
  if (/\.svg($|\?)/i.test(address)) return true;
  try {
    const response = await fetch(address, { method: 'HEAD' });
    return Boolean(response.headers.get('content-type')?.includes('image/svg'));
  } catch {
    return false;
  }
}
