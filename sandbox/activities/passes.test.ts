import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GetTaskAllReward_Task_C2S, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { claimable } from '#rules/activities/passes';
import { giftOf } from '#rules/payment/goods';
import { countProgress } from '#sandbox/common/taskProgress';
import { rowsOf } from '#sandbox/features/activity/activity';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { mailsOf } from '#sandbox/features/mail';
import { findOnSale } from '#sandbox/features/payment/registerOffers';
import * as tasks from '#sandbox/features/tasks/lists';
import { PayingPlayer } from '#test/harness/PayingPlayer';

const PASS = Code.ExperienceWarOrder;

/** Finishes the daily tasks and claims their rewards. */
function doTasks({ player, ask }: PayingPlayer): void {
  for (const { subType, target } of tasks.rowsOf(Type.Daily)) countProgress(player, subType, target?.[0]);
  ask(GetTaskAllReward_Task_C2S, { type: Type.Daily });
}

interface Habits {
  readonly daysAWeek: number;
  /** Day of the run on which the player buys the pass. */
  readonly buysOn?: number;
  /** Whether the player claims rewards every day. Otherwise they never claim any. */
  readonly claims: boolean;
  readonly level: number;
}

test.each<Habits>([
  { daysAWeek: 5, claims: true, level: 30 },
  { daysAWeek: 7, claims: true, buysOn: 3, level: 30 },
  { daysAWeek: 3, claims: false, level: 19 },
  { daysAWeek: 5, claims: true, buysOn: 30, level: 30 },
])('pays for every level reached: $daysAWeek days a week, bought on day $buysOn', (habits) => {
  const ann = new PayingPlayer();
  const standing = () => ann.dataOf(PASS)!;
  ann.signInAfter(2 * DAY);
  const levels = rowsOf(PASS)[0][4];
  let fetched = 0;
  let waiting = 0;
  let reached = 0;
  for (let day = 1; day <= 30; day++) {
    if (day % 7 < habits.daysAWeek) doTasks(ann);
    if (day === habits.buysOn) ann.buy(PASS);
    const { level } = standing();
    waiting = claimable(levels, standing()).length;
    if (habits.claims && waiting && day < 30) {
      ann.claim(PASS, { level });
      expect(() => ann.claim(PASS, { level }), 'a second tap').toThrow();
      fetched += waiting;
      waiting = 0;
    }
    reached = level;
    ann.signInAfter(DAY);
  }
  const letter = mailsOf(ann.player).find(({ theme }) => theme === '历练战令');
  expect(letter?.attachs?.length ?? 0).toBe(waiting);
  const pieces = levels.slice(0, reached).flatMap(([, free, paid]) => [...free, ...(habits.buysOn ? paid : [])]);
  expect([reached, fetched + waiting]).toEqual([habits.level, pieces.length]);
});

test('offers the stage pass again with fewer levels, but not if too few bosses are left', () => {
  const STAGES = Code.HangUpSystemWarOrder;
  const ann = new PayingPlayer(30, 60);
  const present = () => {
    const data = ann.dataOf(STAGES);
    return data && [data.orderCode, findOnSale({ player: ann.player, activityType: STAGES, key: '1' })?.goods];
  };
  ann.signInAfter(4 * DAY);
  expect(present()).toEqual([59, giftOf(30)]);
  advanceToStage(ann.player, 200);
  ann.signInAfter(30 * DAY);
  expect(present()).toBeUndefined();
  const letter = mailsOf(ann.player).find(({ theme }) => theme === '通关战令');
  expect(letter?.attachs).toHaveLength(15);
  ann.signInAfter(30 * DAY);
  expect(present()).toEqual([199, giftOf(18)]);
  advanceToStage(ann.player, 390);
  expect(present(), 'the running pass continues').toEqual([199, giftOf(18)]);
  ann.signInAfter(60 * DAY);
  expect(present()).toBeUndefined();
});
