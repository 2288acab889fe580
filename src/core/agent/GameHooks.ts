import type { Concrete } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import type { IProxyLauncher } from '#extension/socket/SocketMgr';
import type { LoginStageType } from './LoginStageType';

/** The accounts that signed in on this device, the last one at the end. */
export interface AccountRecords {
  readonly userStore: List<string>;
  addAccountRecord(account: string): void;
}

/** What the mini-game host asks for to send its player a message later. */
export interface Subscription {
  appId: string;
  cchId: string;
  openId: string;
  templateId: string;
}

/**
 * What launch settings, account agent and host facade need of the rooms above them. The entry component, or the feature
 * itself while it is made, puts the real thing in the place of each.
 */
export class GameHooks {
  static get Ins(): GameHooks {
    return singleton(GameHooks);
  }

  /** Loads what the login screen doesn't need. Nobody connects to a server before. */
  loadFeatures: (done: () => void) => void = (done) => done();
  /** Creates all proxies. */
  launcher: Concrete<IProxyLauncher> | undefined;
  /** The settings module keeps them. */
  accountRecords: AccountRecords = {
    userStore: new List<string>(),
    addAccountRecord(account) {
      this.userStore.remove(account);
      this.userStore.add(account);
    },
  };

  /** The login manager shows how far the login is. */
  setLoginStage: (stage: LoginStageType) => void = () => {};
  /** Only asked in the native app. Gives true when the package is older, and the update has taken over. */
  startHotUpdate: (resourceVer: string) => boolean = () => false;
  loadSkillData: (path: string) => void = () => {};
  /** What the host's friend ranking shows of the player. */
  readOpenData: () => Record<string, string | number> = () => ({});
  /** Pairs of a task kind and its progress in the host's game community. What comes before the features have loaded waits. */
  updateGameClubData: (progress: [kind: number, count: number][]) => void = (news) =>
    void this.earlyClubData.push(...news);
  readonly earlyClubData: [kind: number, count: number][] = [];
  subscribe: (subscription: Subscription) => void = () => {};
}
