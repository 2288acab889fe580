import { expect, test } from 'vitest';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { claimable } from '#rules/activities/passes';
import { Customer } from '#test/harness/Customer';
import { rowsOf } from '../features/activity/activity';
import { mailsOf } from '../features/mail';
import { grant } from '../trade';

const PASS = Code.ExperienceWarOrder;
/** So many points bring a player who does all of his daily tasks. */
const A_DAY = 210;

interface Habits {
  readonly daysAWeek: number;
  /** The day of the run on which he buys the pass. */
  readonly buysOn?: number;
  /** He fetches what he has reached each day, or never. */
  readonly claims: boolean;
  readonly level: number;
}

test.each<Habits>([
  { daysAWeek: 5, claims: true, level: 30 },
  { daysAWeek: 7, claims: true, buysOn: 3, level: 30 },
  { daysAWeek: 3, claims: false, level: 19 },
  { daysAWeek: 5, claims: true, buysOn: 30, level: 30 },
])('nothing that was reached is lost: $daysAWeek days a week, bought on day $buysOn', (habits) => {
  const ann = new Customer();
  const standing = () => ann.dataOf(PASS)!;
  ann.comeAfter(2 * DAY);
  const levels = rowsOf(PASS)[0][4];
  let fetched = 0;
  let waiting = 0;
  let reached = 0;
  for (let day = 1; day <= 30; day++) {
    const points: Parameters<typeof grant>[1] = [[Entity.EEntityTypeExp, Exp.EExpTypeExperienceWarOrder, A_DAY]];
    if (day % 7 < habits.daysAWeek) grant(ann.player, points);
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
    ann.comeAfter(DAY);
  }
  const letter = mailsOf(ann.player).find(({ theme }) => theme === '历练战令');
  expect(letter?.attachs?.length ?? 0).toBe(waiting);
  const pieces = levels.slice(0, reached).flatMap(([, free, paid]) => [...free, ...(habits.buysOn ? paid : [])]);
  expect([reached, fetched + waiting]).toEqual([habits.level, pieces.length]);
});
