import { beforeAll, expect, test } from 'vitest';
import { UnlockLO } from '#config/tables/module';
import { SKILL_TREES } from '#content/skills/index';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { CALENDAR } from '#rules/activities/calendar';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { getGiftProductId } from '#rules/payment/goods';
import { progressOf } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';
import { readTables } from '#sandbox/core/tables';
import { activities, rowsOf } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { billForOrder, placeOrder } from '#sandbox/features/payment/orders';
import { settleOrder } from '#sandbox/features/payment/settleOrder';
import { meetsCondition } from '#sandbox/features/player/unlocks';
import { vipOf } from '#sandbox/features/player/vip';
import { measurePlayerDamage } from '#test/harness/measurePlayerDamage';
import { playDays } from '#test/harness/playDays';
import type { SimulatedPlayer } from '#test/harness/SimulatedPlayer';

// This file simulates a month of the game, which takes several seconds. It is among the browser tests, because slow
// tests are kept there.

beforeAll(() => {
  readTables();
  setSkillTrees(SKILL_TREES);
});

/** Buys a gift if vouchers cover its whole price. Returns whether they did. */
function buyGiftWithVouchers({ player }: SimulatedPlayer): boolean {
  const activityCode = Code.TimeLimitGift;
  const giftRow = rowsOf(activityCode).find(([, goods]) => goods === getGiftProductId(6))!;
  const order = placeOrder({ player, activityType: activityCode, key: `${giftRow[0]}` }, giftRow[1]);
  return billForOrder(player, order).price === 0 && settleOrder(player, order.id);
}

test('within a month, a player who never pays unlocks all features, gains VIP levels, buys one gift a week with vouchers, and still damages bosses by tapping', () => {
  const seenActivities = new Set<Code>();
  const giftPurchases: boolean[] = [];
  const damageRatios: ReturnType<typeof measurePlayerDamage>[] = [];
  let player!: Player;
  const recordDay = (simulatedPlayer: SimulatedPlayer, day: number) => {
    player = simulatedPlayer.player;
    for (const { code } of activities()) if (runOf(player, code)) seenActivities.add(code);
    if (day % 7 === 0) giftPurchases.push(buyGiftWithVouchers(simulatedPlayer));
    if (day % 7 <= 2) damageRatios.push(measurePlayerDamage(player));
  };
  playDays(30, { seed: 'sunny', onDayEnd: recordDay });
  const lockedFeatures = UnlockLO.store.getValues().filter(({ condition }) => !meetsCondition(player, condition));
  expect(
    lockedFeatures.filter(({ condition }) => condition?.[0] !== Unlock.Enable).map(({ moduleId }) => moduleId),
  ).toEqual([]);
  const missedActivities = CALENDAR.filter(({ code, isPaidOnly }) => !isPaidOnly && !seenActivities.has(code));
  expect(missedActivities.map(({ name }) => name)).toEqual([]);
  expect(giftPurchases).toEqual([true, true, true, true]);
  expect(vipOf(player).vipLevel).toBe(2);
  expect(progressOf(player, {}, TaskSubType.RechargeMoney, [])).toBe(0);
  const tapRatios = damageRatios.map(({ tap }) => tap);
  expect(
    [Math.min(...tapRatios) > 0.001, Math.max(...tapRatios) < 0.005],
    `damage of one tap relative to the life of the boss: ${tapRatios}`,
  ).toEqual([true, true]);
  const torchRatios = damageRatios.map(({ torch }) => torch);
  expect(Math.max(...torchRatios), `torch damage relative to the damage of the heroes: ${torchRatios}`).toBeLessThan(
    0.05,
  );
});
