import { bytesToHex, randomBytes } from '@noble/hashes/utils.js';
import { Dictionary } from '#extension/collection/Dictionary';
import { UserCacheMgr } from '../cache/UserCacheMgr';

/** Proves to the publisher's service who owns an account: a password, or a token that the service issued before. */
export interface LoginSecret {
  password?: string;
  token?: string;
}

/**
 * Storage keys of the saved passwords. The passwords are saved twice, because one copy may be damaged, and without its
 * password an account would be lost.
 */
const CACHE_KEYS = ['AgentMgr', 'AgentMgrCopy'];

/**
 * Passwords and tokens of accounts. An account created on this device has a random password, which the device saves.
 * Passwords that the player types and tokens from a host are only kept for this run.
 */
export class Credentials {
  private readonly sessionSecrets = new Map<string, LoginSecret>();

  /** Returns the password or token of an account, or undefined if the player has to type the password. */
  find(account: string): LoginSecret | undefined {
    const password = this.savedPasswords.getValue(account);
    return this.sessionSecrets.get(account) ?? (password ? { password } : undefined);
  }

  /** Accounts that were created on this device. */
  get localAccounts(): string[] {
    return this.savedPasswords.getKeys();
  }

  setSecret(account: string, secret: LoginSecret): void {
    this.sessionSecrets.set(account, secret);
  }

  /** Forgets a password or token that the service has rejected. */
  forgetSecret(account: string): void {
    this.sessionSecrets.delete(account);
  }

  savePassword(account: string, password: string): void {
    const { savedPasswords } = this;
    savedPasswords.setValue(account, password);
    for (const key of CACHE_KEYS) UserCacheMgr.Ins.saveGlobalData(key, savedPasswords);
  }

  private get savedPasswords(): Dictionary<string, string> {
    for (const key of CACHE_KEYS) {
      const savedPasswords = UserCacheMgr.Ins.getGlobalData<Dictionary<string, string>>(key);
      if (savedPasswords) return savedPasswords;
    }
    return new Dictionary();
  }
}

export const createRandomPassword = (): string => bytesToHex(randomBytes(16));
