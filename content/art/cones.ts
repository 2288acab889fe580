import { CLOTH_COLORS } from '../characters/draw/materials';
import { figureOf } from '../characters/figures';
import type { Job } from '../characters/looks';
import { drawAtRest, type Part } from '../characters/rig/figure';
import type { Character } from '../characters/roster';
import { at, attributes, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect } from './core';
import { star } from './marks';
import { plaster } from './plaster';

// This file draws dogs after a defeat. Each wears a protective cone in its own way. The cones are drawn around the
// middle of the head.

const [CONE_Y, CONE_RADIUS_X, CONE_RADIUS_Y] = [-10, 116, 82];
const HEAD_POSITION = [2, -136] as const;

const coneEllipse = (inset: number, fill: string, extraAttributes?: Parameters<typeof ellipse>[5]) =>
  ellipse(0, CONE_Y, CONE_RADIUS_X - inset, CONE_RADIUS_Y - inset * 0.82, fill, extraAttributes);

/** Calls `draw` for `count` points on a circle and joins the returned SVG texts. */
const drawAroundCircle = (count: number, draw: (x: number, y: number, degrees: number, i: number) => string) =>
  Array.from({ length: count }, (_, i) => {
    const angle = ((i + 0.5) * 2 * Math.PI) / count;
    return draw(Math.cos(angle), Math.sin(angle), (angle * 180) / Math.PI, i);
  }).join('');

/** Cone, drawn behind the head. */
function cone(edgeColor: string) {
  const folds = drawAroundCircle(14, (x, y) => {
    const [near, far] = [
      `${(x * 58).toFixed(0)} ${(y * 42 + 6).toFixed(0)}`,
      [x * (CONE_RADIUS_X - 13), y * (CONE_RADIUS_Y - 11) + CONE_Y],
    ];
    return `M${near}L${far.map((value) => value.toFixed(0)).join(' ')}`;
  });
  return (
    path('M-110 16C-94 56 -50 70 -34 84H34C50 70 94 56 110 16Z', gradient(['#D5E9F7', '#8FB8D6']), ink()) +
    rect(-12, 73, 24, 10, 5, '#fff', ink(3)) +
    coneEllipse(0, edgeColor, ink()) +
    coneEllipse(8, gradient(['#FFFFFF', '#DCEDF9'])) +
    ellipse(0, 4, 80, 56, '#A9CBE2', { opacity: 0.5 }) +
    line(folds, '#8FB8D6', 3, { opacity: 0.85 })
  );
}

const BITE_MARKS = [
  [-118, -26, 19],
  [-114, 8, 22],
  [-98, 40, 22],
] as const;

/** Cone behind a portrait of size 98. Origin: the centre. */
export const portraitCone = () => at(0, 5, cone('#4C9BEF'), [0.52, 0.72]);

/** Cone with bites out of its edge. */
function bittenCone(edgeColor: string) {
  const holes = BITE_MARKS.map(([x, y, radius]) => circle(x, y, radius, '#000')).join('');
  const edges = BITE_MARKS.map(([x, y, radius]) => circle(x, y, radius + 2.5, 'none', ink())).join('');
  const coneOutline = `M${-CONE_RADIUS_X} ${CONE_Y}A${CONE_RADIUS_X} ${CONE_RADIUS_Y} 0 0 1 ${CONE_RADIUS_X} ${CONE_Y}A${CONE_RADIUS_X} ${CONE_RADIUS_Y} 0 0 1 ${-CONE_RADIUS_X} ${CONE_Y}Z`;
  const mask = `<mask${attributes({ id: 'taste' })}>${rect(-140, -120, 280, 240, 0, '#fff')}${holes}</mask>`;
  return mask + group(cone(edgeColor) + clip(coneOutline, edges), { mask: 'url(#taste)' });
}

/** Cone that is decorated as a flower. */
const flowerCone = (edgeColor: string) =>
  drawAroundCircle(14, (x, y, degrees, i) =>
    at(x * 112, CONE_Y + y * 80, ellipse(0, 0, 30, 19, i % 2 ? '#FFB0CB' : '#FF8FB5', ink()), 1, degrees),
  ) + cone(edgeColor);

/** Cone that is worn as a hat. */
const coneHat = () =>
  path('M-92 -30L-34 -134H30L92 -30Z', gradient(['#F4FAFF', '#B9D6EC']), ink()) +
  path('M-92 -30C-70 -54 70 -54 92 -30C70 -12 -70 -12 -92 -30Z', '#4C9BEF', ink()) +
  ellipse(-2, -134, 32, 9, '#8FB8D6', ink(4.4)) +
  at(0, -84, star(14)) +
  line('M-54 -62L-32 -108', '#fff', 5);

/** Dog food in the cone. */
function kibbleInCone() {
  const rows = [
    [52, -88, 88, 9],
    [66, -74, 74, 8],
    [80, -50, 50, 6],
  ];
  const kibblePieces = rows.flatMap(([y, from, to, count]) =>
    Array.from({ length: count }, (_, i) => {
      const x = from + ((to - from) * i) / (count - 1);
      const bit =
        circle(0, 0, 14, gradient(['#E5A763', '#A9652F']), ink(3.4)) +
        ellipse(-4, -5, 4, 2.6, '#fff', { opacity: 0.5 });
      return at(x, y - x ** 2 / 330 + (i % 2) * 3, bit);
    }),
  );
  return clip(
    `M${8 - CONE_RADIUS_X} ${CONE_Y}A${CONE_RADIUS_X - 8} ${CONE_RADIUS_Y - 7} 0 0 0 ${CONE_RADIUS_X - 8} ${CONE_Y}Z`,
    kibblePieces.join(''),
  );
}

/** Piece of the cone between the teeth. */
const coneInMouth = () =>
  path('M-14 30H36L47 58Q11 76 -25 58Z', gradient(['#FFFFFF', '#D3E6F5']), ink(4.4)) +
  path('M-22 50Q11 66 44 50L47 58Q11 76 -25 58Z', '#FFB52E', ink(4)) +
  line('M-24 30Q-7 39 11 32Q29 39 46 30M11 21V32', INK, 4.8);

const openMouth = () =>
  path('M-12 27Q0 32 11 26Q22 32 34 27C36 44 28 56 11 56C-6 56 -14 44 -12 27Z', '#8E2B2B', ink(4)) +
  path('M-2 49Q11 36 24 49Q18 54 11 54Q3 54 -2 49Z', '#FF8F8A') +
  path('M-7 29.5l5 9l5 -8ZM20 30.5l5 8l5 -9Z', '#fff', ink(2.4)) +
  line('M-14 26Q0 33 11 25Q22 33 36 26', INK, 4.4);

interface DefeatLook {
  /** Draws the cone behind the head. */
  cone?: (edgeColor: string) => string;
  /** Draws something in front of the dog. */
  front?: () => string;
  /** Replaces the dog's hat. */
  hat?: () => string;
  mouth?: () => string;
  eyes?: 'happy' | 'closed';
}

const DEFEAT_LOOKS: Record<Job, DefeatLook> = {
  warrior: { cone, mouth: openMouth, front: () => at(9.5, -8, plaster(0.76, -8)) + at(44, -50, plaster(0.9, 38)) },
  tank: { cone: bittenCone, mouth: coneInMouth, eyes: 'happy' },
  assassin: { cone, eyes: 'closed' },
  mage: { hat: coneHat },
  support: { cone: flowerCone, hat: () => '', eyes: 'happy' },
  shooter: { cone, front: kibbleInCone, eyes: 'happy' },
};

/** Dog after a lost fight. Origin: the feet. */
export function defeatedDog(character: Character): string {
  const { job } = character;
  const defeatLook = DEFEAT_LOOKS[job];
  const omittedParts = new Set(['weapon', ...(defeatLook.hat ? ['hat', 'ribbon'] : [])]);
  const dressed = figureOf(character)
    .parts.filter(({ name }) => !omittedParts.has(name))
    .flatMap((part): Part[] => {
      const { name, drawing } = part;
      if (name === 'mouth' && defeatLook.mouth) return [{ ...part, drawing: defeatLook.mouth() }];
      if (name === 'eyes' && defeatLook.eyes && typeof drawing !== 'string')
        return [{ ...part, drawing: drawing[defeatLook.eyes] }];
      const coneDrawing = name === 'collar' ? defeatLook.cone?.(CLOTH_COLORS[job][0]) : undefined;
      return coneDrawing ? [part, { name: 'cone', bone: 'neck', drawing: coneDrawing, at: HEAD_POSITION }] : [part];
    });
  return drawAtRest(dressed) + at(...HEAD_POSITION, (defeatLook.hat?.() ?? '') + (defeatLook.front?.() ?? ''));
}
