import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { DAY, HOUR } from '#define/Time';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { unmuteHomeNotifications } from '#test/harness/muteHomeNotifications';
import { HomeNotifications } from '../../common/HomeNotifications';
import { ActivityModule } from '../common/ActivityModule';
import type { ActView334 } from './ActView334';
import type { ActView345 } from './first/ActView345';

let game: FeatureHarness;
const now = () => TimerManager.Ins.getServerTime();

beforeEach(async () => {
  game = createFeatureHarness();
  await game.waitUntilOpen('HangUpView');
  await game.waitUntilIdle();
  unmuteHomeNotifications();
});
afterEach(() => game.end());

/** Simulates activity data of the server. `hours` contains the remaining hours by gift code. */
async function setGifts(
  hours: Readonly<Record<number, number>>,
  { quiet = [], targeted = [] }: { quiet?: number[]; targeted?: number[] } = {},
): Promise<void> {
  const endDt = now() + 9 * HOUR;
  const config = JSON.stringify(rowsOf(Code.PassGift));
  ActivityModule.Ins.setInfos([{ code: Code.PassGift, startDt: now(), endDt, config }] as never);
  const timeLimit = Object.fromEntries(
    Object.entries(hours).map(([code, left]) => [code, { endDt: now() + left * HOUR }]),
  );
  ActivityModule.Ins.setData(Code.PassGift, { targeted, timeLimit, extra: { quiet } });
  await game.waitUntilIdle();
}
const shownGiftCode = () => (UIMgr.Ins.getView('ActView334') as ActView334 | null)?.currentPack?.code;

test('new gifts open once, with the last one in front, unless the server mutes them or they have expired', async () => {
  await setGifts({ 1: 3, 2: 4, 3: -1 });
  expect(shownGiftCode()).toBe(2);
  UIMgr.Ins.close('ActView334');
  await game.waitUntilIdle();
  await setGifts({ 1: 3, 2: 4 });
  // A gift that must not open automatically doesn't replace another gift that is waiting to open.
  HomeNotifications.Ins.setLessonRunning(true);
  await setGifts({ 5: 4 });
  await setGifts({ 5: 4, 4: 4 }, { quiet: [4] });
  HomeNotifications.Ins.setLessonRunning(false);
  await game.waitUntil('it opens', () => shownGiftCode() === 5);
  UIMgr.Ins.close('ActView334');
  await game.waitUntilIdle();
  await setGifts({ 4: 4 }, { quiet: [4] });
  expect(game.isOpen('ActView334')).toBe(false);
  expect(game.errors).toEqual([]);
});

const blockers: [what: string, begin: () => void, end: () => void][] = [
  [
    'another panel',
    () => UIMgr.Ins.openByName('MailMainPanel', UILayerType.View),
    () => UIMgr.Ins.close('MailMainPanel'),
  ],
  ['a lesson', () => HomeNotifications.Ins.setLessonRunning(true), () => HomeNotifications.Ins.setLessonRunning(false)],
  [
    'a fight against a boss',
    () => HomeNotifications.Ins.protectBossFight(),
    () => HomeNotifications.Ins.endFightProtection(),
  ],
];
test.each(blockers)('new gifts open only after %s', async (_, begin, end) => {
  begin();
  await game.waitUntilIdle();
  await setGifts({ 1: 3 });
  expect(game.isOpen('ActView334')).toBe(false);
  end();
  await game.waitUntil('it opens', () => shownGiftCode() === 1);
});

test('a bought gift opens before the next one appears, and the panel closes after the last one', async () => {
  await setGifts({ 1: 3, 2: 4 });
  expect(shownGiftCode()).toBe(2);
  await setGifts({ 1: 3, 2: 4 }, { targeted: [2] });
  expect(shownGiftCode(), 'the bought gift stays visible while it opens').toBe(2);
  await game.waitUntil('the next gift appears', () => shownGiftCode() === 1);
  await setGifts({ 1: 3, 2: 4 }, { targeted: [2, 1] });
  await game.waitUntil('the panel is closed', () => !game.isOpen('ActView334'));
  expect([game.shownMessages, game.errors]).toEqual([[], []]);
});

test('an expired gift makes way for the other one, and the panel closes when both have expired', async () => {
  await setGifts({ 1: 3, 2: 4 });
  game.clock.step(4 * HOUR * 1000 - 5000);
  await game.waitUntilIdle();
  expect(shownGiftCode()).toBe(2);
  game.clock.step(20_000);
  await game.waitUntil('the panel is closed', () => !game.isOpen('ActView334'));
  expect(game.shownMessages).toContain('活动已结束');
});

test('the gift for new players closes without a message when it expires', async () => {
  const config = JSON.stringify(rowsOf(Code.NewRole));
  ActivityModule.Ins.setInfos([{ code: Code.NewRole, startDt: now(), endDt: now() + DAY, config }] as never);
  ActivityModule.Ins.setData(Code.NewRole, { targeted: [], giftL: [[1, now() + HOUR]] });
  ActivityModule.Ins.openViewByCode(Code.NewRole);
  await game.waitUntilOpen('ActView16');
  game.clock.step(HOUR * 1000);
  await game.waitUntil('the panel is closed', () => !game.isOpen('ActView16'));
  expect([game.shownMessages, game.errors]).toEqual([[], []]);
});

test('the first recharge closes after the last claim without a message', async () => {
  const { player } = game;
  const code = Code.Newfirstrecharge;
  player.world.transact(() => advanceToStage(player, 40));
  await game.waitUntil('the activity is open', () => ActivityModule.Ins.isOpen(code));
  const run = runOf(player, code)!;
  player.world.transact(() => Object.assign(runOf(player, code)!.state, { dt: run.startDt - 9 * DAY, taken: [1, 2] }));
  await game.waitUntilIdle();
  ActivityModule.Ins.openViewByCode(code);
  await game.waitUntilOpen('ActView345');
  (UIMgr.Ins.getView('ActView345') as ActView345).getRewardsList()[2].claim(3);
  await game.waitUntilOpen('CommonRewardView');
  expect([game.isOpen('ActView345'), game.shownMessages, game.errors]).toEqual([false, [], []]);
});
