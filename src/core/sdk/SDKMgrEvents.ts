import type { Events } from '#extension/event/withEvents';
import type { HostLogin } from '../agent/AgentMgr';
/** What the host's facade announces. */
export enum SDKMgrEvents {
  InitCB = 0,
  /** The host's own login is done. */
  LoginCB = 1,
  LogoutCB = 2,
  PayCB = 3,
  SdkLoginSucc = 4,
  SdkLoginFaild = 5,
  XYXCB = 6,
}

/** What the host calls back with; each callback has fields of its own. */
export type HostRecord = HostLogin & { err?: unknown; errMsg?: string; [field: string]: unknown };

export type HostEvents = Events<
  SDKMgrEvents,
  Record<
    SDKMgrEvents.LoginCB | SDKMgrEvents.LogoutCB | SDKMgrEvents.PayCB | SDKMgrEvents.XYXCB,
    [record: HostRecord]
  > & {
    [SDKMgrEvents.SdkLoginFaild]: [message: string];
  }
>;

/** Commands for the host, by the `type` of their record. */
export enum CmdType {
  CheckRecharge = 'CheckRecharge',
  SaveOpenContextData = 'SaveOpenContextData',
  GetUserInfo = 'GetUserInfo',
  AuthUserInfo = 'AuthUserInfo',
  /** Asks the player whether the host may send him messages. */
  SubscribeMessage = 'SubscribeMessage',
  CheckText = 'CheckText',
}
