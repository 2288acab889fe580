/**
 * Stages of the login, in order from the first frame to the game. The login stops at a stage that reports a failure.
 */
export enum LoginStageType {
  InitGame = 0,
  LoadAgentConfigFaild = 1,
  LoadPreLoadConfigFaild = 2,
  LoadingSdkSucc = 3,
  LoadingSdkFaild = 4,
  StartLogin = 5,
  DoLogin = 6,
  DoLoginSucc = 7,
  DoLoginFail = 8,
  DoRegister = 9,
  CollectLoginServer = 10,
  /** The login server refused the login. */
  CollectLoginServerFaild = 11,
  /** The connection couldn't be established. */
  CollectLoginSocketFaild = 12,
  /** The connection was lost before the answer. */
  CollectLoginSocketErr = 13,
  CollectLoginTimeout = 14,
  CollectGameServer = 15,
  CollectGameServerFaild = 16,
  CollectGameSocketFaild = 17,
  CollectGameSocketErr = 18,
  CollectGameTimeout = 19,
  PreLoadGameRes = 20,
  PreLoadGameResFaild = 21,
  LoadConfig = 22,
  LoadConfigZip = 23,
  ConfigParsingInit = 24,
  ConfigParsing = 25,
  LoadConfigFaild = 26,
  GetGameData = 27,
  GetGameDataSocketFaild = 28,
  GetGameDataFaild = 29,
  GetGameDataTimeout = 30,
  StartGame = 31,
}
