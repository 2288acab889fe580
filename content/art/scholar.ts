import { at, ellipse, INK, ink, line, path, stroke } from './core';
import { dressed } from './heads';

const SCHOLAR_ID = 'collie_scholar';

/** Collie that reads the rules aloud, or has fallen asleep over them. Feet at (0, 0). */
export const scholar = (isAwake: boolean) =>
  ellipse(0, -1, 34, 6, INK, { opacity: 0.24 }) +
  at(0, 0, dressed(SCHOLAR_ID, {}, isAwake ? 'open' : 'closed', isAwake ? 'shout' : 'rest'), 0.52, isAwake ? 0 : 5) +
  (isAwake ? '' : path('M44 -112H58L46 -98H60M66 -128H76L68 -118H78', 'none', stroke('#7FA7D8', 4.4)));

/** Page that the scholar turns. The fold of his book is at (0, 0). */
export const turningPage = () =>
  path('M2 20C8 14 16 13 24 14L22 -8C14 -9 7 -8 2 -3Z', '#FFF7E2', ink(2.6)) + line('M7 2L18 0M7 8L18 6', '#C98F6A', 2);
