import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { Dictionary } from '#extension/collection/Dictionary';
import { UserCacheMgr } from '../cache/UserCacheMgr';

/** Proves to the publisher's service who owns an account: a password, or a token that the service issued before. */
export interface Proof {
  password?: string;
  token?: string;
}

/** The passwords are saved twice, because a record may be damaged: without its password an account would be lost. */
const CACHE_KEYS = ['AgentMgr', 'AgentMgrCopy'];

/**
 * Passwords and tokens of accounts. An account created on this device has a random password, which the device saves.
 * Passwords that the player types and tokens from a host are only kept for this run.
 */
export class Credentials {
  private readonly given = new Map<string, Proof>();

  /** Returns undefined if the player has to be asked for the password. */
  find(account: string): Proof | undefined {
    const password = this.saved.getValue(account);
    return this.given.get(account) ?? (password ? { password } : undefined);
  }

  /** Accounts that were created on this device. */
  get own(): string[] {
    return this.saved.getKeys();
  }

  give(account: string, secret: Proof): void {
    this.given.set(account, secret);
  }

  /** Forgets a password or token that the service has rejected. */
  forgetProof(account: string): void {
    this.given.delete(account);
  }

  save(account: string, password: string): void {
    const { saved: savedPasswords } = this;
    savedPasswords.setValue(account, password);
    for (const key of CACHE_KEYS) UserCacheMgr.Ins.saveGlobalData(key, savedPasswords);
  }

  private get saved(): Dictionary<string, string> {
    for (const key of CACHE_KEYS) {
      const savedPasswords = UserCacheMgr.Ins.getGlobalData<Dictionary<string, string>>(key);
      if (savedPasswords) return savedPasswords;
    }
    return new Dictionary();
  }
}

export const randomPassword = (): string => bytesToHex(randomBytes(16));
