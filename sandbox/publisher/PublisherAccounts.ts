import { createHash, randomBytes, scrypt, scryptSync, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { Store } from '#sandbox/core/Store';

/** A password as it is kept. */
export interface Seal {
  readonly salt: string;
  /** Of the salted password. */
  readonly hash: string;
}

interface Account extends Seal {
  /** Hashes of the last tokens, the newest first. */
  readonly tokens: readonly string[];
}

/** So many devices stay signed in. */
const TOKENS = 3;
const LONGEST_NAME = 64;

const HASH_LENGTH = 32;

const hashBeside = promisify<string, string, number, Buffer>(scrypt);
/** Node has four threads, on which it reads files, too: passwords take no more than two. */
const lanes: Promise<unknown>[] = [Promise.resolve(), Promise.resolve()];

/** For an account that has no password. */
export const unknownSeal = (): Seal => ({ salt: '', hash: randomBytes(HASH_LENGTH).toString('hex') });

/** Who owns which account. What proves it is nowhere stored as it is. */
export class PublisherAccounts {
  private accounts: ReadonlyMap<string, Account>;

  constructor(private readonly store: Store) {
    this.accounts = new Map(JSON.parse(store.load('publisher') ?? '[]'));
  }

  has(name: string): boolean {
    return this.accounts.has(name);
  }

  /** What a password comes to for an account, or for one that is yet to be. Everybody waits while it is hashed. */
  seal(name: string, password: string): Seal {
    const salt = this.saltOf(name);
    return { salt, hash: scryptSync(password, salt, HASH_LENGTH).toString('hex') };
  }

  /** The same while everybody else is answered. `add` and `isOwner` see what has become of the account meanwhile. */
  async sealBeside(name: string, password: string): Promise<Seal> {
    const salt = this.saltOf(name);
    const hash = lanes.shift()!.then(() => hashBeside(password, salt, HASH_LENGTH));
    lanes.push(hash.catch(() => {}));
    return { salt, hash: (await hash).toString('hex') };
  }

  /** Gives false when somebody has the name, or nobody may. */
  add(name: string, { salt, hash }: Seal): boolean {
    if (!name || name.length > LONGEST_NAME || this.has(name)) return false;
    this.put(name, { salt, hash, tokens: [] });
    return true;
  }

  isOwner(name: string, { salt, hash }: Seal): boolean {
    const account = this.accounts.get(name);
    return account?.salt === salt && timingSafeEqual(Buffer.from(account.hash), Buffer.from(hash));
  }

  /** The token stays good when the service starts anew. */
  giveToken(name: string): string {
    return this.keepToken(name, randomBytes(24).toString('hex'));
  }

  /** Whoever signs in with a token goes on using it, so that no number of reloads wears it out. */
  keepToken(name: string, token: string): string {
    const account = this.accounts.get(name)!;
    const hash = hashToken(token);
    const others = account.tokens.filter((other) => other !== hash);
    this.put(name, { ...account, tokens: [hash, ...others].slice(0, TOKENS) });
    return token;
  }

  isToken(name: string, token: string): boolean {
    return this.accounts.get(name)?.tokens.includes(hashToken(token)) ?? false;
  }

  private saltOf(name: string): string {
    return this.accounts.get(name)?.salt ?? randomBytes(16).toString('hex');
  }

  /** It counts once it is saved. */
  private put(name: string, account: Account): void {
    const accounts = new Map(this.accounts).set(name, account);
    this.store.save(new Map([['publisher', JSON.stringify([...accounts])]]));
    this.accounts = accounts;
  }
}

/** A token is too long to be guessed, so it needs no salt. */
const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');
