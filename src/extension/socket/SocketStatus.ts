import type { Events } from '../event/withEvents';
import type { CacheArgs } from './ProtoInfo';

/** Events of `SocketMgr`. */
export enum SocketEventType {
  Connected = 0,
  /** The connection couldn't be opened or has failed. `Close` follows, unless a new attempt has started. */
  ConnectFail = 1,
  /** The connection has ended. The argument is the error code if the server gave one, otherwise 0. */
  Close = 2,
  /** A request was not answered within five seconds. */
  MsgTimeout = 3,
  /** An answer or a push has been handled, so the data that views show may have changed. */
  Handled = 4,
}

/** Steps of the login. Later steps have higher numbers, because callers compare them. */
export enum SocketStatusType {
  Error = -1,
  Init = 0,
  SDK_LOGIN_SUCCESS = 1,
  PHP_LOGIN_SUCCESS = 2,
  LOGIN_LOGIN_SUCCESS = 3,
}

export type SocketEvents = Events<
  SocketEventType,
  { [SocketEventType.Close]: [errorCode: number]; [SocketEventType.MsgTimeout]: CacheArgs }
>;
