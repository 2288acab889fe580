import { UserCacheMgr } from '../cache/UserCacheMgr';
import type { ServerRecord } from './servers';
import { forgetAddressAccount } from './urlAccount';

/** Choices that the player made in the running game for the next start. Each is used once. */
interface NextStart {
  server?: ServerRecord;
  /** Asks for the account before signing in. */
  asksForAccount?: boolean;
}

const place = 'NextStart';

export const planNextStart = (choice: NextStart): void => UserCacheMgr.Ins.saveGlobalData(place, choice);

/** Makes the next start ask for the account, even if the last one is known. */
export function askForAccountNextStart(): void {
  forgetAddressAccount();
  planNextStart({ asksForAccount: true });
}

export function takeNextStart<K extends keyof NextStart>(name: K): NextStart[K] {
  const choices = UserCacheMgr.Ins.getGlobalData<NextStart>(place);
  const choice = choices?.[name];
  if (choice) planNextStart({ ...choices, [name]: undefined });
  return choice;
}
