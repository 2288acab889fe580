export enum CLIENT_TYPE {
  H5 = 0,
  Native = 1,
  /** A host platform for mini games. */
  Xyx = 2,
  Qqzone = 3,
  iOS = 4,
  Android = 5,
}

/** Keys of the parameters in a shared link. The host passes these parameters to the game at the start. */
export enum ON_SHOW_DATA_TYPE {
  None = 0,
  AddFriend = 1,
  Invite = 2,
  HangUpBind = 3,
}

export const CMD_RESULT = { Success: 'success', Fail: 'fail' } as const;

/** Ids of operating systems in requests to services, by the name that the platform reports. */
export const os2Id: Readonly<Record<string, number>> = {
  Unknown: 0,
  Windows: 1,
  'OS X': 2,
  Linux: 3,
  iOS: 4,
  Android: 5,
};
