/** What the host's facade announces. */
export enum SDKMgrEvents {
  InitCB = 0,
  /** The host's own login is done. Argument: its answer. */
  LoginCB = 1,
  LogoutCB = 2,
  PayCB = 3,
  SdkLoginSucc = 4,
  /** Argument: the host's message. */
  SdkLoginFaild = 5,
  XYXCB = 6,
}

/** Commands for the host, by the `type` of their record. */
export enum CmdType {
  CheckRecharge = 'CheckRecharge',
  SaveOpenContextData = 'SaveOpenContextData',
  GetUserInfo = 'GetUserInfo',
  AuthUserInfo = 'AuthUserInfo',
  CheckText = 'CheckText',
}
