import { UserCacheMgr } from '../cache/UserCacheMgr';
import type { ServerRecord } from './servers';
import { removeUrlAccount } from './urlAccount';

/** Choices that the player made in the running game for the next start. Each is used once. */
interface RestartChoices {
  server?: ServerRecord;
  /** Whether the client asks for the account before signing in. */
  asksForAccount?: boolean;
}

const STORAGE_KEY = 'NextStart';

export const saveRestartChoices = (choice: RestartChoices): void =>
  UserCacheMgr.Ins.saveGlobalData(STORAGE_KEY, choice);

/** Makes the next start ask for the account, even if the last one is known. */
export function askForAccountAfterRestart(): void {
  removeUrlAccount();
  saveRestartChoices({ asksForAccount: true });
}

export function takeRestartChoice<K extends keyof RestartChoices>(name: K): RestartChoices[K] {
  const choices = UserCacheMgr.Ins.getGlobalData<RestartChoices>(STORAGE_KEY);
  const choice = choices?.[name];
  if (choice) saveRestartChoices({ ...choices, [name]: undefined });
  return choice;
}
