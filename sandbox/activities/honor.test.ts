import { expect, test } from 'vitest';
import { ActivityTaskLO } from '#config/tables/activity';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { honorLevels } from '#rules/activities/honor';
import { claimable } from '#rules/activities/passes';
import { targetOf } from '#rules/activities/tasks';
import { countProgress } from '#sandbox/common/taskProgress';
import { rowsOf } from '#sandbox/features/activity/activity';
import { mailsOf } from '#sandbox/features/mail';
import { PayingPlayer } from '#test/harness/PayingPlayer';

const [PASS, TASKS] = [Code.HonorOrder, Code.HonorOrderTask] as const;
const RUN = 14;
const DAY_OFF = 5;

test('counts every day of an honor run, mails unclaimed rewards at its end, and starts from zero after the pause', () => {
  const ann = new PayingPlayer(30, 200);
  const letters = () => mailsOf(ann.player).filter(({ key }) => key === Mail.EMailTypeHonorOrderRewards);
  const doTasks = () =>
    ann.dataOf(TASKS)!.tasks.map(({ code }) => {
      const { taskSubType, target } = ActivityTaskLO.get(code)!;
      countProgress(ann.player, taskSubType, targetOf({ target } as ActivityTaskLO)[0]);
      return code;
    });
  expect(ann.dataOf(TASKS), 'before the run starts').toBeUndefined();
  ann.signInAfter(8 * DAY);

  const levels = honorLevels(rowsOf(PASS)[1]);
  const days: number[] = [];
  for (let day = 1; day <= RUN; day++) {
    expect(ann.dataOf(TASKS)!.tasks.map(({ key }) => key)).toEqual([0, 0, 0, 0, 0]);
    if (day !== DAY_OFF) {
      const [first] = doTasks();
      ann.claim(TASKS, { id: first });
      expect(() => ann.claim(TASKS, { id: first }), 'a second tap').toThrow();
    }
    if (day === 3) ann.claim(PASS, { level: ann.dataOf(PASS)!.level });
    if (day === RUN) ann.buy(PASS);
    days.push(ann.dataOf(PASS)!.level);
    ann.signInAfter(DAY);
  }
  expect([days[0], days[9], days[RUN - 1]]).toEqual([0, 17, 22]);

  // Tasks of the last day still count: they have filled the chest a third time.
  const [letter] = letters();
  const state = {
    level: levels.length,
    isPurchase: true,
    targeted: [1, 2, 3, 4, 5].map((level) => ({ level, isBuyTarget: false })),
  };
  expect(letter.attachs).toEqual(claimable(levels, state));
  expect([ann.dataOf(PASS), ann.dataOf(TASKS)]).toEqual([undefined, undefined]);

  ann.signInAfter((RUN - 1) * DAY);
  expect(ann.dataOf(PASS)).toBeUndefined();
  ann.signInAfter(DAY);
  expect(ann.dataOf(PASS)).toEqual({ level: 0, exp: 0, isPurchase: false, targeted: [] });
  expect(letters()).toHaveLength(1);
});
