import type { Events } from '../event/withEvents';
import type { Cache } from './ProtoInfo';

/** What `SocketMgr` announces. */
export enum SocketEventType {
  Connected = 0,
  /** The connection could not be made or has failed; `Close` follows for the same attempt. */
  ConnectFail = 1,
  /** With the error's code when the server ended the connection for a reason, else 0. */
  Close = 2,
  /** A request is unanswered after five seconds. */
  MsgTimeout = 3,
  /** An answer or a push has been handled: what screens show may have changed. */
  Handled = 4,
}

/** How far the login has come; callers compare the values. */
export enum SocketStatusType {
  Error = -1,
  Init = 0,
  SDK_LOGIN_SUCCESS = 1,
  PHP_LOGIN_SUCCESS = 2,
  LOGIN_LOGIN_SUCCESS = 3,
}

export type SocketEvents = Events<
  SocketEventType,
  { [SocketEventType.Close]: [errorCode: number]; [SocketEventType.MsgTimeout]: Cache }
>;
