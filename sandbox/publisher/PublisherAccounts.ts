import { createHash, randomBytes, scrypt, scryptSync, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { Store } from '#sandbox/core/Store';

/** A password as stored: salted and hashed. */
export interface PasswordHash {
  readonly salt: string;
  /** Hash of the salted password, in hexadecimal. */
  readonly hash: string;
}

interface Account extends PasswordHash {
  /** Hashes of the latest tokens, newest first. */
  readonly tokens: readonly string[];
}

/** Maximum number of devices that stay signed in to an account. */
const MAX_TOKENS = 3;
const MAX_NAME_LENGTH = 64;

const HASH_LENGTH = 32;

const scryptAsync = promisify<string, string, number, Buffer>(scrypt);
/**
 * Two queues for hashing passwords. So hashing uses at most two of Node's four threads, and the others stay free for
 * reading files.
 */
const hashQueues: Promise<unknown>[] = [Promise.resolve(), Promise.resolve()];

/** Random hash that no password matches, for an account without a password. */
export const createUnmatchableHash = (): PasswordHash => ({ salt: '', hash: randomBytes(HASH_LENGTH).toString('hex') });

/** Accounts of the publisher. Passwords and tokens are stored only as hashes. */
export class PublisherAccounts {
  private accounts: ReadonlyMap<string, Account>;

  constructor(private readonly store: Store) {
    this.accounts = new Map(JSON.parse(store.load('publisher') ?? '[]'));
  }

  has(name: string): boolean {
    return this.accounts.has(name);
  }

  /** Hashes a password with the account's salt, or with a new salt for a new account. Blocks the process meanwhile. */
  hashPasswordSync(name: string, password: string): PasswordHash {
    const salt = this.saltOf(name);
    return { salt, hash: scryptSync(password, salt, HASH_LENGTH).toString('hex') };
  }

  /**
   * Hashes a password in the background. The account can change in the meantime, so `add` and `isCorrectPassword` check
   * the account again.
   */
  async hashPassword(name: string, password: string): Promise<PasswordHash> {
    const salt = this.saltOf(name);
    const hash = hashQueues.shift()!.then(() => scryptAsync(password, salt, HASH_LENGTH));
    hashQueues.push(hash.catch(() => {}));
    return { salt, hash: (await hash).toString('hex') };
  }

  /** Creates an account. Returns false if the name is taken or invalid. */
  add(name: string, { salt, hash }: PasswordHash): boolean {
    if (!name || name.length > MAX_NAME_LENGTH || this.has(name)) return false;
    this.put(name, { salt, hash, tokens: [] });
    return true;
  }

  isCorrectPassword(name: string, { salt, hash }: PasswordHash): boolean {
    const account = this.accounts.get(name);
    return account?.salt === salt && timingSafeEqual(Buffer.from(account.hash), Buffer.from(hash));
  }

  /** Creates a token, which stays valid when the service restarts. */
  createToken(name: string): string {
    return this.renewToken(name, randomBytes(24).toString('hex'));
  }

  /**
   * Moves a token to the front of the list when it is used, because the last tokens are removed when the list is full.
   */
  renewToken(name: string, token: string): string {
    const account = this.accounts.get(name)!;
    const hash = hashToken(token);
    const otherTokens = account.tokens.filter((other) => other !== hash);
    this.put(name, { ...account, tokens: [hash, ...otherTokens].slice(0, MAX_TOKENS) });
    return token;
  }

  isValidToken(name: string, token: string): boolean {
    return this.accounts.get(name)?.tokens.includes(hashToken(token)) ?? false;
  }

  private saltOf(name: string): string {
    return this.accounts.get(name)?.salt ?? randomBytes(16).toString('hex');
  }

  /**
   * Saves an account. The list in memory is replaced only after saving has succeeded, so it never contains an account
   * that couldn't be saved.
   */
  private put(name: string, account: Account): void {
    const accounts = new Map(this.accounts).set(name, account);
    this.store.save(new Map([['publisher', JSON.stringify([...accounts])]]));
    this.accounts = accounts;
  }
}

/** Returns the hash of a token. Tokens are too long to be guessed, so the hash needs no salt. */
const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');
