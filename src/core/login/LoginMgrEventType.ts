import type { Events } from '#extension/event/withEvents';
import type { GetLoginGameCommonInfoR_LoginGame_S2C } from '#proxy/LoginGameProto';
/** What the login manager announces. */
export enum LoginMgrEventType {
  StageChanged = 0,
  /** The player wants to enter, but no server is chosen. */
  unselectedServer = 1,
  /** The chosen server is under maintenance; the player is reading why. */
  Maintained = 2,
  /** The account has signed in, and its server is chosen. */
  GetServerListSucceed = 3,
  LoginGameServerSucceed = 4,
  /** What the modules start from is there. */
  GetUserInfoSucceed = 5,
  /** The home screen is open. It may be said twice. */
  StartGame = 6,
  /** The player has agreed to the user agreement. */
  AgreeProtocol = 7,
}

export type LoginMgrEvents = Events<
  LoginMgrEventType,
  { [LoginMgrEventType.GetUserInfoSucceed]: [answer: GetLoginGameCommonInfoR_LoginGame_S2C] }
>;
