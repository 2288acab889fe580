import type { Events } from '#extension/event/withEvents';
import type { SocketStatusType } from '#extension/socket/SocketStatus';
import type { LoginGameR_LoginGame_S2C } from '#proxy/LoginGameProto';
import type { VersionData } from './LaunchSettings';
import type { ServerRecord } from './servers';
export enum AgentEventType {
  /** The version is known, and this client needs no update. */
  AgentConfigAllLoadDone = 0,
  /** The account was registered and can sign in now. */
  RegisterSuccess = 1,
  RegisterFaild = 2,
  LoginPhpSuccess = 3,
  LoginPhpFaild = 4,
  LoginLoginSuccess = 5,
  /** The error code is 0 if the server wasn't reached or didn't answer. */
  LoginLoginError = 6,
  LoginGameSuccess = 7,
  /** The login to the game server failed, or the connection was lost during the game. */
  LoginGameError = 8,
  GetServerListFaild = 9,
  GetServerListSuccess = 10,
  SelectServerChanged = 11,
  /** A server was selected, because the answer to the login contained none. */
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
