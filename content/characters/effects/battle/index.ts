import type { Effects } from '../effect';
import { BOONS } from './boons';
import { CURSES } from './curses';
import { ELEMENTS } from './elements';
import { DESTRUCTION_EFFECTS } from './ends';
import { HITS } from './hits';
import { MARKS } from './marks';
import { PROJECTILES } from './shots';

/** Effects of skills in a fight. Each has an animation with its own name. */
export const SKILL_EFFECTS: Effects = {
  ...HITS,
  ...PROJECTILES,
  ...ELEMENTS,
  ...CURSES,
  ...BOONS,
  ...MARKS,
  ...DESTRUCTION_EFFECTS,
};

/** Whether the effect repeats until it is stopped. */
export const isEndless = (name: string) => name in PROJECTILES || name in MARKS;

export const battleSkeleton = (name: string) => `battle/spine/${name}/${name}`;
