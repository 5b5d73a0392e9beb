import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import type { Store } from '../store';

type Claims = Record<string, unknown>;

const encode = (claims: Claims) => Buffer.from(JSON.stringify(claims)).toString('base64url');

/** Signed tokens in the form that the official client reads. The key stays with the data. */
export class Tokens {
  constructor(private readonly store: Store) {}

  sign(kind: 'id' | 'refresh' | 'custom', claims: Claims): string {
    const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode({ ...claims, kind })}`;
    return `${content}.${this.signature(content)}`;
  }

  /** The claims of a genuine token of this kind that has not expired. */
  verify(kind: 'id' | 'refresh' | 'custom', token: string): Claims | undefined {
    const [head, content, signature = ''] = token.split('.');
    const expected = Buffer.from(this.signature(`${head}.${content}`));
    const given = Buffer.from(signature);
    if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
    const claims: Claims = JSON.parse(Buffer.from(content, 'base64url').toString());
    const isExpired = typeof claims.exp === 'number' && claims.exp * 1000 < Date.now();
    return claims.kind === kind && !isExpired ? claims : undefined;
  }

  private signature(content: string): string {
    if (this.store.get('tokenKey') === null) this.store.set(['tokenKey'], randomBytes(32).toString('hex'));
    return createHmac('sha256', String(this.store.get('tokenKey')))
      .update(content)
      .digest('base64url');
  }
}
