/*
 * Keeps the accounts as records in the store and turns them into signed tokens. Sign-up, sign-in
 * and later changes all end in one private write of the whole record, after the checks that may
 * throw, so a refused call stores nothing. Mailed codes are a second way in: a code is stored
 * beside the uid it stands for, and handing it in changes that account. Tokens carry only claims,
 * so the account is read afresh from the store whenever one is handed in.
 */
import { randomBytes, scryptSync } from 'node:crypto';
import type { Auth } from '../database/rules';
import type { Store } from '../store';
import { isBranch, plain } from '../tree';
import { Tokens } from './tokens';

export interface Account {
  uid: string;
  /**
   * In lower case, because `findByEmail` lowers only the address it is given and then compares
   * exactly.
   */
  email: string;
  passwordHash: string;
  salt: string;
  emailVerified: boolean;
  /**
   * Milliseconds since 1970 as a decimal string, unlike the whole seconds in the tokens.
   */
  createdAt: string;
  lastLoginAt: string;
  displayName?: string;
  /** Of an account that came from Google or Facebook. */
  providerId?: string;
}

interface Mail {
  to: string;
  subject: string;
  link: string;
  code: string;
  time: number;
}

/** A failure under the code that the official client knows. */
export class AuthError extends Error {}

/**
 * Gives 64 hex digits from 32 bytes. The salt goes in as its hex text, not decoded. Another length
 * or `N` would make the stored hashes stop matching.
 */
const hash = (password: string, salt: string) => scryptSync(password, salt, 32, { N: 1024 }).toString('hex');
/**
 * 21 bytes fill exactly 28 base64url characters without padding. Replacing `-` and `_` leaves
 * letters and digits, which fit a store key and a link unescaped.
 */
const newId = () => randomBytes(21).toString('base64url').replace(/[-_]/g, '0');
const seconds = () => Math.floor(Date.now() / 1000);
const checkFormat = (email: string) => {
  if (!/^\S+@\S+\.\S+$/.test(email)) throw new AuthError('INVALID_EMAIL');
};

/** The accounts, their passwords and their tokens. */
export class Accounts {
  private readonly tokens: Tokens;

  constructor(private readonly store: Store) {
    this.tokens = new Tokens(store);
  }

  find(uid: string): Account | undefined {
    return (this.store.get('accounts', uid) as unknown as Account) ?? undefined;
  }

  findByEmail(email: string): Account | undefined {
    const accounts = this.store.get('accounts');
    const wanted = email.toLowerCase();
    return isBranch(accounts)
      ? Object.values(accounts as unknown as Record<string, Account>).find((one) => one.email === wanted)
      : undefined;
  }

  /**
   * The address is checked before the password, so a taken address with a short password gives
   * `EMAIL_EXISTS`.
   */
  create(email: string, password: string, uid = newId()): Account {
    const address = this.checkEmail(email);
    const now = String(Date.now());
    const account = { uid, email: address, emailVerified: false, createdAt: now, lastLoginAt: now };
    return this.save({ ...account, ...this.secretOf(password) });
  }

  /** The same answer for an unknown address and a wrong password. */
  signIn(email: string, password: string): Account {
    const account = this.findByEmail(email);
    if (!account || hash(password, account.salt) !== account.passwordHash) {
      throw new AuthError('INVALID_LOGIN_CREDENTIALS');
    }
    return this.save({ ...account, lastLoginAt: String(Date.now()) });
  }

  /**
   * Takes `password` out of the changes so that its plain text stays out of the record; a new salt
   * and hash go in instead. An empty string still counts as a password and is refused as too
   * short.
   */
  change(account: Account, changes: { password?: string } & Partial<Account>): Account {
    const { password, ...others } = changes;
    return this.save({
      ...account,
      ...others,
      ...(password !== undefined && this.secretOf(password)),
    });
  }

  sendResetMail(email: string, origin: string): void {
    checkFormat(email);
    const account = this.findByEmail(email);
    if (!account) throw new AuthError('EMAIL_NOT_FOUND');
    this.sendMail(account, 'Restablece tu contraseña', `${origin}/password-reset`);
  }

  sendMail(account: Account, subject: string, page: string): void {
    // One code is the key of both nodes: `mails` holds what can be read, `codes` leads back to the
    // uid. Using the code clears only the second, so the mail stays listed.
    const code = newId();
    const mail: Mail = { to: account.email, subject, link: `${page}?code=${code}`, code, time: Date.now() };
    this.store.write([
      { path: ['mails', code], value: plain(mail) },
      { path: ['codes', code], value: account.uid },
    ]);
  }

  mails(): Mail[] {
    const mails = this.store.get('mails');
    const list = isBranch(mails) ? (Object.values(mails) as unknown as Mail[]) : [];
    // The keys are random, so only `time` can put the oldest mail first.
    return list.sort((a, b) => a.time - b.time);
  }

  /** Lets the owner of a mailed code change the account. A code works once, but a refused change keeps it. */
  changeWithCode(code: string, changes: { password?: string; emailVerified?: boolean }): void {
    // An unknown code reads as null and becomes the uid 'null', which finds no account.
    const account = this.find(String(this.store.get('codes', code)));
    if (!account) throw new AuthError('INVALID_OOB_CODE');
    this.change(account, changes);
    this.store.set(['codes', code], null);
  }

  customToken = (uid: string): string => this.tokens.sign('custom', { uid });

  /** What every sign-in answers with. */
  session({ uid, email, emailVerified }: Account) {
    const now = seconds();
    const idToken = this.tokens.sign('id', {
      user_id: uid,
      sub: uid,
      email,
      email_verified: emailVerified,
      iat: now,
      auth_time: now,
      exp: now + 3600,
      firebase: { sign_in_provider: 'password', identities: { email: [email] } },
    });
    // Has no `exp`, so `verify` sets no time limit on it, while the id token ends after 3600
    // seconds.
    const refreshToken = this.tokens.sign('refresh', { uid });
    return { idToken, refreshToken, expiresIn: '3600', localId: uid, email };
  }

  accountOf(kind: 'id' | 'refresh' | 'custom', token: string): Account | undefined {
    const claims = this.tokens.verify(kind, token);
    // Id tokens name the account in `user_id`, the other two kinds in `uid`.
    return claims && this.find(String(claims.uid ?? claims.user_id));
  }

  /** Who stands behind a token, as the database's rules see it. */
  authOf = (token: string): Auth => {
    if (token === 'owner') return 'owner';
    const account = this.accountOf('id', token);
    if (!account) return null;
    return { uid: account.uid, token: { email: account.email, email_verified: account.emailVerified } };
  };

  /**
   * Replaces the whole record, so callers must pass a complete account and not just the changed
   * fields.
   */
  private save(account: Account): Account {
    this.store.set(['accounts', account.uid], plain(account));
    return account;
  }

  private checkEmail(email: string): string {
    checkFormat(email);
    if (this.findByEmail(email)) throw new AuthError('EMAIL_EXISTS');
    return email.toLowerCase();
  }

  private secretOf(password: string): Pick<Account, 'salt' | 'passwordHash'> {
    if (password.length < 6) {
      throw new AuthError('WEAK_PASSWORD : Password should be at least 6 characters');
    }
    // A new salt for each password set, so equal passwords give different hashes.
    const salt = randomBytes(8).toString('hex');
    return { salt, passwordHash: hash(password, salt) };
  }
}
