import { ROLE_ACTION } from '#extension/component/modelEnums';
import type { Action } from '../characters/rig/action';
import { bipedActions } from '../characters/rig/bipedActions';
import { lumpActions } from '../characters/rig/softBodyActions';

function hitTimeOf({ events = [] }: Action): number {
  const blow = events.find(([, name]) => name === 'hit')?.[0];
  if (blow === undefined) throw new Error('Nobody is hit by this action.');
  return blow;
}

/** Seconds from the start of each action until its hit. */
export interface Timings {
  attack: number;
  skill: number;
}

const timingsOf = (actions: Readonly<Record<string, Action>>): Timings => ({
  attack: hitTimeOf(actions[ROLE_ACTION.GJ]),
  skill: hitTimeOf(actions[ROLE_ACTION.JN]),
});

/** For dogs and cats. */
export const BIPEDS = timingsOf(bipedActions('slash'));
/** For all other enemies. */
export const LUMPS = timingsOf(lumpActions('hop'));
