import { CLOTH } from '../characters/draw/materials';
import { figureOf } from '../characters/figures';
import type { Job } from '../characters/looks';
import { type Part, restDrawing } from '../characters/rig/figure';
import type { Character } from '../characters/roster';
import { at, attributes, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect } from './core';
import { star } from './marks';
import { plaster } from './plaster';

// Dogs after a defeat. Each wears a protective cone in its own way. Drawn around the middle of the head.

const [MIDDLE, RX, RY] = [-10, 116, 82];
const HEAD = [2, -136] as const;

const disc = (inset: number, fill: string, more?: Parameters<typeof ellipse>[5]) =>
  ellipse(0, MIDDLE, RX - inset, RY - inset * 0.82, fill, more);

/** Calls `draw` for points on a circle and joins the SVG texts. */
const around = (count: number, draw: (x: number, y: number, degrees: number, i: number) => string) =>
  Array.from({ length: count }, (_, i) => {
    const angle = ((i + 0.5) * 2 * Math.PI) / count;
    return draw(Math.cos(angle), Math.sin(angle), (angle * 180) / Math.PI, i);
  }).join('');

/** Cone, drawn behind the head. */
function cone(trim: string) {
  const folds = around(14, (x, y) => {
    const [near, far] = [`${(x * 58).toFixed(0)} ${(y * 42 + 6).toFixed(0)}`, [x * (RX - 13), y * (RY - 11) + MIDDLE]];
    return `M${near}L${far.map((value) => value.toFixed(0)).join(' ')}`;
  });
  return (
    path('M-110 16C-94 56 -50 70 -34 84H34C50 70 94 56 110 16Z', gradient(['#D5E9F7', '#8FB8D6']), ink()) +
    rect(-12, 73, 24, 10, 5, '#fff', ink(3)) +
    disc(0, trim, ink()) +
    disc(8, gradient(['#FFFFFF', '#DCEDF9'])) +
    ellipse(0, 4, 80, 56, '#A9CBE2', { opacity: 0.5 }) +
    line(folds, '#8FB8D6', 3, { opacity: 0.85 })
  );
}

const BITES = [
  [-118, -26, 19],
  [-114, 8, 22],
  [-98, 40, 22],
] as const;

/** Cone behind a portrait of size 98. Origin: the centre. */
export const portraitCone = () => at(0, 5, cone('#4C9BEF'), [0.52, 0.72]);

/** Cone with bites out of its edge. */
function bitten(trim: string) {
  const holes = BITES.map(([x, y, radius]) => circle(x, y, radius, '#000')).join('');
  const edges = BITES.map(([x, y, radius]) => circle(x, y, radius + 2.5, 'none', ink())).join('');
  const whole = `M${-RX} ${MIDDLE}A${RX} ${RY} 0 0 1 ${RX} ${MIDDLE}A${RX} ${RY} 0 0 1 ${-RX} ${MIDDLE}Z`;
  const mask = `<mask${attributes({ id: 'taste' })}>${rect(-140, -120, 280, 240, 0, '#fff')}${holes}</mask>`;
  return mask + group(cone(trim) + clip(whole, edges), { mask: 'url(#taste)' });
}

/** Cone that is decorated as a flower. */
const flower = (trim: string) =>
  around(14, (x, y, degrees, i) =>
    at(x * 112, MIDDLE + y * 80, ellipse(0, 0, 30, 19, i % 2 ? '#FFB0CB' : '#FF8FB5', ink()), 1, degrees),
  ) + cone(trim);

/** Cone that is worn as a hat. */
const hat = () =>
  path('M-92 -30L-34 -134H30L92 -30Z', gradient(['#F4FAFF', '#B9D6EC']), ink()) +
  path('M-92 -30C-70 -54 70 -54 92 -30C70 -12 -70 -12 -92 -30Z', '#4C9BEF', ink()) +
  ellipse(-2, -134, 32, 9, '#8FB8D6', ink(4.4)) +
  at(0, -84, star(14)) +
  line('M-54 -62L-32 -108', '#fff', 5);

/** Dog food in the cone. */
function snack() {
  const rows = [
    [52, -88, 88, 9],
    [66, -74, 74, 8],
    [80, -50, 50, 6],
  ];
  const bits = rows.flatMap(([y, from, to, count]) =>
    Array.from({ length: count }, (_, i) => {
      const x = from + ((to - from) * i) / (count - 1);
      const bit =
        circle(0, 0, 14, gradient(['#E5A763', '#A9652F']), ink(3.4)) +
        ellipse(-4, -5, 4, 2.6, '#fff', { opacity: 0.5 });
      return at(x, y - x ** 2 / 330 + (i % 2) * 3, bit);
    }),
  );
  return clip(`M${8 - RX} ${MIDDLE}A${RX - 8} ${RY - 7} 0 0 0 ${RX - 8} ${MIDDLE}Z`, bits.join(''));
}

/** Piece of the cone between the teeth. */
const morsel = () =>
  path('M-14 30H36L47 58Q11 76 -25 58Z', gradient(['#FFFFFF', '#D3E6F5']), ink(4.4)) +
  path('M-22 50Q11 66 44 50L47 58Q11 76 -25 58Z', '#FFB52E', ink(4)) +
  line('M-24 30Q-7 39 11 32Q29 39 46 30M11 21V32', INK, 4.8);

const complaint = () =>
  path('M-12 27Q0 32 11 26Q22 32 34 27C36 44 28 56 11 56C-6 56 -14 44 -12 27Z', '#8E2B2B', ink(4)) +
  path('M-2 49Q11 36 24 49Q18 54 11 54Q3 54 -2 49Z', '#FF8F8A') +
  path('M-7 29.5l5 9l5 -8ZM20 30.5l5 8l5 -9Z', '#fff', ink(2.4)) +
  line('M-14 26Q0 33 11 25Q22 33 36 26', INK, 4.4);

interface Shame {
  /** Parts drawn behind the head, and in front of everything. */
  cone?: (trim: string) => string;
  front?: () => string;
  /** Replaces the dog's hat. */
  hat?: () => string;
  mouth?: () => string;
  eyes?: 'happy' | 'closed';
}

const SHAMES: Record<Job, Shame> = {
  warrior: { cone, mouth: complaint, front: () => at(9.5, -8, plaster(0.76, -8)) + at(44, -50, plaster(0.9, 38)) },
  tank: { cone: bitten, mouth: morsel, eyes: 'happy' },
  assassin: { cone, eyes: 'closed' },
  mage: { hat },
  support: { cone: flower, hat: () => '', eyes: 'happy' },
  shooter: { cone, front: snack, eyes: 'happy' },
};

/** Dog after a lost fight. Origin: the feet. */
export function defeatedDog(character: Character): string {
  const { job } = character;
  const shame = SHAMES[job];
  const own = new Set(['weapon', ...(shame.hat ? ['hat', 'ribbon'] : [])]);
  const dressed = figureOf(character)
    .parts.filter(({ name }) => !own.has(name))
    .flatMap((part): Part[] => {
      const { name, drawing } = part;
      if (name === 'mouth' && shame.mouth) return [{ ...part, drawing: shame.mouth() }];
      if (name === 'eyes' && shame.eyes && typeof drawing !== 'string')
        return [{ ...part, drawing: drawing[shame.eyes] }];
      const worn = name === 'collar' ? shame.cone?.(CLOTH[job][0]) : undefined;
      return worn ? [part, { name: 'cone', bone: 'neck', drawing: worn, at: HEAD }] : [part];
    });
  return restDrawing(dressed) + at(...HEAD, (shame.hat?.() ?? '') + (shame.front?.() ?? ''));
}
