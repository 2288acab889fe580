/*
 * Assembles each face once, while the module loads, by joining shared eyes, brows and cheeks with
 * a mouth of its own. The helpers are constants, so they must stay above their first use. The
 * features are centred near x = 2 or 3, not 0.
 */
import { circle, ellipse, INK, ink, line, path } from './core';

// This file draws the faces of relics, which are fed like babies. Origin: middle of the face.

const drawBothSides = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);
/**
 * The highlights have the same offset in both eyes, so the light seems to come from one side.
 */
const eye = (x: number) =>
  ellipse(x, 0, 15, 19, '#2A130D') +
  path(`M${x - 11.5} 5A12 15 0 0 0 ${x + 11.5} 5A15 12 0 0 1 ${x - 11.5} 5Z`, '#8A4B2B') +
  ellipse(x + 3, -8, 7, 7.5, '#fff') +
  circle(x - 5, 8, 3, '#fff', { opacity: 0.9 });
const openEyes = eye(-36) + eye(40);
const closedEyes = line('M-50 4Q-36 -14 -22 4M26 4Q40 -14 54 4', INK, 6.5);
/**
 * A smaller y raises the brows: -34 is 8 pixels higher than -26.
 */
const brows = (y: number) => line(`M-52 ${y}Q-40 ${y - 6} -28 ${y - 1}M56 ${y}Q44 ${y - 6} 32 ${y - 1}`, INK, 6);
const cheeks = (size = 1) =>
  drawBothSides((side) => ellipse(2 + 62 * side, 22, 13 * size, 8 * size, '#FF6F5C', { opacity: 0.5 }));
/**
 * Must come after the mouth, which would otherwise cover it.
 */
const tooth = (y: number) => path(`M-4 ${y}V${y + 8}H10V${y}Z`, '#fff', ink(2.6));
const crumb = (x: number, y: number) => circle(x, y, 4.4, '#FFC23D', ink(3));

export const MOODS = {
  hungry:
    openEyes +
    brows(-26) +
    cheeks() +
    path('M-18 20C-18 12 22 12 24 20C28 44 18 54 3 54C-12 54 -22 44 -18 20Z', '#8E2B2B', ink()) +
    path('M-12 43Q3 28 18 43Q12 51 3 51Q-6 51 -12 43Z', '#FF8F8A') +
    tooth(17),
  wide:
    openEyes +
    brows(-34) +
    cheeks() +
    path('M-32 20C-32 8 36 8 38 20C44 58 26 72 3 72C-20 72 -38 58 -32 20Z', '#8E2B2B', ink()) +
    path('M-22 57Q3 34 28 57Q20 68 3 68Q-14 68 -22 57Z', '#FF8F8A') +
    tooth(12),
  chewing:
    closedEyes +
    brows(-26) +
    cheeks(1.7) +
    line('M-28 30Q-14 46 3 32Q20 46 34 30', INK, 6) +
    crumb(-20, 56) +
    crumb(30, 52) +
    crumb(8, 62),
  full: closedEyes + cheeks() + ellipse(3, 36, 12, 14, '#8E2B2B', ink()) + ellipse(3, 43, 7, 5, '#FF8F8A'),
} as const;
