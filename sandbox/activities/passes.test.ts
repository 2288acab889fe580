/*
 * Plays whole pass runs with a simulated customer and compares the claimed and mailed rewards with
 * the pass table. The first test covers the pass whose levels come from daily tasks, and the
 * second covers the pass whose levels are campaign stages.
 */
import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GetTaskAllReward_Task_C2S, TaskType_Task_Enum as Type } from '#proxy/TaskProto';
import { getClaimablePassRewards } from '#rules/activities/passes';
import { getGiftProductId } from '#rules/payment/goods';
import { countProgress } from '#sandbox/common/taskProgress';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { advanceToStage } from '#sandbox/features/campaign/stages';
import { mailsOf } from '#sandbox/features/mail';
import { findPaidOffer } from '#sandbox/features/payment/registerPaidOffers';
import * as tasks from '#sandbox/features/tasks/taskLists';
import { PayingPlayer } from '#test/harness/PayingPlayer';

const PASS = Code.ExperienceWarOrder;

/** Finishes the daily tasks and claims their rewards. */
function finishDailyTasks({ player, ask }: PayingPlayer): void {
  for (const { subType, target } of tasks.taskRowsOf(Type.Daily)) countProgress(player, subType, target?.[0]);
  ask(GetTaskAllReward_Task_C2S, { type: Type.Daily });
}

interface PlayerHabits {
  readonly daysAWeek: number;
  /** Day of the run on which the player buys the pass. */
  readonly buysOn?: number;
  /** Whether the player claims rewards every day. If false, the player never claims any. */
  readonly claims: boolean;
  readonly level: number;
}

// The third player never claims, so all rewards have to come by mail. The last one buys on the
// final day, when the loop no longer claims, so the paid rewards of all reached levels have to
// come by mail.
test.each<PlayerHabits>([
  { daysAWeek: 5, claims: true, level: 30 },
  { daysAWeek: 7, claims: true, buysOn: 3, level: 30 },
  { daysAWeek: 3, claims: false, level: 19 },
  { daysAWeek: 5, claims: true, buysOn: 30, level: 30 },
])(
  'pays the rewards of all reached levels to a player who plays $daysAWeek days a week and buys the pass on day $buysOn',
  (habits) => {
    const client = new PayingPlayer();
    const readPassData = () => client.dataOf(PASS)!;
    client.waitAndSignIn(2 * DAY);
    const levels = rowsOf(PASS)[0][4];
    let claimedCount = 0;
    let unclaimedCount = 0;
    let reachedLevel = 0;
    for (let day = 1; day <= 30; day++) {
      // With 5 days a week, the remainders 0 to 4 count as playing days: the player plays on days
      // 1 to 4 and 7, and pauses on days 5 and 6.
      if (day % 7 < habits.daysAWeek) finishDailyTasks(client);
      if (day === habits.buysOn) client.buy(PASS);
      const { level } = readPassData();
      unclaimedCount = getClaimablePassRewards(levels, readPassData()).length;
      // Nothing is claimed on day 30, so whatever is open then must turn up in the mail.
      if (habits.claims && unclaimedCount && day < 30) {
        client.claim(PASS, { level });
        expect(() => client.claim(PASS, { level }), 'a second tap').toThrow();
        claimedCount += unclaimedCount;
        unclaimedCount = 0;
      }
      reachedLevel = level;
      client.waitAndSignIn(DAY);
    }
    const rewardMail = mailsOf(client.player).find(({ theme }) => theme === '历练战令');
    // A missing mail counts as zero attachments, which is right only if nothing was left
    // unclaimed.
    expect(rewardMail?.attachs?.length ?? 0).toBe(unclaimedCount);
    const expectedRewards = levels
      .slice(0, reachedLevel)
      .flatMap(([, free, paid]) => [...free, ...(habits.buysOn ? paid : [])]);
    expect([reachedLevel, claimedCount + unclaimedCount]).toEqual([habits.level, expectedRewards.length]);
  },
);

test('offers the stage pass again with fewer levels, but not if too few bosses are left', () => {
  const STAGE_PASS = Code.HangUpSystemWarOrder;
  const client = new PayingPlayer(30, 60);
  const readStagePass = () => {
    const data = client.dataOf(STAGE_PASS);
    // Yields undefined when the pass isn't running. Otherwise it gives the number of stages passed
    // at the start of the run, and the product of the paid side.
    return (
      data && [data.orderCode, findPaidOffer({ player: client.player, activityType: STAGE_PASS, key: '1' })?.goods]
    );
  };
  client.waitAndSignIn(4 * DAY);
  expect(readStagePass()).toEqual([59, getGiftProductId(30)]);
  advanceToStage(client.player, 200);
  client.waitAndSignIn(30 * DAY);
  expect(readStagePass()).toBeUndefined();
  const rewardMail = mailsOf(client.player).find(({ theme }) => theme === '通关战令');
  expect(rewardMail?.attachs).toHaveLength(15);
  client.waitAndSignIn(30 * DAY);
  // The new run starts from 199 passed stages and sells a different product, because the player
  // has had this pass before.
  expect(readStagePass()).toEqual([199, getGiftProductId(18)]);
  // After 389 stages too few bosses are left for a new pass. That condition doesn't stop a run
  // that has already begun, but it prevents the next one.
  advanceToStage(client.player, 390);
  expect(readStagePass(), 'the running pass continues').toEqual([199, getGiftProductId(18)]);
  client.waitAndSignIn(60 * DAY);
  expect(readStagePass()).toBeUndefined();
});
