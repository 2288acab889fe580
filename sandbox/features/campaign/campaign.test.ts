/*
 * Tests the campaign's rewards, the easing of enemies and the filling of the pot. Each test gets a
 * new simulated player, writes the campaign state directly, and then moves the clock or signs the
 * player in to trigger the real code.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { HOUR } from '#define/Time';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { EntityTriple } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { SimulatedPlayer } from '#test/harness/SimulatedPlayer';
import { simulateAbsence } from './absence';
import { campaignState } from './campaignState';
import { getCurrentTeams } from './fights';
import { hangUpInfo, type PotAddition, registerPotAdditions } from './pot';
import { passWave } from './stages';

const CANDY: EntityTriple = [Entity.EEntityTypeItem, 30000173, 2];
let additions: readonly PotAddition[] = [];
// The callback reads `additions` on each call, so a test can change the bonuses by assigning the
// variable, without registering again.
registerPotAdditions(() => additions);

let newcomer: SimulatedPlayer;
beforeEach(() => {
  newcomer = new SimulatedPlayer();
  additions = [];
});

test('pays the last stage only once, and does not report it again when it is repeated', () => {
  const { player } = newcomer;
  const lastStage = HangUpLO.store.length;
  // Gives every wave the same enemies, so that the newcomer can win the last stage. The inner
  // `get` still returns the real row, because the spy calls the original until it has a return
  // value.
  const enemySpy = vi.spyOn(HangUpCreepLO, 'get').mockReturnValue(HangUpCreepLO.get(1100101));
  const state = Object.assign(campaignState(player), { sectionId: lastStage, paidStage: lastStage });
  // An hour holds six steps of 600 seconds, so the stage is repeated after the first win, but
  // `stages` must stay at 1.
  newcomer.wait(HOUR);
  simulateAbsence(player);
  enemySpy.mockRestore();
  const itemsIn = (rewards: readonly EntityTriple[] = []) =>
    rewards.filter(([type]) => type === Entity.EEntityTypeItem);
  const lastStageItems = itemsIn(HangUpLO.get(lastStage)?.passRewards?.triples);
  // Ensures that the comparison below can't pass with two empty lists.
  expect(lastStageItems.length).toBeGreaterThan(5);
  expect([state.absence.stages, state.sectionId]).toEqual([1, lastStage]);
  expect(itemsIn(state.absence.rewards)).toEqual(lastStageItems);
  expect(itemsIn(passWave(player))).toEqual([]);
});

test('weakens the enemies for players who were far ahead before the campaign became harder', () => {
  const { player } = newcomer;
  const lifeAt = (stage: number, savedFields: object) => {
    Object.assign(campaignState(player), { sectionId: stage, paidStage: stage, ...savedFields });
    handleSignIn(player);
    return getCurrentTeams(player).teams[1].entities[0].lifeMax;
  };
  const normalLife = lifeAt(300, { ease: 1 });
  expect(lifeAt(300, { ease: 0 }) / normalLife).toBeCloseTo(1.003 ** -180, 2);
  // The first call leaves `ease` as computed at stage 300 by the line above. It must run before
  // the second call, which sets `ease` to 1. The expected ratio is about 0.58.
  expect(lifeAt(340, {}) / lifeAt(340, { ease: 1 }), 'the factor stays the same at later stages').toBeCloseTo(
    1.003 ** -180,
    2,
  );
  expect(lifeAt(100, { ease: 0 })).toBe(lifeAt(100, { ease: 1 }));
});

/** Returns the content of the pot after 20 hours: food, in hours of normal income, and the number of candies. */
function potAfter20Hours(createAdditions: (now: number) => readonly PotAddition[]) {
  const { player } = newcomer;
  additions = createAdditions(player.now);
  // The calls share one player, so the pot must be emptied and both times moved to now, or the
  // last call's income would count again.
  Object.assign(campaignState(player), { pot: [], collectedDt: player.now, countedDt: player.now });
  newcomer.wait(20 * HOUR);
  const { hangUpRewards } = hangUpInfo(player);
  const [[, food, rate]] = HangUpLO.get(1)?.hangUpReward ?? [];
  const numOf = (code: number) => hangUpRewards.find((each) => each.code === code)?.num ?? 0;
  return [numOf(food) / (rate * 720), numOf(CANDY[1])];
}

test('adds the bonuses of features to the pot from their start to their end, even while the player is away', () => {
  const additionDuring = (from: number, until: number, addition: Partial<PotAddition>) => (now: number) => [
    { from: now + from * HOUR, until: now + until * HOUR, ...addition },
  ];
  expect(potAfter20Hours(() => [])).toEqual([8, 0]);
  expect(potAfter20Hours(additionDuring(-5, 30, { limit: 4 * HOUR }))).toEqual([12, 0]);
  // When the extension ends, the pot is already above its normal limit, so it stops filling.
  expect(potAfter20Hours(additionDuring(0, 10, { limit: 4 * HOUR }))).toEqual([10, 0]);
  // The pot fills for 8 hours, and 4 of them bring half as much food again: 8 + 4 * 0.5 = 10.
  expect(potAfter20Hours(additionDuring(2, 6, { foodShare: 0.5 }))).toEqual([10, 0]);
  // Candies start at hour 6 and the pot is full at hour 8, so 2 hours at 2 candies give 4.
  expect(potAfter20Hours(additionDuring(6, 30, { anHour: [CANDY] }))).toEqual([8, 4]);
  expect(potAfter20Hours(additionDuring(-9, -1, { limit: HOUR, foodShare: 1, anHour: [CANDY] }))).toEqual([8, 0]);
});
