import type { Effects } from '../effect';
import { DEBUFF_EFFECTS } from './debuffEffects';
import { DESTRUCTION_EFFECTS } from './destructionEffects';
import { ELEMENT_EFFECTS } from './elements';
import { HIT_EFFECTS } from './hits';
import { BUFF_MARKS } from './marks';
import { PROJECTILES } from './projectiles';
import { SUPPORT_EFFECTS } from './supportEffects';

/** Effects of skills in a fight. Each has an animation with its own name. */
export const SKILL_EFFECTS: Effects = {
  ...HIT_EFFECTS,
  ...PROJECTILES,
  ...ELEMENT_EFFECTS,
  ...DEBUFF_EFFECTS,
  ...SUPPORT_EFFECTS,
  ...BUFF_MARKS,
  ...DESTRUCTION_EFFECTS,
};

/** Whether the effect repeats until it is stopped. */
export const isEndless = (name: string) => name in PROJECTILES || name in BUFF_MARKS;

export const battleSkeleton = (name: string) => `battle/spine/${name}/${name}`;
