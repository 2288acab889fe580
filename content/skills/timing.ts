import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { Action } from '../characters/rig/action';
import { bipedActions } from '../characters/rig/bipedActions';
import { softBodyActions } from '../characters/rig/softBodyActions';

function hitTimeOf({ events = [] }: Action): number {
  const hitTime = events.find(([, name]) => name === 'hit')?.[0];
  if (hitTime === undefined) throw new Error('The action has no "hit" event');
  return hitTime;
}

/** Seconds from the start of an action until it hits, for the ordinary attack and for the skill. */
export interface Timings {
  attack: number;
  skill: number;
}

const timingsOf = (actions: Readonly<Record<string, Action>>): Timings => ({
  attack: hitTimeOf(actions[ROLE_ACTION.GJ]),
  skill: hitTimeOf(actions[ROLE_ACTION.JN]),
});

/** Timings of dogs and cats. */
export const BIPED_TIMINGS = timingsOf(bipedActions('slash'));
/** Timings of all enemies except cats. */
export const SOFT_BODY_TIMINGS = timingsOf(softBodyActions('hop'));
