import { UserCacheMgr } from '../cache/UserCacheMgr';
import type { ServerRecord } from './servers';
import { forgetAddressAccount } from './urlAccount';

/** What the player chose in the running game for the start that follows. Each choice counts once. */
interface NextStart {
  /** Goes to this server. */
  server?: ServerRecord;
  /** Signs nobody in before the player has said who. */
  asksForAccount?: boolean;
}

const place = 'NextStart';

export const planNextStart = (choice: NextStart): void => UserCacheMgr.Ins.saveGlobalData(place, choice);

/** The next start asks for the account, whoever signed in last. */
export function planAccountQuestion(): void {
  forgetAddressAccount();
  planNextStart({ asksForAccount: true });
}

export function takeNextStart<K extends keyof NextStart>(name: K): NextStart[K] {
  const choices = UserCacheMgr.Ins.getGlobalData<NextStart>(place);
  const choice = choices?.[name];
  if (choice) planNextStart({ ...choices, [name]: undefined });
  return choice;
}
