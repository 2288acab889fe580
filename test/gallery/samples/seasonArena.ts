/*
 * Provides an arena with six rivals and a history of fights. One table of rivals feeds both the
 * list of opponents and the records, by way of `baseInfoOf`. The main view reads its state from
 * the module, while the records arrive as the answer to a replaced request.
 */
import { toList } from '#extension/collection/List';
import { SeasonArenaModule } from '#module/seasonArena/SeasonArenaModule';
import { SeasonArenaProxy } from '#module/seasonArena/SeasonArenaProxy';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { GetBattleRecordsR_SeasonArena_S2C } from '#proxy/SeasonArenaProto';
import type { Samples } from '../views';

const RIVALS = [
  ['雷霆大金毛', 'retriever_marshal', 982_000, 1486],
  ['爱拆家的二哈', 'husky_wrecker', 910_000, 1431],
  ['老斗船长', 'bulldog_pirate', 887_000, 1402],
  ['可可不吃糖', 'poodle_cocoa', 861_000, 1377],
  ['奔跑的柯基', 'corgi_rookie', 835_000, 1350],
  ['熬夜小奶糖', 'samoyed_snow', 799_000, 1322],
] as const;

/**
 * The index may exceed the table: 6 gives the first rival again, but with `playerId` 1007 and
 * level 54. The last record needs this for its defender.
 */
const baseInfoOf = (i: number) => {
  const [name, hero, fightCap] = RIVALS[i % RIVALS.length];
  return { playerId: 1001 + i, name, fightCap, level: 60 - i, avatar: `avatar/${hero}` };
};

function setUpArena(): void {
  SeasonArenaModule.Ins.update({
    info: { rank: 128, grade: 1364, fightCap: 864_000, dailyCount: 1, news: 2 },
    rivals: toList(RIVALS.map(([, , , grade], i) => ({ baseInfo: baseInfoOf(i), grade, gain: 30 - 4 * i }))),
  });
}

/**
 * Holds the score before and after a fight: 1340 and 18 become `{"pKey":1340,"rKey":1358}`.
 */
const scoreChangeText = (pKey: number, change: number) => JSON.stringify({ pKey, rKey: pKey + change });

/**
 * Even indexes are wins of the attacker, who gains 18 while the defender loses 9. Odd ones are the
 * reverse, so `result` must change together with both scores.
 */
const records = toList(
  RIVALS.map((_, i) => ({
    attackBaseInfo: baseInfoOf(i),
    defenceBaseInfo: baseInfoOf(i + 1),
    battleUuid: `fight-${i}`,
    attackKeyStr: scoreChangeText(1340, i % 2 ? -9 : 18),
    defenceKeyStr: scoreChangeText(1364, i % 2 ? 18 : -9),
    result: i % 2 ? Result.EBattleResultLose : Result.EBattleResultWin,
  })),
);

export default {
  SeasonArenaMainView: setUpArena,
  SeasonArenaBattleRecordView: () => {
    type OnResponse = (answer: GetBattleRecordsR_SeasonArena_S2C) => void;
    // `Object.assign` doesn't check the function against the real request, so a change of its
    // parameters causes no type error here.
    Object.assign(SeasonArenaProxy.Ins, {
      GetBattleRecordsRequest: ([onResponse]: readonly [OnResponse]) => onResponse({ records }),
    });
  },
} satisfies Samples;
