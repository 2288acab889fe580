import { expect, test } from 'vitest';
import { REWARD_STATUS } from '#define/Reward';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { toTaskCode } from '#rules/activities/tasks';
import { readTables } from '#sandbox/core/tables';
import { runActivity } from '#test/gallery/activities';
import { signInDays, signInOf } from './signInDays';

readTables();

const { AVAILABLE, RECEIVED, UNAVAILABLE } = REWARD_STATUS;
const CODE = Code.SevenLoginDay;
const [first, second, third] = [3, 1, 2].map((position) => toTaskCode(CODE, position));

test.each([
  ['each day since the start counts', {}, [RECEIVED, AVAILABLE, UNAVAILABLE]],
  ['only days on which the player signed in count', { extra: { day: 1 } }, [RECEIVED, UNAVAILABLE, UNAVAILABLE]],
])('days keep the order of the activity config, and %s', (_, serverData, status) => {
  const config = ['', [[first], [second], [third]]] as const;
  // The activity began yesterday.
  runActivity(CODE, { config, data: { tasks: [{ code: first, targeted: true }, { code: second }], ...serverData } });
  expect(signInOf(CODE).days.map(({ code }) => code)).toEqual([first, second, third]);
  expect(signInDays(CODE).map((day) => day.status)).toEqual(status);
});
