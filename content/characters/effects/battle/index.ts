import type { Effects } from '../effect';
import { BOONS } from './boons';
import { CURSES } from './curses';
import { ELEMENTS } from './elements';
import { ENDS } from './ends';
import { HITS } from './hits';
import { MARKS } from './marks';
import { SHOTS } from './shots';

/** What skills show on the field. Each has an animation of its own name. */
export const SKILL_EFFECTS: Effects = { ...HITS, ...SHOTS, ...ELEMENTS, ...CURSES, ...BOONS, ...MARKS, ...ENDS };

/** Goes on until somebody ends it. */
export const isEndless = (name: string) => name in SHOTS || name in MARKS;

export const battleSkeleton = (name: string) => `battle/spine/${name}/${name}`;
