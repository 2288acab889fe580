import { createHash, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { Store } from '#sandbox/core/Store';

interface Account {
  salt: string;
  /** Of the salted password. */
  hash: string;
  /** Hashes of the last tokens, the newest first. */
  tokens: string[];
}

/** So many devices stay signed in. */
const TOKENS = 3;
const LONGEST_NAME = 64;

/** Who owns which account. What proves it is nowhere stored as it is. */
export class PublisherAccounts {
  private readonly accounts: Map<string, Account>;

  constructor(private readonly store: Store) {
    this.accounts = new Map(JSON.parse(store.load('publisher') ?? '[]'));
  }

  has(name: string): boolean {
    return this.accounts.has(name);
  }

  /** Gives false when somebody has the name, or nobody may. */
  add(name: string, password: string): boolean {
    if (!name || name.length > LONGEST_NAME || !password || this.has(name)) return false;
    const salt = randomBytes(16).toString('hex');
    this.accounts.set(name, { salt, hash: hashPassword(password, salt), tokens: [] });
    this.save();
    return true;
  }

  isPassword(name: string, password: string): boolean {
    const account = this.accounts.get(name);
    if (!account || !password) return false;
    return timingSafeEqual(Buffer.from(account.hash), Buffer.from(hashPassword(password, account.salt)));
  }

  /** The token stays good when the service starts anew. */
  giveToken(name: string): string {
    const token = randomBytes(24).toString('hex');
    const account = this.accounts.get(name)!;
    account.tokens = [hashToken(token), ...account.tokens].slice(0, TOKENS);
    this.save();
    return token;
  }

  /** Whoever signs in with a token goes on using it, so that no number of reloads wears it out. */
  keepToken(name: string, token: string): string {
    const account = this.accounts.get(name)!;
    const hash = hashToken(token);
    account.tokens = [hash, ...account.tokens.filter((other) => other !== hash)];
    this.save();
    return token;
  }

  isToken(name: string, token: string): boolean {
    return this.accounts.get(name)?.tokens.includes(hashToken(token)) ?? false;
  }

  private save(): void {
    this.store.save(new Map([['publisher', JSON.stringify([...this.accounts])]]));
  }
}

const hashPassword = (password: string, salt: string): string => scryptSync(password, salt, 32).toString('hex');

/** A token is too long to be guessed, so it needs no salt. */
const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');
