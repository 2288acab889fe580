/*
 * Holds three tables of GM commands, for debugging, resources and battles, as plain data. Each
 * entry joins a caption and a command name with an argument template and the inputs that fill it;
 * nothing is run from here. The templates stand in ordinary quotes, so ${0} and ${1} stay literal
 * text when an entry is built, and each number is the position of an input in the same entry. The
 * GM window's layout hands each table to the command list of one page.
 */
import type { GMCommandItem } from './GMCommandItem';

/**
 * The start value may be a number for easy writing; commandRow turns it into text.
 */
type InputSpec = readonly [hint: string, start?: string | number];

/**
 * The order of `inputs` matters, because ${0} means the first one. For 添加货币 the inputs start as
 * '1' and '100000', which put into the template give {"rewards": "[[1, 1, 100000]]"}. A start
 * value that is left out becomes '', while 0 stays '0', since the default only replaces undefined.
 */
const commandRow = (name: string, cmd: string, expression = '', ...inputs: readonly InputSpec[]): GMCommandItem => ({
  name,
  cmd,
  expression,
  commandParasm: inputs.map(([tips_name, defaultValue = '']) => ({ tips_name, defaule: String(defaultValue) })),
});

/** Puts rewards in quotes, because they are passed as a string within the JSON arguments. */
const quoteRewards = (triples: string) => `"${triples}"`;

// biome-ignore-start lint/suspicious/noTemplateCurlyInString: inputs take these places
export const debugCommands: GMCommandItem[] = [
  commandRow('清除指引', 'UnsetGuideInfo', '{"guide": ${0}}', ['flowID', 100]),
  commandRow('剧情', 'storyTest', '', ['剧情ID', 10001]),
  commandRow('清空英雄背包（要重登）', 'ClearHeroBag'),
  commandRow('英雄增加属性', 'addAttr', '{"pos": ${0}, "attrs": ${1}}', ['pos', 1], ['attrs', '[[1,100],[2,100]]']),
  commandRow('一键英雄999', 'UpHeroMax', '{}'),
  commandRow('模拟掉线', 'testoffline'),
  commandRow('挂机跳关', 'changeHangUpSectionId', '{"sectionId": ${0},"round": ${1}}', ['关卡', 20], ['回合', 1]),
  commandRow('完成指定任务', 'doneTaskItem', '{ "taskCode": ${0}}', ['taskCode', 300094]),
  commandRow('工会副本挑战次数', 'addGuildTranscriptHuntTimes', '{"times": ${0}}', ['times', 5]),
  commandRow('排行榜挑战次数', 'addWorldKingBattleTimes', '{ "times": ${0}}', ['次数', 10]),
  commandRow('日常副本挑战次数', 'addDailyFortressTimes', '${0}', ['次数', 5]),
  commandRow('世界boss挑战次数', 'addServerBossTimes', '${0}', ['次数', 5]),
  commandRow('加速', 'setSpeed', '', ['速度', 3]),
  commandRow('公会副本挑战次数', 'addGuildTranscriptChallengeTimes', '', ['次数', 5]),
  commandRow('加入联盟', 'joinGuild', '{"id": ${0}}', ['联盟id', 8]),
  commandRow('挂机加速', 'setHangupSpeed', '', ['速度', 3]),
  commandRow('自动火炬', 'autoTorch'),
  commandRow('性能面板', 'showProfiler'),
  commandRow('爬塔跳关', 'setChampionNum', '{"num": ${0}}', ['num', 10]),
  commandRow('竞技场积分', 'setSeasonArenaGrade', '{"grade": ${0}}', ['积分', 2000]),
  commandRow('峡谷跳关外挂', 'setCanyonSectionId', '${0}', ['关卡数', 10]),
  commandRow('设置挑战次数外挂', 'setCanyonChallengeNum', '', ['次数', 20]),
  commandRow('支付当前订单（不询问）', 'testBuy'),
  commandRow('打开活动', 'openActivityView', '', ['活动code', 20]),
  commandRow('开启战斗跳过', 'skipBattle'),
  commandRow('已报名公会全部成员报名', 'enrollGuildPlayer'),
  commandRow('开着的服所有公会报名', 'forceEnrollGuild'),
  commandRow('公会站调试外挂', 'modifyOffsetTime', '', ['时钟前进几小时（空：到零点）']),
];

/**
 * AddRewards takes its rewards as a quoted string, and the entries reach that in two ways. Where
 * the template has the quotes, as in "[[3, ${0}, ${1}]]", the inputs are bare numbers. Where it
 * has a bare ${0}, the input must bring the quotes itself, so its start value goes through
 * quoteRewards, and text typed in its place needs them too.
 */
export const resourceCommands: GMCommandItem[] = [
  commandRow('全套N星英雄', 'allNStartHero', '', ['星级', 5]),
  commandRow('直接上王', 'addKind'),
  commandRow('全套N星卡械', 'allNStartArtifact', '', ['星级', 1]),
  commandRow('全套N星装备', 'allNStartEquip', '', ['星级', 5]),
  commandRow('全套指定星级新装备', 'allNStartNewEquip', '', ['星级', 5]),
  commandRow('增加资源', 'AddRewards', '{"rewards": ${0}}', [
    'json资源',
    quoteRewards('[[3,30000001,999999],[3,30000002,1],[1,2,999999]]'),
  ]),
  commandRow('增加经验', 'addExp', '{"code": ${0}, "num":${1}}', ['code', 1], ['数量', 1000000]),
  commandRow('添加货币', 'AddRewards', '{"rewards": "[[1, ${0}, ${1}]]"}', ['货币', 1], ['数量', 100000]),
  commandRow('添加道具', 'AddRewards', '{"rewards": "[[3, ${0}, ${1}]]"}', ['道具', 30000001], ['数量', 100]),
  commandRow('添加英雄', 'AddRewards', '{"rewards": "[[4, ${0}, ${1}]]"}', ['英雄', 41030041], ['数量', 1]),
  commandRow('增加英雄装备', 'addHeroEquip', '', ['装备', 80300101]),
  commandRow('装备材料', 'AddRewards', '{"rewards": ${0}}', [
    '材料',
    quoteRewards('[[3,30000003,999999],[1,2,999999],[3,30000004,999999],[3,30000042,999999],[3,30000029,999999]]'),
  ]),
  commandRow('加好友', 'addFriend', '', ['id', 0]),
  commandRow('全套N级符文', 'allRune', '', ['等级', 1]),
  commandRow('全套神器', 'addAllMagical', '', ['数量', 1]),
];

/**
 * Both inputs of the first entry have the same hint; only their order tells them apart, the first
 * filling leftId and the second rightId.
 */
export const battleCommands: GMCommandItem[] = [
  commandRow(
    '冒险战斗测试',
    'riskTestBattle',
    '{"leftId": ${0}, "rightId":${1}}',
    ['关卡ID', 1100102],
    ['关卡ID', 1100102],
  ),
  commandRow('水世界战斗', 'championTestBattle'),
];
// biome-ignore-end lint/suspicious/noTemplateCurlyInString: inputs take these places
