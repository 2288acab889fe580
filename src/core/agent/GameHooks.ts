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
 * Functions that the login and host code calls, but that other features provide. `Main` or the feature replaces each
 * default.
 */
export class GameHooks {
  static get Ins(): GameHooks {
    return singleton(GameHooks);
  }

  /**
   * Loads everything that the login screen doesn't need. The client doesn't connect to a server before this is done.
   */
  loadFeatures: (done: () => void) => void = (done) => done();
  /** Creates all proxies. */
  proxyLauncher: ConcreteClass<IProxyLauncher> | undefined;
  /** Accounts that signed in on this device. The settings module replaces this default with its own records. */
  accountRecords: AccountRecords = {
    userStore: new List<string>(),
    addAccountRecord(account) {
      this.userStore.remove(account);
      this.userStore.add(account);
    },
  };

  /** Sets the stage of the login, which the login manager shows. */
  setLoginStage: (stage: LoginStageType) => void = () => {};
  /**
   * Starts an update if the native package is older than `resourceVer`. Returns whether an update was started. Only
   * called in the native app.
   */
  startHotUpdate: (resourceVer: string) => boolean = () => false;
  loadSkillData: (path: string) => void = () => {};
  /** Returns the player data for the host's friend ranking. */
  readOpenData: () => Record<string, string | number> = () => ({});
  /** Receives the player's progress in the tasks of the host's game community. */
  updateGameClubData: (progress: [kind: number, count: number][]) => void = (progress) =>
    void this.pendingProgress.push(...progress);
  /** Progress in the community's tasks that arrived before the features had loaded. */
  readonly pendingProgress: [kind: number, count: number][] = [];
  subscribe: (subscription: Subscription) => void = () => {};
}
