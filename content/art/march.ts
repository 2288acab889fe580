import { at, circle, clip, ellipse, gradient, INK, ink, path, rect, type Stop, stroke } from './core';
import { inkedPaw, paw, ribbon } from './marks';
import * as scenery from './scenery';

// This file draws the progress while the player is away: the marshal rides through the campaign on a tennis ball.

const SKY_COLORS: readonly Stop[] = [
  [0, '#2F8FE0'],
  [0.42, '#8FD8FA'],
  [0.66, '#FFF0C6'],
];
const GRASS: readonly Stop[] = [
  [0, '#B9E76C'],
  [0.16, '#7CC24C'],
  [1, '#3C8434'],
];

/** Road to the next stages of the campaign. Moving objects are separate pictures. */
export const road = () =>
  rect(0, 0, 720, 860, 0, gradient(SKY_COLORS)) +
  at(250, 460, scenery.rays(760, 20, '#FFF8D6', 0.45)) +
  path(
    'M0 580L90 490L170 550L260 460L370 570L470 490L560 560L640 500L720 560V720H0Z',
    gradient(['#B9C9F2', '#D6E6F6']),
  ) +
  at(610, 590, scenery.castle(), 0.82) +
  path(
    'M0 600C80 564 170 574 250 592C340 564 430 570 510 594C590 564 670 570 720 590V780H0Z',
    gradient(['#9BD9A2', '#7CC97F']),
  ) +
  path('M0 640C160 612 560 612 720 640V1280H0Z', gradient(GRASS)) +
  path('M0 716C200 690 520 690 720 716V806C520 792 200 792 0 806Z', '#EFDB98') +
  path('M0 740C200 716 520 716 720 740V752C520 730 200 730 0 752Z', '#FCF4CC', { opacity: 0.7 });

export const BALL_RADIUS = 132;
const BALL_OUTLINE = `M${-BALL_RADIUS} 0A${BALL_RADIUS} ${BALL_RADIUS} 0 0 1 ${BALL_RADIUS} 0A${BALL_RADIUS} ${BALL_RADIUS} 0 0 1 ${-BALL_RADIUS} 0Z`;

export const tennisBall = () => circle(0, 0, BALL_RADIUS, gradient(['#EAF86E', '#A3CB2C']));

/** Seams of the tennis ball. They turn with the ball; its light stays in place. */
export const ballSeams = () =>
  clip(
    BALL_OUTLINE,
    [stroke('#86AD24', 19), stroke('#FFFDF0', 11)]
      .map((style) =>
        [-1, 1].map((side) => circle(side * BALL_RADIUS * 1.16, 0, BALL_RADIUS * 0.86, 'none', style)).join(''),
      )
      .join(''),
  );

export const ballLight = () =>
  clip(
    BALL_OUTLINE,
    path(
      `M${-BALL_RADIUS} ${-BALL_RADIUS}H${-BALL_RADIUS * 0.5}C${-BALL_RADIUS * 0.9} 0 ${-BALL_RADIUS * 0.3} ${BALL_RADIUS * 0.8} ${BALL_RADIUS * 0.7} ${BALL_RADIUS * 0.78}V${BALL_RADIUS}H${-BALL_RADIUS}Z`,
      INK,
      { opacity: 0.1 },
    ) +
      ellipse(BALL_RADIUS * 0.2, -BALL_RADIUS * 0.72, BALL_RADIUS * 0.36, BALL_RADIUS * 0.13, '#fff', { opacity: 0.5 }),
  ) + circle(0, 0, BALL_RADIUS, 'none', ink(7));

/** Paw print on the way to a stage. It is golden if the marshal has already passed it. */
export const pawPrint = (isLit: boolean) =>
  isLit ? at(0, 0, inkedPaw(0.66), 1, 90) : at(0, 0, paw('#8A5A40'), 0.62, 90);

export const marchTitle = () => ribbon(440, 84, ['#F2583C', '#C4301F'], '#8E1B12');
