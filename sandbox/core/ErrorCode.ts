import { idOf, type ServerModule } from '#proxy/serverModules';

/** The number by which the client finds the words. */
export type ErrorCode = number;

/** What the player reads, and what the server calls it. The error table has a row for each code. */
export const errorTexts: Record<ErrorCode, string> = {};
export const errorNames: Record<ErrorCode, string> = {};

/** Declares why a feature refuses requests, in a file of `refusals/`: by a name for the server, with the player's words. */
export const refusals = <K extends string>(module: ServerModule, texts: Readonly<Record<K, string>>) =>
  declare(100 * idOf(module), texts);

function declare<K extends string>(
  first: ErrorCode,
  texts: Readonly<Record<K, string>>,
): Readonly<Record<K, ErrorCode>> {
  const codes = {} as Record<K, ErrorCode>;
  let code = first;
  for (const name in texts) {
    codes[name] = ++code;
    errorTexts[code] = texts[name];
    errorNames[code] = name;
  }
  return codes;
}

/** What several features refuse for. */
export const ErrorCode = declare(0, {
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
 * Ends a request: the player's state becomes what it was before, and the client gets the code. Before it comes what
 * `tellPresent` tells of the state as it is, such as who took the prize first.
 */
export class Refusal extends Error {
  constructor(
    readonly code: ErrorCode,
    readonly tellPresent?: () => void,
  ) {
    super(errorTexts[code]);
  }
}
