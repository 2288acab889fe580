import type { ConcreteClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { List } from '#extension/collection/List';
import type { IProxyLauncher } from '#extension/socket/SocketMgr';
import type { LoginStageType } from './LoginStageType';

/** Accounts that signed in on this device, latest last. */
export interface AccountRecords {
  readonly userStore: List<string>;
  addAccountRecord(account: string): void;
}

/** Data for sending the player a message through the mini-game host later. */
export interface Subscription {
  appId: string;
  cchId: string;
  openId: string;
  templateId: string;
}

/**
 * Functions that login and host code need from the features above them. `Main` or the feature replaces each default.
 */
export class GameHooks {
  static get Ins(): GameHooks {
    return singleton(GameHooks);
  }

  /** Loads what the login screen doesn't need. The client connects to a server only afterwards. */
  loadFeatures: (done: () => void) => void = (done) => done();
  /** Creates all proxies. */
  proxyLauncher: ConcreteClass<IProxyLauncher> | undefined;
  /** The settings module replaces these records with its own. */
  accountRecords: AccountRecords = {
    userStore: new List<string>(),
    addAccountRecord(account) {
      this.userStore.remove(account);
      this.userStore.add(account);
    },
  };

  /** Sets the stage of the login, which the login manager shows. */
  setLoginStage: (stage: LoginStageType) => void = () => {};
  /** Starts an update if the native package is older, and returns whether it did. Only called in the native app. */
  startHotUpdate: (resourceVer: string) => boolean = () => false;
  loadSkillData: (path: string) => void = () => {};
  /** Returns the player data for the host's friend ranking. */
  readOpenData: () => Record<string, string | number> = () => ({});
  /**
   * Takes the task progress in the host's game community, as pairs of task type and count. Progress that arrives before
   * the features have loaded is kept in `pendingProgress`.
   */
  updateGameClubData: (progress: [kind: number, count: number][]) => void = (progress) =>
    void this.pendingProgress.push(...progress);
  readonly pendingProgress: [kind: number, count: number][] = [];
  subscribe: (subscription: Subscription) => void = () => {};
}
