import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { Action } from '../characters/rig/action';
import { bipedActions } from '../characters/rig/bipedActions';
import { lumpActions } from '../characters/rig/lumpActions';

/** When the blow of an action falls, and how long the figure needs afterwards. */
export interface Timing {
  blow: number;
  rest: number;
}

function timingOf({ bones, events = [] }: Action): Timing {
  const keys = Object.values(bones).flatMap((motion) => [motion?.turn, motion?.move, motion?.size].flat());
  const end = Math.max(...keys.map((key) => key?.[0] ?? 0));
  const blow = events.find(([, name]) => name === 'hit')?.[0];
  if (blow === undefined) throw new Error('Nobody is hit by this action.');
  return { blow, rest: end - blow };
}

export interface Timings {
  attack: Timing;
  skill: Timing;
}

const timingsOf = (actions: Readonly<Record<string, Action>>): Timings => ({
  attack: timingOf(actions[ROLE_ACTION.GJ]),
  skill: timingOf(actions[ROLE_ACTION.JN]),
});

/** Dogs and cats. */
export const BIPEDS = timingsOf(bipedActions('slash'));
/** All other foes. */
export const LUMPS = timingsOf(lumpActions('hop'));
