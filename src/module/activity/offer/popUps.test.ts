import { afterEach, beforeEach, expect, test } from 'vitest';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { DAY, HOUR } from '#define/Time';
import { UILayerType } from '#extension/view/layers';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { rowsOf } from '#sandbox/features/activity/activity';
import { runOf } from '#sandbox/features/activity/runs';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { createFeatureHarness, type FeatureHarness } from '#test/harness/createFeatureHarness';
import { unmuteHomeNotifications } from '#test/harness/quiet';
import { HomeNotifications } from '../../common/HomeNotifications';
import { ActivityModule } from '../common/ActivityModule';
import type { ActView334 } from './ActView334';
import type { ActView345 } from './first/ActView345';

let play: FeatureHarness;
const now = () => TimerManager.Ins.getServerTime();

beforeEach(async () => {
  play = createFeatureHarness();
  await play.untilOpen('HangUpView');
  await play.waitUntilIdle();
  unmuteHomeNotifications();
});
afterEach(() => play.end());

/** Simulates activity data of the server. `hours` contains the remaining hours by gift code. */
async function tell(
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
  await play.waitUntilIdle();
}
const shown = () => (UIMgr.Ins.getView('ActView334') as ActView334 | null)?.pack?.code;

test('new gifts open once, with the last one in front, unless the server mutes them or they have expired', async () => {
  await tell({ 1: 3, 2: 4, 3: -1 });
  expect(shown()).toBe(2);
  UIMgr.Ins.close('ActView334');
  await play.waitUntilIdle();
  await tell({ 1: 3, 2: 4 });
  // A muted gift doesn't take the place of a waiting one.
  HomeNotifications.Ins.setLessonRunning(true);
  await tell({ 5: 4 });
  await tell({ 5: 4, 4: 4 }, { quiet: [4] });
  HomeNotifications.Ins.setLessonRunning(false);
  await play.until('it opens', () => shown() === 5);
  UIMgr.Ins.close('ActView334');
  await play.waitUntilIdle();
  await tell({ 4: 4 }, { quiet: [4] });
  expect(play.isOpen('ActView334')).toBe(false);
  expect(play.errors).toEqual([]);
});

const waits: [what: string, begin: () => void, end: () => void][] = [
  [
    'another panel',
    () => UIMgr.Ins.openByName('MailMainPanel', UILayerType.View),
    () => UIMgr.Ins.close('MailMainPanel'),
  ],
  ['a lesson', () => HomeNotifications.Ins.setLessonRunning(true), () => HomeNotifications.Ins.setLessonRunning(false)],
  ['a fight against a boss', () => HomeNotifications.Ins.holdForBoss(), () => HomeNotifications.Ins.releaseBoss()],
];
test.each(waits)('new gifts open only after %s', async (_, begin, end) => {
  begin();
  await play.waitUntilIdle();
  await tell({ 1: 3 });
  expect(play.isOpen('ActView334')).toBe(false);
  end();
  await play.until('it opens', () => shown() === 1);
});

test('a bought gift opens before the next one appears, and the panel closes after the last one', async () => {
  await tell({ 1: 3, 2: 4 });
  expect(shown()).toBe(2);
  await tell({ 1: 3, 2: 4 }, { targeted: [2] });
  expect(shown(), 'the bought gift stays visible while it opens').toBe(2);
  await play.until('the next gift appears', () => shown() === 1);
  await tell({ 1: 3, 2: 4 }, { targeted: [2, 1] });
  await play.until('the panel is closed', () => !play.isOpen('ActView334'));
  expect([play.shownMessages, play.errors]).toEqual([[], []]);
});

test('an expired gift makes way for the other one, and the panel closes when both have expired', async () => {
  await tell({ 1: 3, 2: 4 });
  play.clock.step(4 * HOUR * 1000 - 5000);
  await play.waitUntilIdle();
  expect(shown()).toBe(2);
  play.clock.step(20_000);
  await play.until('the panel is closed', () => !play.isOpen('ActView334'));
  expect(play.shownMessages).toContain('活动已结束');
});

test('the gift for new players closes without a message when it expires', async () => {
  const config = JSON.stringify(rowsOf(Code.NewRole));
  ActivityModule.Ins.setInfos([{ code: Code.NewRole, startDt: now(), endDt: now() + DAY, config }] as never);
  ActivityModule.Ins.setData(Code.NewRole, { targeted: [], giftL: [[1, now() + HOUR]] });
  ActivityModule.Ins.openViewByCode(Code.NewRole);
  await play.untilOpen('ActView16');
  play.clock.step(HOUR * 1000);
  await play.until('the panel is closed', () => !play.isOpen('ActView16'));
  expect([play.shownMessages, play.errors]).toEqual([[], []]);
});

test('the first recharge closes after the last claim without a message', async () => {
  const { player } = play;
  const code = Code.Newfirstrecharge;
  player.world.transact(() => advanceToStage(player, 40));
  await play.until('the activity is open', () => ActivityModule.Ins.isOpen(code));
  const run = runOf(player, code)!;
  player.world.transact(() => Object.assign(runOf(player, code)!.state, { dt: run.startDt - 9 * DAY, taken: [1, 2] }));
  await play.waitUntilIdle();
  ActivityModule.Ins.openViewByCode(code);
  await play.untilOpen('ActView345');
  (UIMgr.Ins.getView('ActView345') as ActView345).getRewardsList()[2].take(3);
  await play.untilOpen('CommonRewardView');
  expect([play.isOpen('ActView345'), play.shownMessages, play.errors]).toEqual([false, [], []]);
});
