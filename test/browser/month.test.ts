import { beforeAll, expect, test } from 'vitest';
import { UnlockLO } from '#config/tables/module';
import { SKILL_TREES } from '#content/skills/index';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { UnlockType_Common_Enum as Unlock } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { CALENDAR } from '#rules/activities/calendar';
import { setSkillTrees } from '#rules/battle/skillTrees';
import { giftOf } from '#rules/payment/goods';
import { progressOf } from '#sandbox/common/taskProgress';
import type { Player } from '#sandbox/core/Player';
import { readTables } from '#sandbox/core/tables';
import { activities, rowsOf } from '#sandbox/features/activity/activity';
import { runOf } from '#sandbox/features/activity/runs';
import { billOf, placeOrder } from '#sandbox/features/payment/orders';
import { settle } from '#sandbox/features/payment/settle';
import { isUnlocked } from '#sandbox/features/player/unlocks';
import { vipOf } from '#sandbox/features/player/vip';
import { measurePlayerDamage } from '#test/harness/measurePlayerDamage';
import { playDays } from '#test/harness/playDays';
import type { SimulatedPlayer } from '#test/harness/SimulatedPlayer';

// Takes several seconds. They don't matter here, because the browser tests take longer anyway.

beforeAll(() => {
  readTables();
  setSkillTrees(SKILL_TREES);
});

/** Buys a gift if 代金券 (vouchers) cover its whole price. Returns whether they did. */
function buyForVouchers({ player }: SimulatedPlayer): boolean {
  const list = Code.TimeLimitGift;
  const gift = rowsOf(list).find(([, goods]) => goods === giftOf(6))!;
  const order = placeOrder({ player, activityType: list, key: `${gift[0]}` }, gift[1]);
  return billOf(player, order).price === 0 && settle(player, order.id);
}

test('within a month, a player who never pays opens all features, gains VIP levels, buys a gift a week with vouchers, and still helps by tapping', () => {
  const seen = new Set<Code>();
  const gifts: boolean[] = [];
  const helps: ReturnType<typeof measurePlayerDamage>[] = [];
  let player!: Player;
  const evening = (newcomer: SimulatedPlayer, day: number) => {
    player = newcomer.player;
    for (const { code } of activities()) if (runOf(player, code)) seen.add(code);
    if (day % 7 === 0) gifts.push(buyForVouchers(newcomer));
    if (day % 7 <= 2) helps.push(measurePlayerDamage(player));
  };
  playDays(30, { seed: 'sunny', evening });
  const closed = UnlockLO.store.getValues().filter(({ condition }) => !isUnlocked(player, condition));
  expect(closed.filter(({ condition }) => condition?.[0] !== Unlock.Enable).map(({ moduleId }) => moduleId)).toEqual(
    [],
  );
  const missed = CALENDAR.filter(({ code, isForMoney }) => !isForMoney && !seen.has(code));
  expect(missed.map(({ name }) => name)).toEqual([]);
  expect(gifts).toEqual([true, true, true, true]);
  expect(vipOf(player).vipLevel).toBe(2);
  expect(progressOf(player, {}, TaskSubType.RechargeMoney, [])).toBe(0);
  const taps = helps.map(({ tap }) => tap);
  expect([Math.min(...taps) > 0.001, Math.max(...taps) < 0.005], `ratio of the life of a boss that taps take: ${taps}`).toEqual([true, true]);
  const torches = helps.map(({ torch }) => torch);
  expect(Math.max(...torches), `torch damage relative to the damage of the heroes: ${torches}`).toBeLessThan(0.05);
});
