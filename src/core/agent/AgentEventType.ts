/** What the account agent announces. */
export enum AgentEventType {
  /** The version is known and this client will do. Argument: the answer's `data`. */
  AgentConfigAllLoadDone = 0,
  /** Argument: the account, which can sign in now. */
  RegisterSuccess = 1,
  /** Arguments: the service's message, the account. */
  RegisterFaild = 2,
  /** Argument: the account. */
  LoginPhpSuccess = 3,
  /** Arguments: the service's message, the account. */
  LoginPhpFaild = 4,
  /** Argument: the login status. */
  LoginLoginSuccess = 5,
  /** Argument: a record with `errorCode`, 0 when the server was not reached or did not answer. */
  LoginLoginError = 6,
  LoginGameSuccess = 7,
  /** Also when the connection is lost in the game. Argument: as above. */
  LoginGameError = 8,
  GetServerListFaild = 9,
  GetServerListSuccess = 10,
  SelectServerChanged = 11,
  /** A server is chosen for a player whom the login named none. */
  GetLastLoginAccountInfoSuccess = 12,
}
