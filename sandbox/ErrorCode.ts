/** Why the server refuses a request. */
export enum ErrorCode {
  ServerError = 1,
  DamagedRequest = 2,
  NotLoggedIn = 3,
  WrongPassword = 4,
  SessionExpired = 5,
  TestsOff = 6,
  SignedInElsewhere = 7,
  NotEnough = 100,
  NotUsable = 101,
  NoSuchMail = 110,
  NoSuchPlayer = 111,
  MessageRefused = 112,
  NameRefused = 113,
  LookNotOwned = 114,
  NameTaken = 115,
  NoSuchFight = 116,
  NoSuchHero = 120,
  Capped = 121,
  FormationFull = 122,
  LastHero = 123,
  HeroOwned = 124,
  NoSuchGear = 125,
  GearInUse = 126,
  SlotClosed = 127,
  PotTooYoung = 130,
  OwnLink = 131,
  HasHelped = 132,
  HelpersFull = 133,
}

/** What the player reads: the error table has a row for each code. */
export const errorTexts: Readonly<Record<ErrorCode, string>> = {
  [ErrorCode.ServerError]: '服务器繁忙，请稍后再试',
  [ErrorCode.DamagedRequest]: '请求无效，请重新登录',
  [ErrorCode.NotLoggedIn]: '请先登录',
  [ErrorCode.WrongPassword]: '账号验证失败',
  [ErrorCode.SessionExpired]: '登录已过期，请重新登录',
  [ErrorCode.TestsOff]: '测试指令未开启',
  [ErrorCode.SignedInElsewhere]: '账号已在其他设备登录',
  [ErrorCode.NotEnough]: '所需物品不足',
  [ErrorCode.NotUsable]: '该物品不能这样使用',
  [ErrorCode.NoSuchMail]: '邮件不存在',
  [ErrorCode.NoSuchPlayer]: '玩家不存在',
  [ErrorCode.MessageRefused]: '对方拒收了你的私信',
  [ErrorCode.NameRefused]: '这个名字不能使用',
  [ErrorCode.LookNotOwned]: '尚未拥有该形象',
  [ErrorCode.NameTaken]: '该名称已存在',
  [ErrorCode.NoSuchFight]: '战报已过期',
  [ErrorCode.NoSuchHero]: '这名狗将已经离队',
  [ErrorCode.Capped]: '已达到当前上限',
  [ErrorCode.FormationFull]: '阵上已经站满了',
  [ErrorCode.LastHero]: '至少要留一名狗将上阵',
  [ErrorCode.HeroOwned]: '这名狗将已在队伍中，碎片可用于升星',
  [ErrorCode.NoSuchGear]: '这件物品已经不在了',
  [ErrorCode.GearInUse]: '正在使用或培养过的物品不能消耗',
  [ErrorCode.SlotClosed]: '这个位置还不能镶嵌这枚符文',
  [ErrorCode.PotTooYoung]: '暂时无法领取挂机奖励',
  [ErrorCode.OwnLink]: '不能为自己助力',
  [ErrorCode.HasHelped]: '已经为这位好友助力过了',
  [ErrorCode.HelpersFull]: '这位好友的助力名额已满',
};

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
