import type { Effects } from '../effect';
import { BOONS } from './boons';
import { CURSES } from './curses';
import { ELEMENTS } from './elements';
import { ENDS } from './ends';
import { HITS } from './hits';
import { MARKS } from './marks';
import { SHOTS } from './shots';

/** Effects of skills in a fight. Each has an animation with its own name. */
export const SKILL_EFFECTS: Effects = { ...HITS, ...SHOTS, ...ELEMENTS, ...CURSES, ...BOONS, ...MARKS, ...ENDS };

/** Whether the effect repeats until it is stopped. */
export const isEndless = (name: string) => name in SHOTS || name in MARKS;

export const battleSkeleton = (name: string) => `battle/spine/${name}/${name}`;
