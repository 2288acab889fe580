import type { Events } from '#extension/event/withEvents';
import type { HostLogin } from '../agent/AgentMgr';
/** Events of `SDKMgr`. */
export enum SDKMgrEvents {
  InitCB = 0,
  /** The host's own login has succeeded. */
  LoginCB = 1,
  LogoutCB = 2,
  PayCB = 3,
  SdkLoginSucc = 4,
  SdkLoginFaild = 5,
  XYXCB = 6,
}

/** Data of a callback from the host. Each callback has its own fields. */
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

/** Commands for the host, sent as `type`. */
export enum CmdType {
  CheckRecharge = 'CheckRecharge',
  SaveOpenContextData = 'SaveOpenContextData',
  GetUserInfo = 'GetUserInfo',
  AuthUserInfo = 'AuthUserInfo',
  /** Asks the player to allow messages from the host. */
  SubscribeMessage = 'SubscribeMessage',
  CheckText = 'CheckText',
}
