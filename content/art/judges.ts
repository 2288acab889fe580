import { at, circle, ellipse, gradient, ink, line, path, rect, stroke } from './core';
import { dressed, withoutParts } from './heads';
import type { GradientColors } from './palette';
import { boneOutline } from './wardrobe';

// This file draws three judges who sit with their backs to a stage. A judge who is convinced turns the chair round.

const RED: GradientColors = ['#F2583C', '#B42A1D'];
const BLUE: GradientColors = ['#7C86B8', '#434C86'];
const CHAIR_OUTLINE = 'M-104 -30C-118 -180 -92 -268 0 -272C92 -268 118 -180 104 -30Z';
const drawBothSides = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);

const chairFoot = () =>
  ellipse(0, 44, 118, 22, '#0A1538', { opacity: 0.45 }) +
  rect(-12, -20, 24, 58, 6, gradient(['#C9D2E8', '#7F8BB0'], 'right'), ink()) +
  path('M-74 46C-74 26 74 26 74 46Z', gradient(['#E4EAF8', '#8E99BC']), ink());

/** Parts of each judge that are visible above the back of the chair. */
const VISIBLE_PARTS = [
  () =>
    drawBothSides((side) => circle(58 * side, -268, 34, gradient(['#FFE3DC', '#F2BDB4']), ink(6))) +
    circle(0, -292, 42, gradient(['#FFE3DC', '#F2BDB4']), ink(6)),
  () =>
    drawBothSides((side) =>
      path(
        `M${side * 18} -262C${side * 30} -300 ${side * 62} -306 ${side * 78} -284C${side * 92} -262 ${side * 86} -240 ${side * 70} -232Z`,
        ...([gradient(['#C9D3E2', '#8C9BB4']), ink(6)] as const),
      ),
    ),
  () =>
    drawBothSides((side) =>
      path(
        `M${side * 12} -250C${side * 16} -290 ${side * 40} -326 ${side * 64} -334C${side * 80} -306 ${side * 84} -260 ${side * 76} -220Z`,
        ...([gradient(['#6B5A9E', '#463A75']), ink(6)] as const),
      ),
    ),
] as const;

/** Ears of a judge behind the chair. */
export const judgeEars = (judge: 0 | 1 | 2) => VISIBLE_PARTS[judge]();

/** Chair from behind. Origin: the foot. */
export const chairBack = () =>
  chairFoot() +
  path(CHAIR_OUTLINE, gradient(BLUE), ink(6)) +
  path('M-84 -60C-92 -170 -74 -236 0 -242C74 -236 92 -170 84 -60Z', 'none', {
    ...stroke('#AEB7E6', 4),
    'stroke-dasharray': '10 8',
    opacity: 0.7,
  }) +
  at(0, -190, path(boneOutline(112, 36), '#5D67A4', stroke('#AEB7E6', 3.4)), 1, -8) +
  path(
    'M-108 -60C-112 10 -92 20 0 20C92 20 112 10 108 -60C60 -40 -60 -40 -108 -60Z',
    ...([gradient(['#6872AE', '#3C447A']), ink(5.4)] as const),
  );

const HIDDEN_PARTS = ['weapon', 'cape', 'tail', 'legFar', 'legNear', 'pawNear', 'pawFar'];
export const JUDGES = ['poodle_sweet', 'bulldog_pirate', 'boss_cat'] as const;

/** Chair from the front with its judge, without the paws. Origin: the foot. */
export const chairFront = (judge: 0 | 1 | 2) =>
  chairFoot() +
  path(CHAIR_OUTLINE, gradient(RED), ink(6)) +
  path('M-80 -34C-92 -170 -70 -238 0 -242C70 -238 92 -170 80 -34Z', gradient(['#8E1B12', '#C4301F'])) +
  rect(-82, -70, 164, 90, 10, '#8E1B12') +
  at(0, 6, dressed(JUDGES[judge], withoutParts(...HIDDEN_PARTS), 'happy', 'shout'), 1.06) +
  path(
    'M-110 -64C-110 -80 -84 -82 -80 -66L-74 -14H74L80 -66C84 -82 110 -80 110 -64L104 16C104 34 -104 34 -104 16Z',
    ...([gradient(['#FF8A68', '#C4301F']), ink(6)] as const),
  ) +
  rect(-84, -4, 130, 5, 2.5, '#fff', { opacity: 0.4 });

export const judgePaws = () => drawBothSides((side) => circle(side * 40, 0, 15, '#fff', ink()));

/** Curtains and floor of the stage. Exceeds the shortest supported screen by `extraHeight` above and below. */
export function stage(extraHeight: number) {
  const curtain = drawBothSides((side) => {
    const x = (from: number) => 360 + side * from;
    return (
      path(
        `M${x(380)} ${-extraHeight - 10}H${x(250)}C${x(262)} 200 ${x(300)} 420 ${x(330)} 800H${x(380)}Z`,
        gradient(['#D8392A', '#8E1B12']),
      ) +
      line(
        `M${x(286)} ${-extraHeight}C${x(296)} 220 ${x(320)} 420 ${x(342)} 780M${x(322)} ${-extraHeight}C${x(330)} 200 ${x(344)} 420 ${x(354)} 760`,
        ...(['#6E1710', 7, { opacity: 0.45 }] as const),
      )
    );
  });
  return (
    curtain +
    ellipse(360, 760, 520, 90, '#0F235C', { opacity: 0.5 }) +
    path('M0 716C180 680 540 680 720 716V900H0Z', gradient(['#F0A94E', '#B4652A'])) +
    path('M0 716C180 680 540 680 720 716V728C540 692 180 692 0 728Z', '#FFE0A0') +
    rect(0, 884, 720, 40, 0, gradient(['#8A4520', '#5A2A14'])) +
    rect(0, 880, 720, 8, 0, '#FFD08A')
  );
}
