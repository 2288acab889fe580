import type { Events } from '#extension/event/withEvents';
import type { SocketStatusType } from '#extension/socket/SocketStatus';
import type { LoginGameR_LoginGame_S2C } from '#proxy/LoginGameProto';
import type { VersionData } from './LaunchSettings';
import type { ServerRecord } from './servers';
/** What the account agent announces. */
export enum AgentEventType {
  /** The version is known and this client will do. */
  AgentConfigAllLoadDone = 0,
  /** The account can sign in now. */
  RegisterSuccess = 1,
  RegisterFaild = 2,
  LoginPhpSuccess = 3,
  LoginPhpFaild = 4,
  LoginLoginSuccess = 5,
  /** The code is 0 when the server was not reached or did not answer. */
  LoginLoginError = 6,
  LoginGameSuccess = 7,
  /** Also when the connection is lost in the game. */
  LoginGameError = 8,
  GetServerListFaild = 9,
  GetServerListSuccess = 10,
  SelectServerChanged = 11,
  /** A server is chosen for a player whom the login named none. */
  GetLastLoginAccountInfoSuccess = 12,
}

export type AgentEvents = Events<
  AgentEventType,
  {
    [AgentEventType.AgentConfigAllLoadDone]: [data: VersionData];
    [AgentEventType.RegisterSuccess]: [account: string];
    [AgentEventType.RegisterFaild]: [message: string, account: string];
    [AgentEventType.LoginPhpSuccess]: [account: string];
    [AgentEventType.LoginPhpFaild]: [message: string, account: string];
    [AgentEventType.LoginLoginSuccess]: [status: SocketStatusType];
    [AgentEventType.LoginLoginError]: [reason: { errorCode: number }];
    [AgentEventType.LoginGameSuccess]: [answer: LoginGameR_LoginGame_S2C];
    [AgentEventType.LoginGameError]: [reason: { errorCode: number }];
    [AgentEventType.SelectServerChanged]: [server: ServerRecord | undefined];
  }
>;
