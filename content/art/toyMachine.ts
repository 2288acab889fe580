import { characterOf } from '../characters/roster';
import { prizeBall } from './balls';
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect } from './core';
import { cheeringFigure } from './heads';
import { ear, paw, sparkle } from './marks';
import { BRASS, type GradientColors, RED, STEEL } from './palette';
import { rays } from './scenery';

// This file draws a claw machine in the shape of a dog's head full of toys. The head is drawn around the middle of its
// window, and each moving part around its pivot.

const HEAD_OUTLINE =
  'M-304 140V-74C-304 -164 -230 -224 -134 -224H134C230 -224 304 -164 304 -74V140C308 180 318 210 340 232C328 244 314 249 300 249C304 270 312 284 326 296C302 308 276 307 256 297C232 370 188 448 140 480H-140C-188 448 -232 370 -256 297C-278 307 -302 308 -326 296C-312 284 -304 270 -300 249C-314 249 -328 244 -340 232C-318 210 -308 180 -304 140Z';
const WINDOW_OUTLINE =
  'M-264 -74C-264 -144 -212 -184 -134 -184H134C212 -184 264 -144 264 -74V122C264 156 240 178 208 178H-208C-240 178 -264 156 -264 122Z';
/** Height at which the counter begins. It hides the chin. */
const COUNTER_Y = 436;

const PAW_COLORS: GradientColors = ['#FFFFFF', '#FFE6C2'];

/** Background behind the balls in the machine. */
export const machineInterior = () =>
  clip(
    WINDOW_OUTLINE,
    path(
      WINDOW_OUTLINE,
      gradient([
        [0, '#2A2A78'],
        [0.55, '#5648B8'],
        [1, '#8A6AD8'],
      ]),
    ) +
      rays(420, 16, '#CDEBFF', 0.3) +
      rect(-284, -170, 568, 14, 7, gradient(['#DCE6F4', '#7E93B5']), ink(4)),
  );

export const windowSparkle = (radius: number) => sparkle(radius);

const FACE_PATTERN =
  path(
    'M-360 350C-290 230 -180 230 -114 280C-64 266 -38 240 -16 230Q0 222 16 230C38 240 64 266 114 280C180 230 290 230 360 350V500H-360Z',
    '#FFF2DC',
  ) +
  path('M-360 -240H-240C-284 -160 -290 60 -276 200C-268 320 -210 440 -120 500H-360Z', INK, { opacity: 0.09 }) +
  rect(-210, -217, 420, 6, 3, '#fff', { opacity: 0.55 }) +
  [-188, 188].map((x) => ellipse(x, 328, 30, 18, '#FF7F6B', { opacity: 0.45 })).join('');

const MOUTH_OUTLINE = 'M-96 344Q-48 360 0 332Q48 360 96 344C100 430 70 500 0 500C-70 500 -100 430 -96 344Z';

/** Head with a window in it. The counter cuts off its mouth. */
export const machineHead = () =>
  clip(
    boxOutline(-350, -240, 700, 240 + COUNTER_Y, 0),
    path(HEAD_OUTLINE + WINDOW_OUTLINE, gradient(['#F9B45E', '#E08934']), { 'fill-rule': 'evenodd' }) +
      clip(HEAD_OUTLINE, FACE_PATTERN) +
      path(HEAD_OUTLINE, 'none', ink(6)) +
      path(WINDOW_OUTLINE, 'none', ink(6)) +
      path(MOUTH_OUTLINE, '#8E2B2B', ink(7)),
  );

/** Reflections on the window. */
export const windowReflections = () =>
  clip(
    WINDOW_OUTLINE,
    path('M-264 -184H-110L-230 178H-264Z', '#fff', { opacity: 0.13 }) +
      path('M-74 -184H-38L-158 178H-194Z', '#fff', { opacity: 0.1 }),
  ) + line('M-250 -48V-74C-250 -108 -236 -134 -212 -150', '#fff', 7, { opacity: 0.8 });

/** Nose and upper lip. They are drawn in front of what comes out of the mouth. */
export const muzzle = () =>
  line('M-110 336Q-52 364 0 328Q52 364 110 336', INK, 9) +
  path('M-33 288C-33 271 -17 267 0 267C17 267 33 271 33 288C33 308 16 327 0 327C-16 327 -33 308 -33 288Z', '#2A130D') +
  ellipse(-10, 280, 13, 7, '#fff', { opacity: 0.75 });

export const MACHINE_EYES = {
  open: () =>
    ellipse(0, 0, 26, 34, '#2A130D') +
    path('M-20 8A20 27 0 0 0 20 8A26 21 0 0 1 -20 8Z', '#8A4B2B') +
    ellipse(-4, -15, 12, 13, '#fff') +
    circle(10, 14, 5, '#fff', { opacity: 0.85 }),
  happy: () => line('M-28 12Q0 -34 28 12', '#2A130D', 11),
};

export const eyebrow = () => line('M-30 6Q0 -8 30 8', INK, 10);

/** Ear of the machine. It hangs from (0, 0). */
export const machineEar = () => at(0, 0, ear(), 1.66);
export const tongue = () =>
  path(
    'M-42 0C-56 18 -62 34 -62 56C-64 92 -44 110 0 110C44 110 64 92 62 56C62 34 56 18 42 0Z',
    gradient(['#E2524F', '#FF9D96']),
  ) +
  line('M-60 36C-66 88 -48 110 0 110C48 110 66 88 60 36', INK, 6) +
  line('M0 64V92', '#D84A48', 5) +
  ellipse(0, 60, 34, 7, '#A82F35', { opacity: 0.45 });

export const machinePaw = () =>
  path('M-48 -22C-52 4 -46 34 0 34C46 34 52 4 48 -22C42 -54 -42 -54 -48 -22Z', gradient(PAW_COLORS), ink(6)) +
  line('M-15 10V26M15 10V26', INK, 5);

// The following functions draw the parts of the claw. The claw's hinge is at (0, 0).

export const clawTrolley = () => rect(-46, -14, 92, 28, 12, gradient(BRASS), ink(4.4));
/** Rope from the rail down to the hinge. It can be stretched. */
export const clawRope = (length: number) =>
  rect(-8, 0, 16, length, 0, gradient(['#8497B8', '#DCE6F4'], 'right'), ink(4));
export const clawProng = () =>
  path('M4 -2C36 -4 60 16 56 46C54 62 44 76 30 84L24 73C34 65 40 56 39 44C37 28 22 18 2 16Z', gradient(STEEL), ink());
export const clawHinge = () =>
  path('M-30 14C-32 -16 -16 -28 0 -28C16 -28 32 -16 30 14Z', gradient(RED), ink()) + at(0, -5, paw('#FFE08A'), 0.7);

/** Poodle among the balls. The claw grabs its topknot by mistake. Feet at (0, 0). */
export const grabbedPoodle = () => cheeringFigure(characterOf('poodle_sweet'), at(0, 0, prizeBall(7, 'crown'), 0.95));
export const topknot = () =>
  circle(0, 0, 32, '#FFD9CE', ink()) +
  ellipse(-10, -15, 12, 7, '#fff', { opacity: 0.6 }) +
  path('M-24 22Q0 34 24 22L26 36Q0 48 -26 36Z', '#F2583C', ink(4.4));
