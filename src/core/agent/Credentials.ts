import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { Dictionary } from '#extension/collection/Dictionary';
import { UserCacheMgr } from '../cache/UserCacheMgr';

/** By what the publisher's service knows an account's owner: a password, or a token that it gave out before. */
export interface Proof {
  password?: string;
  token?: string;
}

/** Two records: without its password an account of this device would be lost, and one of them may be damaged. */
const CACHE_KEYS = ['AgentMgr', 'AgentMgrCopy'];

/**
 * Accounts made on this device have a random password that nobody types, so the device keeps it. What a player types, or
 * a host hands over, is forgotten with the run.
 */
export class Credentials {
  private readonly given = new Map<string, Proof>();

  /** Nothing for an account whose owner has to be asked. */
  find(account: string): Proof | undefined {
    const password = this.saved.getValue(account);
    return this.given.get(account) ?? (password ? { password } : undefined);
  }

  /** The accounts that this device made. */
  get own(): string[] {
    return this.saved.getKeys();
  }

  give(account: string, proof: Proof): void {
    this.given.set(account, proof);
  }

  /** The service did not take what was given. */
  takeBack(account: string): void {
    this.given.delete(account);
  }

  save(account: string, password: string): void {
    const { saved } = this;
    saved.setValue(account, password);
    for (const key of CACHE_KEYS) UserCacheMgr.Ins.saveGlobalData(key, saved);
  }

  private get saved(): Dictionary<string, string> {
    for (const key of CACHE_KEYS) {
      const saved = UserCacheMgr.Ins.getGlobalData<Dictionary<string, string>>(key);
      if (saved) return saved;
    }
    return new Dictionary();
  }
}

export const randomPassword = (): string => bytesToHex(randomBytes(16));
