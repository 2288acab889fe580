/*
 * Runs the two activities in which the player draws prizes from a ring of twelve slots. Both
 * samples come from `runPrizeRing`, which puts tokens into the bag, installs the answer to a draw
 * and starts the activity. The slots and the answers use the same prize list, so a drawn position
 * matches what the ring shows.
 */
import type { EntityTriple } from '#config/schema/entities';
import { BagModule } from '#module/bag/BagModule';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { RingCode, RingSlot } from '#rules/activities/rings';
import type { ContentOf } from '#rules/activities/types';
import { mockOperations, runActivity } from '../activities';
import type { Samples } from '../views';

const food = (num: number): EntityTriple => [1, 2, num];
const diamonds = (num: number): EntityTriple => [1, 1, num];
const [STEAK, SHARD, RUNES] = [30000103, 30000206, 30000222];
/**
 * The order matters: position n on the ring is the prize at index n - 1.
 */
const PRIZES: readonly EntityTriple[] = [
  ...[food(8000), diamonds(2), [3, STEAK, 1], [3, SHARD, 5]],
  ...[food(16_000), [3, RUNES, 1], [3, STEAK, 5], [3, SHARD, 1]],
  ...[food(32_000), diamonds(20), food(96_000), [3, RUNES, 3]],
] as readonly EntityTriple[];
/**
 * The second number falls from 12 in the first slot to 1 in the last. A thirteenth prize would get
 * 0.
 */
const SLOTS = PRIZES.map((prize, i): RingSlot => [i + 1, 12 - i, [prize]]);

const runPrizeRing = (code: RingCode, tokenCode: number, star?: ContentOf<RingCode>[2]) => () => {
  BagModule.Ins.addItems([{ code: tokenCode, num: 28 }]);
  mockOperations(({ times }) => {
    // Positions count from 1 to 12. A single draw hits 4, which is five shards; every other
    // `times` gets the same ten positions, with 1 and 5 repeated.
    const positions = times === 1 ? [4] : [1, 5, 9, 2, 1, 11, 6, 5, 1, 7];
    return { bingo: positions.map((position) => PRIZES[position - 1]) };
  });
  return runActivity<RingCode>(code, {
    data: { luck: 86 },
    content: [[[3, tokenCode, 1]], SLOTS, star],
  });
};

export default {
  LuckyTableView: runPrizeRing(Code.Turntable, 30000175),
  ActView22: runPrizeRing(Code.ImmortalTreasure, 30000176, [150, [[3, SHARD, 3]]]),
} satisfies Samples;
