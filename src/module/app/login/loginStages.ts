import { LoginStageType as Stage } from '#core/agent/LoginStageType';

/** Completed ratio at the start of each login stage, and the tip shown during it. */
const STAGE_INFOS: Partial<Record<Stage, readonly [share: number, tip: string]>> = {
  [Stage.InitGame]: [0.05, '正在检查版本'],
  [Stage.StartLogin]: [0.2, '点击屏幕登录账号'],
  [Stage.DoRegister]: [0.2, '正在创建账号'],
  [Stage.DoLogin]: [0.25, '正在登录账号'],
  [Stage.DoLoginSucc]: [0.35, '正在获取区服'],
  [Stage.CollectLoginServer]: [0.4, '正在连接服务器'],
  [Stage.CollectGameServer]: [0.45, '正在进入区服'],
  [Stage.PreLoadGameRes]: [0.5, '正在召集狗将'],
  [Stage.LoadConfig]: [0.7, '正在打开冒险手册'],
  [Stage.ConfigParsing]: [0.8, '正在熟读冒险手册'],
  [Stage.GetGameData]: [0.9, '正在整理行装'],
  [Stage.StartGame]: [1, '冒险开始'],
};

const FAILURE_TEXTS: Partial<Record<Stage, string>> = {
  [Stage.LoadAgentConfigFaild]: '获取版本信息失败',
  [Stage.LoadPreLoadConfigFaild]: '加载配置失败',
  [Stage.LoadingSdkFaild]: '平台登录失败',
  [Stage.DoLoginFail]: '账号登录失败',
  [Stage.CollectLoginServerFaild]: '登录服务器拒绝了登录',
  [Stage.CollectLoginSocketFaild]: '无法连接登录服务器',
  [Stage.CollectLoginSocketErr]: '与登录服务器的连接中断',
  [Stage.CollectLoginTimeout]: '登录服务器没有响应',
  [Stage.CollectGameServerFaild]: '游戏服务器拒绝了登录',
  [Stage.CollectGameSocketFaild]: '无法连接游戏服务器',
  [Stage.CollectGameSocketErr]: '与游戏服务器的连接中断',
  [Stage.CollectGameTimeout]: '游戏服务器没有响应',
  [Stage.PreLoadGameResFaild]: '加载游戏资源失败',
  [Stage.LoadConfigFaild]: '加载游戏配置失败',
  [Stage.GetGameDataSocketFaild]: '连接中断，未能获取游戏数据',
  [Stage.GetGameDataFaild]: '获取游戏数据失败',
  [Stage.GetGameDataTimeout]: '获取游戏数据超时',
};

/** Returns the error text of a failed stage, or undefined for the others. */
export const failureTextOf = (stage: Stage): string | undefined => FAILURE_TEXTS[stage];

export const tipOf = (stage: Stage): string => FAILURE_TEXTS[stage] ?? STAGE_INFOS[stage]?.[1] ?? '';

/**
 * Returns the completed ratio at the start of a login stage and at the start of the next one. A failed stage, or one
 * without a ratio, counts as the stage before it.
 */
export function progressRangeOf(stage: Stage): readonly [from: number, to: number] {
  const ratios = Object.entries(STAGE_INFOS).map(([stageNumber, [ratio]]) => [Number(stageNumber), ratio]);
  const from = ratios.findLast(([stageNumber]) => stageNumber <= stage)?.[1] ?? 0;
  return [from, ratios.find(([, ratio]) => ratio > from)?.[1] ?? 1];
}

/**
 * Returns the new value of the bar. It moves quickly up to the reached stage, then slowly towards the next one without
 * reaching it.
 */
export function advanceProgress(value: number, stage: Stage, seconds: number): number {
  const [from, to] = progressRangeOf(stage);
  if (value < from) return Math.min(from, value + Math.max(0.3, 3 * (from - value)) * seconds);
  return Math.max(value, value + (to - value) * 0.4 * Math.min(1, seconds));
}
