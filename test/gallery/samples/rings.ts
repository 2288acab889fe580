import type { EntityTriple } from '#config/schema/entities';
import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { RingCode, RingSlot } from '#rules/activities/rings';
import type { ContentOf } from '#rules/activities/types';
import { answerWith, runActivity } from '../activities';
import type { Samples } from '../views';

const FOOD: EntityTriple = [1, 2, 20];
const DIAMONDS: EntityTriple = [1, 1, 20];
const [STEAK, SHARD, RUNES] = [30000103, 30000206, 30000222];
const PRIZES: readonly EntityTriple[] = [
  ...[FOOD, DIAMONDS, [3, STEAK, 1], [3, SHARD, 5]],
  ...[FOOD, [3, RUNES, 1], [3, STEAK, 5], [3, SHARD, 1]],
  ...[FOOD, DIAMONDS, FOOD, [3, RUNES, 3]],
] as readonly EntityTriple[];
const SLOTS = PRIZES.map((prize, i): RingSlot => [i + 1, 12 - i, [prize]]);

const ring = (code: RingCode, token: number, star?: ContentOf<RingCode>[2]) => () => {
  BagModule.Ins.addItems([{ code: token, num: 28 }]);
  answerWith(({ times }) => ({ drawn: times === 1 ? [4] : [1, 5, 9, 2, 1, 11, 6, 5, 1, 7] }));
  return runActivity<RingCode>(code, {
    data: { foodASecond: 800, luck: 86 },
    content: [[[3, token, 1]], SLOTS, star],
  });
};

export default {
  LuckyTableView: ring(Code.Turntable, 30000175),
  ActView22: ring(Code.ImmortalTreasure, 30000176, [150, [[3, SHARD, 3]]]),
} satisfies Samples;
