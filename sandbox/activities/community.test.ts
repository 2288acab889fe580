/*
 * Reports community totals as the client would and checks how they become task progress, claims
 * and mailed rewards. CommunityMember wraps the requests and addresses tasks by their position
 * within the activity. The tests rely on two kinds of progress: counts such as likes start again
 * each day, while sign-in days are kept until a round of seven is claimed.
 */
import { expect, test } from 'vitest';
import { item } from '#content/tables/items';
import { DAY } from '#define/Time';
import {
  GetCommonReward_Activity_C2S as Claim,
  EActivityType_Activity_Enum as Code,
  DoCommonOperation_Activity_C2S as Operation,
} from '#proxy/ActivityProto';
import { ReadMail_Mail_C2S } from '#proxy/MailProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { SIGN_IN_DAYS } from '#rules/activities/community';
import type { ActivityTask } from '#rules/activities/tasks';
import { amountOf } from '#sandbox/common/trade';
import { handleSignIn } from '#sandbox/core/playerEvents';
import { readTables } from '#sandbox/core/tables';
import { findActivity } from '#sandbox/features/activity/registerActivity';
import { runOf } from '#sandbox/features/activity/runs';
import { SimulatedPlayer } from '#test/harness/SimulatedPlayer';

readTables();

const CODE = Code.GameCommunityTask;

class CommunityMember extends SimulatedPlayer {
  constructor() {
    super();
    handleSignIn(this.player);
  }

  reportTotals(totals: unknown): void {
    this.ask(Operation, { code: CODE, jsonArgs: JSON.stringify({ totals }) });
  }

  claim(position: number): void {
    // Task codes are the activity's code followed by two digits, so position 1 of activity 335 is
    // task 33501.
    this.ask(Claim, { code: CODE, jsonArgs: JSON.stringify({ id: 100 * CODE + position }) });
  }

  nextDay(): void {
    this.wait(DAY);
    handleSignIn(this.player);
  }

  /** Returns the activity's task with the given number, in the format of the client. */
  taskAt(position: number): ActivityTask | undefined {
    const data = findActivity(CODE)!.dataOf(this.player, runOf(this.player, CODE)!) as { tasks: ActivityTask[] };
    return data.tasks.find((task) => task.code === 100 * CODE + position);
  }

  ownedAmount(name: 'cookie' | 'call'): number {
    const [type, code] = item(name);
    return amountOf(this.player, type, code);
  }
}

test('sends unclaimed rewards by mail at the end of the day, but keeps sign-in days', () => {
  const member = new CommunityMember();
  const amountBefore = member.ownedAmount('cookie');
  member.reportTotals([
    [TaskSubType.ActivityGameCommunitySignIn, 1],
    [TaskSubType.ActivityGameCommunityLike, 3],
  ]);
  member.nextDay();
  member.ask(ReadMail_Mail_C2S, {});
  // The mail brings 3 cookies for the likes, whose count is back at 0. The sign-in task keeps its
  // key of 1 and stays unclaimed, because settling leaves it out.
  expect([member.ownedAmount('cookie') - amountBefore, member.taskAt(42)?.key, member.taskAt(1)]).toEqual([
    3,
    0,
    { code: 33501, key: 1, isTarget: false },
  ]);
});

test("counts seven sign-in days, which needn't be consecutive, then starts again", () => {
  const member = new CommunityMember();
  const amountBefore = member.ownedAmount('call');
  for (let day = 1; day <= SIGN_IN_DAYS; day++) {
    // The total is 1 on each of these days and must count anew each time, since reports are
    // compared together with their day number.
    member.reportTotals([[TaskSubType.ActivityGameCommunitySignIn, 1]]);
    // The key equals the number of sign-in days so far, so on day 3 the task for day 4 is still
    // out of reach.
    expect(() => member.claim(day + 1)).toThrow();
    member.claim(day);
    member.nextDay();
    // The second step leaves a day without a sign-in between two reports, which must not break the
    // round.
    member.nextDay();
  }
  expect(member.ownedAmount('call') - amountBefore).toBe(1);
  member.reportTotals([[TaskSubType.ActivityGameCommunitySignIn, 1]]);
  // The eighth sign-in finds all seven days claimed, so it clears the round and counts as day 1 of
  // the next. That makes task 1 claimable again and removes the claimed mark from task 2.
  expect([member.taskAt(1), member.taskAt(2)?.isTarget]).toEqual([{ code: 33501, key: 1, isTarget: false }, false]);
});

test.each([
  [undefined],
  ['many'],
  [[[TaskSubType.ActivityGameCommunityLike]]],
  [[[TaskSubType.ActivityGameCommunityLike, -3]]],
  [[[TaskSubType.ActivityGameCommunityLike, '9']]],
  [[[TaskSubType.ActivityGameCommunityLike, 1e300]]],
  [[[TaskSubType.HangUpBoss, 3], null]],
])('ignores the invalid totals %j', (totals) => {
  const member = new CommunityMember();
  member.reportTotals(totals);
  // Each entry fails a check in readTotals: it isn't an array, its task type isn't counted here,
  // or its total is missing, negative, a string or beyond the safe integers.
  expect([41, 42, 43, 44, 45].map((position) => member.taskAt(position)?.key)).toEqual([0, 0, 0, 0, 0]);
  // A valid report afterwards counts in full, which shows that the rejected one was not stored as
  // the last report.
  member.reportTotals([[TaskSubType.ActivityGameCommunityLike, 3]]);
  expect(member.taskAt(42)?.key).toBe(3);
});
