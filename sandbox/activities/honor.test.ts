/*
 * Follows one player through a whole run of the honor pass and the pause after it. The player
 * finishes daily tasks, whose points raise the level of the pass, and leaves most rewards
 * unclaimed, so that the mail at the end can be compared with what the rules say is still due.
 */
import { expect, test } from 'vitest';
import { ActivityTaskLO } from '#config/tables/activity';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { getHonorLevels } from '#rules/activities/honor';
import { getClaimablePassRewards } from '#rules/activities/passes';
import { targetOf } from '#rules/activities/tasks';
import { countProgress } from '#sandbox/common/taskProgress';
import { rowsOf } from '#sandbox/features/activity/registerActivity';
import { mailsOf } from '#sandbox/features/mail';
import { PayingPlayer } from '#test/harness/PayingPlayer';

const [PASS, TASKS] = [Code.HonorOrder, Code.HonorOrderTask] as const;
const RUN_DAYS = 14;
const SKIPPED_DAY = 5;

test('counts every day of the honor pass, mails unclaimed rewards at its end, and starts the next pass from zero', () => {
  const client = new PayingPlayer(30, 200);
  const rewardMails = () => mailsOf(client.player).filter(({ key }) => key === Mail.EMailTypeHonorOrderRewards);
  // Counts the full target of each task in one step and returns the codes of the tasks. Finishing
  // doesn't claim them: the loop below claims only the first.
  const finishTasks = () =>
    client.dataOf(TASKS)!.tasks.map(({ code }) => {
      const { taskSubType, target } = ActivityTaskLO.get(code)!;
      countProgress(client.player, taskSubType, targetOf({ target } as ActivityTaskLO)[0]);
      return code;
    });
  expect(client.dataOf(TASKS), 'before the run starts').toBeUndefined();
  client.waitAndSignIn(8 * DAY);

  const levels = getHonorLevels(rowsOf(PASS)[1]);
  const days: number[] = [];
  for (let day = 1; day <= RUN_DAYS; day++) {
    // The five tasks start again at 0 each day, even though those of the day before were finished.
    expect(client.dataOf(TASKS)!.tasks.map(({ key }) => key)).toEqual([0, 0, 0, 0, 0]);
    if (day !== SKIPPED_DAY) {
      const [firstTask] = finishTasks();
      client.claim(TASKS, { id: firstTask });
      expect(() => client.claim(TASKS, { id: firstTask }), 'a second tap').toThrow();
    }
    // The pass isn't bought yet, so this claims only the free rewards up to the level reached by
    // then, which is 5.
    if (day === 3) client.claim(PASS, { level: client.dataOf(PASS)!.level });
    // Buying on the last day makes the paid rewards of all reached levels due at once, including
    // levels 1 to 5.
    if (day === RUN_DAYS) client.buy(PASS);
    days.push(client.dataOf(PASS)!.level);
    client.waitAndSignIn(DAY);
  }
  // Index 0 is day 1, index 9 is day 10 and index 13 is day 14.
  expect([days[0], days[9], days[RUN_DAYS - 1]]).toEqual([0, 17, 22]);

  // The points from the last day's tasks still count, so the player has reached the last level of the pass.
  const [rewardMail] = rewardMails();
  const state = {
    level: levels.length,
    isPurchase: true,
    targeted: [1, 2, 3, 4, 5].map((level) => ({ level, isBuyTarget: false })),
  };
  expect(rewardMail.attachs).toEqual(getClaimablePassRewards(levels, state));
  expect([client.dataOf(PASS), client.dataOf(TASKS)]).toEqual([undefined, undefined]);

  // The last pass through the loop already moved the clock to the end of the run. The pass stays
  // closed for 13 more days and returns on the 14th, so a new run starts 28 days after the
  // previous one.
  client.waitAndSignIn((RUN_DAYS - 1) * DAY);
  expect(client.dataOf(PASS)).toBeUndefined();
  client.waitAndSignIn(DAY);
  expect(client.dataOf(PASS)).toEqual({ level: 0, exp: 0, isPurchase: false, targeted: [] });
  // The second run has only begun, so there is still just the mail from the first.
  expect(rewardMails()).toHaveLength(1);
});
