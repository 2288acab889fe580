import { moduleIdOf, type ServerModule } from '#proxy/serverModules';

/** Number of an error. The client uses it to find the text. */
export type ErrorCode = number;

/** Texts of the errors for players, by error code. */
export const errorTexts: Record<ErrorCode, string> = {};
/** Names of the errors for the server, by error code. */
export const errorNames: Record<ErrorCode, string> = {};

/**
 * Defines the request errors of a module, in a file of `errors/`. The keys are names for the server, the values are
 * texts for players.
 */
export const defineErrors = <K extends string>(module: ServerModule, texts: Readonly<Record<K, string>>) =>
  assignCodes(100 * moduleIdOf(module), texts);

function assignCodes<K extends string>(
  baseCode: ErrorCode,
  texts: Readonly<Record<K, string>>,
): Readonly<Record<K, ErrorCode>> {
  const codes = {} as Record<K, ErrorCode>;
  let code = baseCode;
  for (const name in texts) {
    codes[name] = ++code;
    errorTexts[code] = texts[name];
    errorNames[code] = name;
  }
  return codes;
}

/** Request errors that several features use. */
export const ErrorCode = assignCodes(0, {
  ServerError: '服务器繁忙，请稍后再试',
  DamagedRequest: '请求无效，请重新登录',
  NotLoggedIn: '请先登录',
  WrongPassword: '账号验证失败',
  SessionExpired: '登录已过期，请重新登录',
  TestsOff: '测试指令未开启',
  SignedInElsewhere: '账号已在其他设备登录',
  NotEnough: '所需物品不足',
  NotUsable: '该物品不能这样使用',
  NoSuchPlayer: '玩家不存在',
  LookNotOwned: '尚未拥有该形象',
  NoSuchFight: '战报已过期',
  NoSuchHero: '这名狗将已经离队',
  Capped: '已达到当前上限',
  FormationFull: '阵上已经站满了',
  LastHero: '至少要留一名狗将上阵',
  HeroOwned: '这名狗将已在队伍中，碎片可用于升星',
  NoSuchGear: '这件物品已经不在了',
  GearInUse: '正在使用或培养过的物品不能消耗',
  SlotClosed: '这个位置还不能镶嵌这枚符文',
  Locked: '尚未解锁',
  NoSuchRanking: '该排行榜尚未开放',
});

/**
 * Ends a request with an error. The player's state is restored, and the client gets the error code. `pushState` can
 * push the current state to the client before the error, for example if another player was faster.
 */
export class RequestError extends Error {
  constructor(
    readonly code: ErrorCode,
    readonly pushState?: () => void,
  ) {
    super(errorTexts[code]);
  }
}
