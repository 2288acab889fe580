import * as boxes from '../boxes';
import { at, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect, type Stop, stroke } from '../core';
import { sparkle, star } from '../marks';
import { LEGENDARY_QUALITY } from '../palette';
import { centeredPicture, type Picture, picture, stretchedPicture } from '../picture';
import { castle, halos, scatter } from '../scenery';
import { sticker } from '../stickers';

const uiPath = (name: string) => `hero/ui/star/${name}`;

const SKY_COLORS: readonly Stop[] = [
  [0, '#16246E'],
  [0.5, '#2F4DB4'],
  [1, '#79A9EA'],
];
const NIGHT_COLOR = '#1B2873';
const RIM_STROKE = stroke('#C8F0FF', 4.5);
const FUR_GRADIENT = gradient(['#6D8BEE', '#3A4DB6']);
const [WIDTH, FLOOR_Y] = [636, 454];

const HALO_RINGS = [
  [238, 0.08],
  [206, 0.1],
] as const;

const CRATER_POSITIONS = [
  [-124, -32, 22, 26],
  [-138, 54, 13, 15],
  [118, -92, 17, 20],
  [-106, 112, 18, 14],
] as const;

/** Bite marks in the moon: x, y and radius. */
const BITE_MARKS = [
  [185, 22, 27],
  [146, 40, 22],
  [135, 74, 22],
  [148, 108, 22],
  [180, 68, 44],
] as const;

const TWINKLING_STARS = [
  [32, 156, 7],
  [108, 148, 5],
  [562, 154, 6],
  [118, 32, 5],
  [518, 32, 6],
] as const;

/** Full moon with a bite taken out of it. */
function moon() {
  const biteMask = (name: string, margin: number) =>
    `<mask id="${name}">${rect(-200, -200, 400, 400, 0, '#fff')}${BITE_MARKS.map(([x, y, r]) => circle(x, y, r + margin, '#000')).join('')}</mask>`;
  const moonSurface =
    circle(0, 0, 172, gradient(['#FFFBE2', '#FFDC82'])) +
    CRATER_POSITIONS.map(([x, y, rx, ry]) => ellipse(x, y, rx, ry, '#F5CE70', { opacity: 0.55 })).join('');
  return (
    halos(HALO_RINGS, '#FFF3C0') +
    biteMask('bite', 0) +
    biteMask('crust', 7) +
    group(circle(0, 0, 172, '#EFAF45'), { mask: 'url(#bite)' }) +
    group(moonSurface, { mask: 'url(#crust)' })
  );
}

/** Body of the sleeping star dog, on whose back the heroes stand. Origin: the ground. */
function sleepingStarDog() {
  const paw = (x: number) =>
    path(
      `M${x - 34} 0C${x - 38} -22 ${x - 18} -27 ${x} -27C${x + 22} -27 ${x + 32} -16 ${x + 28} 0Z`,
      gradient(['#8FAAF8', '#5671D4']),
      RIM_STROKE,
    ) + line(`M${x + 6} -12V-3M${x + 17} -12V-3`, '#C8F0FF', 3);
  return (
    path(
      'M-246 -34C-290 -40 -306 -80 -300 -112C-297 -124 -282 -124 -280 -112C-276 -88 -262 -78 -232 -78Z',
      FUR_GRADIENT,
      RIM_STROKE,
    ) +
    path(
      'M-262 0C-284 -52 -262 -98 -206 -102C-120 -108 60 -108 150 -100C190 -96 206 -60 200 0Z',
      FUR_GRADIENT,
      RIM_STROKE,
    ) +
    path('M-262 0C-280 -48 -244 -78 -206 -74C-170 -70 -158 -34 -178 0Z', gradient(['#7D9AF4', '#4C63C8']), RIM_STROKE) +
    paw(-176) +
    paw(150)
  );
}

function nightScene() {
  return (
    rect(0, 0, WIDTH, FLOOR_Y, 0, gradient(SKY_COLORS)) +
    at(318, 204, moon()) +
    scatter(
      TWINKLING_STARS.map(([x, y, r]) => [x, y, r / 10] as const),
      () => sparkle(10),
    ) +
    at(124, 369, castle(['#8FA6EA', '#5F7AD0'], ['#6A6FD0', '#5158B4']), 0.62) +
    at(318, FLOOR_Y - 2, sleepingStarDog()) +
    ellipse(324, FLOOR_Y - 99, 72, 11, NIGHT_COLOR, { opacity: 0.45 }) +
    rect(0, FLOOR_Y - 4, WIDTH, 4, 0, INK)
  );
}

const HEAD_OUTLINE = 'M-62 6C-64 -36 -38 -56 0 -56C40 -56 66 -34 66 6C66 36 40 50 2 50C-38 50 -62 36 -62 6Z';
const HANGING_EAR =
  'M-34 -50C-62 -58 -86 -38 -88 -2C-89 24 -82 46 -68 46C-54 44 -54 18 -52 -4C-50 -22 -44 -38 -34 -50Z';
const RAISED_EAR =
  'M-34 -48C-62 -50 -92 -62 -104 -44C-112 -30 -98 -10 -78 -6C-62 -3 -52 -8 -48 -14C-46 -28 -42 -38 -34 -48Z';

const closedEye = (x: number) => line(`M${x - 13} -1Q${x} 9 ${x + 13} -1`, NIGHT_COLOR, 6.5);
const openEye = (x: number) =>
  ellipse(x, -4, 13, 15, '#F4FAFF') +
  circle(x - 4, -9, 8, NIGHT_COLOR) +
  circle(x - 6, -12, 2.6, '#fff') +
  line(`M${x - 14} -19Q${x} -27 ${x + 15} -17`, NIGHT_COLOR, 5.5);
/** Half-open eye. */
const halfOpenEye = (x: number) =>
  path(`M${x - 13} 0Q${x} -10 ${x + 13} 0Q${x} 8 ${x - 13} 0Z`, '#F4FAFF') +
  circle(x - 2, 0, 4.5, NIGHT_COLOR) +
  line(`M${x - 14} 0Q${x} -11 ${x + 14} 0`, NIGHT_COLOR, 5.5);

const letterZ = (x: number, y: number, size: number) =>
  line(`M${x} ${y}h${size}l${-size} ${size}h${size}`, INK, size * 0.7) +
  line(`M${x} ${y}h${size}l${-size} ${size}h${size}`, '#FFF6B8', size * 0.34);

const CRUMB_POSITIONS = [
  [44, 26, 7],
  [-14, 30, 5],
  [36, 42, 5],
] as const;

/** Head of the star dog after 0 to 4 awakenings. First one eye opens, then the other, then the ear rises. */
function starDogHead(awakenings: number) {
  const left = awakenings > 2 ? openEye(-14) : closedEye(-15);
  const right = [closedEye, halfOpenEye, openEye][Math.min(awakenings, 2)](39);
  const isEarRaised = awakenings > 3;
  const mouth = isEarRaised
    ? path('M-4 33Q17 38 38 33Q36 50 17 50Q-2 50 -4 33Z', '#C9385A', stroke(NIGHT_COLOR, 4.6))
    : line('M-4 34Q8 42 17 33Q26 42 38 34', NIGHT_COLOR, 4.6);
  const mask = ellipse(14, 32, 46, 32, '#BBD0FF', { opacity: 0.75 });
  const face = path(HEAD_OUTLINE, gradient(['#86A2F8', '#4D66CE']), RIM_STROKE) + clip(HEAD_OUTLINE, mask);
  const ear = path(isEarRaised ? RAISED_EAR : HANGING_EAR, gradient(['#5570D6', '#33459F']), RIM_STROKE);
  const nose =
    path('M3 16C3 8 10 7 17 7C24 7 30 8 30 16C30 24 22 29 17 29C11 29 3 24 3 16Z', NIGHT_COLOR) +
    ellipse(12, 13, 5, 3, '#fff', { opacity: 0.7 });
  const crumbs = CRUMB_POSITIONS.map(([x, y, size]) => rect(x, y, size, size * 0.85, 2, '#FFE08A')).join('');
  const snoreLetters = awakenings === 0 ? letterZ(-46, -80, 12) + letterZ(-24, -106, 17) : '';
  return centeredPicture(
    uiPath(`dog${awakenings}`),
    230,
    240,
    face + ear + left + right + nose + mouth + crumbs + snoreLetters,
  );
}

/** Alarm clock that marks an awakened hero. The colour of its star shows the level of the awakening. */
const alarmClock = (name: string, colors: readonly [string, string], edge: string) =>
  centeredPicture(
    `hero/ui/subView/jspy_btn_${name}`,
    72,
    72,
    at(0, 0, sticker('alarm-clock', 52), 1, 12) + at(18, 18, star(9, colors, edge)),
  );

const nightCard = (w: number, h: number) =>
  rect(1.5, 6.5, w - 3, h - 8, 18, NIGHT_COLOR, stroke(NIGHT_COLOR, 3)) +
  rect(1.5, 1.5, w - 3, h - 8, 18, gradient(['#4D6BD8', '#2B3C9C']), stroke(NIGHT_COLOR, 3)) +
  rect(6, 6, w - 12, h - 17, 14, 'none', { ...stroke('#9DBEFF', 2.5), opacity: 0.6 });

const rowBackground = (name: string, color: string, opacity = 1) =>
  stretchedPicture(uiPath(name), [14, 14, 14, 14], (w, h) => rect(0, 0, w, h, 12, color, { opacity }));

export default [
  picture(uiPath('night'), WIDTH, FLOOR_Y, nightScene()),
  ...[0, 1, 2, 3, 4].map(starDogHead),
  stretchedPicture(uiPath('card'), [24, 24, 24, 29], nightCard, [4, 60]),
  // Frame for awakened skills.
  picture('hero/ui/mainView/jspy_img_jinengkjuexing', 112, 112, boxes.cell(LEGENDARY_QUALITY, 112), 20),
  rowBackground('row', '#F8E6C0'),
  rowBackground('row_night', NIGHT_COLOR, 0.4),
  centeredPicture(uiPath('arrow'), 56, 48, path('M-20 -8H2V-20L22 0L2 20V8H-20Z', '#FDB022', ink(4))),
  alarmClock('xing2', ['#F3C4FF', '#A24ADB'], '#D48CF5'),
  alarmClock('xing3', ['#FFC58A', '#EE6A1A'], '#FF9A4A'),
  alarmClock('xing4', ['#FFA79A', '#D3202C'], '#F4605A'),
] satisfies Picture[];
