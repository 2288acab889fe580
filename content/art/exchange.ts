import { breedShape } from '../characters/draw/breeds';
import { laughingEyes, mouthDrawings } from '../characters/draw/face';
import { EAR_DRAWINGS, headWithoutFace } from '../characters/draw/head';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { label } from './lettering';
import { paw } from './marks';
import { BRASS, BUTTONS, type GradientColors, RED, STEEL } from './palette';
import * as scenery from './scenery';
import { sticker } from './stickers';
import { boneOutline } from './wardrobe';

// This file draws the exchange of diamonds for food as a kitchen scale. A corgi sits on its pan.

const CORGI = breedShape('corgi');
const { fur, pale } = CORGI;
const drawBothSides = (draw: (side: 1 | -1) => string) => draw(-1) + draw(1);

const poultryLeg = (size: number, ink = 4.5) => sticker('poultry-leg', size, ink);

/** Head of the laughing corgi. Origin: middle of the head. */
export const corgiHead = () =>
  at(4, 0, EAR_DRAWINGS.big(CORGI), [-0.9, 1]) +
  EAR_DRAWINGS.big(CORGI) +
  headWithoutFace(CORGI) +
  mouthDrawings(CORGI).shout +
  laughingEyes();

const BODY_OUTLINE = 'M-26 -104C-44 -86 -70 -52 -66 -14C-64 6 -40 10 4 10C48 10 72 6 74 -14C78 -52 52 -86 34 -104Z';
const SOLE_OUTLINE = 'M-24 6C-26 -14 -18 -30 0 -30C18 -30 26 -14 24 6C22 20 12 24 0 24C-12 24 -22 20 -24 6Z';
const PAD_COLOR = '#F7A79B';

const sole = () =>
  path(SOLE_OUTLINE, pale, ink()) +
  ellipse(0, 7, 11, 9, PAD_COLOR) +
  ellipse(-12, -8, 4.6, 6, PAD_COLOR) +
  ellipse(0, -14, 4.8, 6.4, PAD_COLOR) +
  ellipse(12, -8, 4.6, 6, PAD_COLOR);

const arm = (side: 1 | -1) => {
  const x = (offset: number) => 4 + offset * side;
  return path(
    `M${x(34)} -88C${x(58)} -84 ${x(66)} -62 ${x(56)} -46C${x(48)} -36 ${x(34)} -36 ${x(24)} -42L${x(22)} -62C${x(30)} -62 ${x(34)} -66 ${x(30)} -74Z`,
    fur,
    ink(),
  );
};

const hand = (x: number, y: number, side: 1 | -1) =>
  circle(x, y, 13, pale, ink()) +
  line(`M${x - 6 * side} ${y - 4}h${-5 * side}M${x - 6 * side} ${y + 3}h${-5 * side}`, INK, 2.6);

/** Price tag that says "free gift". */
const priceTag = () =>
  at(
    -96,
    -168,
    path('M-34 -18H30L40 -2V24H-34Z', '#FFFDF4', ink(4)) +
      at(-3, 3, label('赠品', 26, '#D23A25', INK, 0)) +
      circle(31, -6, 3.4, INK),
    1,
    -10,
  ) + line('M-66 -179Q-74 -194 -66 -208', INK, 3);

/** Corgi that hugs a piece of meat or, if `isFull`, has eaten everything. Origin: the seat. */
export function corgiOnScale(isFull: boolean) {
  const bodyScale = isFull ? 1.22 : 1;
  const belly =
    path(BODY_OUTLINE, fur, ink()) +
    clip(
      BODY_OUTLINE,
      ellipse(6, -30, isFull ? 52 : 40, 56, pale) +
        path('M-80 -110H-34C-56 -70 -58 -30 -40 20H-90Z', INK, { opacity: 0.1 }),
    ) +
    path(BODY_OUTLINE, 'none', ink());
  const armsAndFood = isFull
    ? arm(-1) + hand(32, -46, 1) + hand(-24, -46, -1) + line('M2 -18q4 5 8 0', INK, 3.4)
    : at(14, -54, poultryLeg(136, 5), 1, 92) + hand(44, -60, 1) + arm(-1) + hand(-20, -46, -1);
  return (
    at(0, 0, belly, [bodyScale, 1]) +
    drawBothSides((side) => at(4 + 56 * bodyScale * side, -10, sole(), 1, 14 * side)) +
    path('M-30 -104C-14 -90 22 -90 38 -104L38 -88C22 -76 -14 -76 -30 -90Z', RED[0], ink(4.4)) +
    circle(-6, -80, 7.5, gradient(BRASS), ink(3.6)) +
    arm(1) +
    at(2, -146, corgiHead()) +
    armsAndFood +
    priceTag()
  );
}

/** Food on the pan, from back to front: x, height above the pan, angle. */
// biome-ignore format: as many to a line as fit
const FOOD_HEAP = [
  [-92, 74, 30], [-132, 60, 150], [-112, 44, 80], [-156, 34, 20], [-78, 34, 120], [-184, 14, 130], [-136, 14, 60],
  [-98, 6, 150], [96, 66, -70], [136, 62, 60], [108, 40, 10], [160, 34, -60], [80, 30, 40], [186, 12, 10],
  [142, 14, -40], [102, 6, 70],
] as const;

/** Pan with food. Origin: middle of the rim. */
export const pan = () =>
  path('M-40 20H40L58 54H-58Z', gradient(['#DCE6F4', '#8497B8']), ink(4.5)) +
  path('M-220 0C-214 24 -170 34 -130 34H130C170 34 214 24 220 0Z', gradient(STEEL), ink()) +
  ellipse(0, 0, 220, 17, gradient(['#C4D1E6', '#F4F8FF']), ink()) +
  FOOD_HEAP.map(([x, y, angle]) => at(x, -y, poultryLeg(76), 1, angle)).join('');

const OUTER_RADIUS = 142;
const INNER_RADIUS = 84;
const point = (radius: number, degrees: number) => {
  const angle = (degrees * Math.PI) / 180;
  return `${(Math.sin(angle) * radius).toFixed(1)} ${(-Math.cos(angle) * radius).toFixed(1)}`;
};

/**
 * Colours of the dial's sectors. The first sector stands for the base yield. The badges of the rewards have the same
 * colours as the sectors.
 */
const SECTOR_COLORS: readonly GradientColors[] = [
  ['#FFF6E2', '#F1D9A8'],
  BUTTONS.purple.face,
  BUTTONS.blue.face,
  BUTTONS.green.face,
];

/** Semicircular dial. Origin: the axle of the needle. */
const dial = () =>
  path('M-156 8V0A156 156 0 0 1 156 0V8Z', '#FFFDF4', ink()) +
  SECTOR_COLORS.map((colors, i) => {
    const [from, to] = [45 * i - 90, 45 * i - 45];
    const outline = `M${point(OUTER_RADIUS, from)}A${OUTER_RADIUS} ${OUTER_RADIUS} 0 0 1 ${point(OUTER_RADIUS, to)}L${point(INNER_RADIUS, to)}A${INNER_RADIUS} ${INNER_RADIUS} 0 0 0 ${point(INNER_RADIUS, from)}Z`;
    return path(outline, gradient(colors), ink(3.6));
  }).join('');

const SCALE_OUTLINE = 'M-178 40V0A178 166 0 0 1 178 0V40Z';

/** Scale without pan and needle, with space for the minimum yield in its base. Origin: the axle of the needle. */
export const kitchenScale = () =>
  path(SCALE_OUTLINE, gradient(['#FF7A5C', '#C4301F']), ink(6)) +
  clip(SCALE_OUTLINE, path('M-200 -180H-110C-176 -80 -176 60 -170 200H-200Z', INK, { opacity: 0.14 })) +
  dial() +
  rect(-294, 31, 588, 112, 28, INK, { opacity: 0.28 }) +
  rect(-294, 24, 588, 112, 28, gradient(['#F2583C', '#B92B1E']), ink()) +
  rect(-270, 30, 540, 4, 2, '#fff', { opacity: 0.4 }) +
  rect(-280, 40, 560, 82, 18, gradient(['#42200F', '#5A3020']), ink(4));

/** Needle in the shape of a bone. Pivot: 0, 0. */
export const needle = () =>
  path('M-8 0L-6 -40H6L8 0Z', '#C4301F', ink(4)) +
  at(0, -54, path(boneOutline(54, 17), gradient(BRASS), ink(4)), 1, 90);

export const axle = () => circle(0, 0, 22, gradient(['#FF7A5C', '#C4301F']), ink(4.5)) + at(0, 0, paw('#FFE7A0'), 0.62);

const SKY: readonly Stop[] = [
  [0, '#43B4F2'],
  [0.6, '#9FE0FB'],
  [1, '#FFF0C6'],
];

/** Landscape behind the scale, down to the edge of the counter. */
export function scaleBackground() {
  const landscape =
    rect(0, 0, 636, 686, 0, gradient(SKY)) +
    at(318, 190, scenery.rays(520, 18, '#FFF8D6', 0.5), 1, 6) +
    scenery.scatter(
      [
        [70, 144, 0.7],
        [574, 98, 0.8],
      ],
      scenery.cloud,
    ) +
    path('M0 686V388L68 298L148 368L248 278L358 388L458 298L548 368L636 308V686Z', gradient(['#B9C9F2', '#D6E6F6'])) +
    at(50, 422, scenery.castle(), 0.56) +
    path('M0 686V418C158 388 458 388 636 418V686Z', gradient(['#A5DC86', '#6FBC54'])) +
    at(550, 424, scenery.pine(), 0.8) +
    at(598, 428, scenery.pine(), 0.66);
  const counter = rect(0, 666, 636, 24, 0, gradient(['#E3A468', '#A8683C'])) + line('M0 666H636M0 690H636', INK, 4.5);
  return clip(boxOutline(4, 4, 628, 720, 17), landscape) + counter;
}

/** Positions and angles of the bones that are left when the corgi has eaten everything. */
// biome-ignore format: as many to a line as fit
const BONES = [[-196, -2, 20], [-150, -22, 80], [-134, 12, -20], [156, -20, 10], [200, 0, 70], [142, 14, 50]] as const;

export const leftovers = () =>
  ellipse(4, 2, 236, 28, '#0A1638', { opacity: 0.5 }) +
  BONES.map(([x, y, angle]) => at(x + 4, y - 6, sticker('bone', 60, 4), 1, angle)).join('') +
  at(0, 0, corgiOnScale(true), 1.12);

export const diamondIcon = () => sticker('gem-stone', 74, 4.5);
export const foodIcon = () => at(0, 0, poultryLeg(76), 1, -130);
