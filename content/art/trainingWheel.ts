import { at, circle, ellipse, gradient, group, INK, ink, line, path, rect, stroke } from './core';
import { STEEL } from './palette';
import { rays } from './scenery';

// This file draws the wheel in which a hero runs to train, and the lamps that the wheel powers. The middle of the wheel
// is at (0, 0).

/** Radius of the ring of light on the wheel's rim. */
const RIM_RADIUS = 166;
/** Distance from the middle of the wheel down to the floor. */
const FLOOR_DISTANCE = 248;

/** Room in greys. The game tints it in the colour of the profession. */
export const trainingRoom = (width: number, height: number, isNight: boolean): string => {
  const [left, top] = [-width / 2, -height / 2];
  const wall = gradient(isNight ? ['#2E2B38', '#4C4658', '#857A8E'] : ['#5A4A56', '#93828C', '#E6D6CC']);
  const stars = Array.from({ length: 26 }, (_, i) =>
    circle(((i * 137) % width) + left, ((i * 89) % (FLOOR_DISTANCE - top)) + top, i % 3 ? 2.5 : 4, '#fff', {
      opacity: 0.5,
    }),
  );
  return (
    rect(left, top, width, height, 0, wall) +
    rays(height * 0.62, isNight ? 14 : 20, '#FFFFFF', isNight ? 0.14 : 0.26) +
    (isNight ? stars.join('') : '') +
    rect(left, FLOOR_DISTANCE - 8, width, height / 2 - FLOOR_DISTANCE + 8, 0, gradient(['#8E7A70', '#54463F'])) +
    rect(left, FLOOR_DISTANCE - 8, width, 6, 0, '#fff', { opacity: 0.16 })
  );
};

/** Feet of the wheel. The wheel hides the point where they meet. */
export const wheelStand = (): string =>
  [-1, 1]
    .map((side) =>
      path(
        `M${side * 8} 0L${side * 128} ${FLOOR_DISTANCE + 40}H${side * 166}L${side * 34} -10Z`,
        gradient(['#C98A4B', '#7D4A25']),
        ink(),
      ),
    )
    .join('') + rect(-196, FLOOR_DISTANCE + 32, 392, 26, 12, gradient(['#D89A58', '#8A5426']), ink());

export const wheel = (): string =>
  circle(0, 0, RIM_RADIUS + 17, INK) +
  circle(0, 0, RIM_RADIUS + 12, '#5A2038') +
  circle(0, 0, RIM_RADIUS - 13, INK) +
  circle(0, 0, RIM_RADIUS - 18, gradient(['#FFE6C0', '#F2AE78'])) +
  group(rays(RIM_RADIUS - 18, 16, '#FFF6D0', 0.9), { opacity: 0.6 });

/**
 * Complete ring of light on the wheel's rim. The game shows only a part of the ring, which grows with the training
 * progress.
 */
export const rimLight = (): string =>
  circle(0, 0, RIM_RADIUS, 'none', stroke('#F59C26', 24)) + circle(0, 0, RIM_RADIUS + 5, 'none', stroke('#FFE98A', 8));

export const wheelRungs = (): string =>
  Array.from({ length: 24 }, (_, i) => {
    const rung = `M0 ${18 - RIM_RADIUS}V${36 - RIM_RADIUS}`;
    return at(0, 0, line(rung, INK, 9) + line(rung, '#FFD08A', 4), 1, i * 15 + 4);
  }).join('');

// The following functions draw the parts of a lamp. The lamp is centred on (0, 0), and its cable comes from below.

export const lampCable = (isLit: boolean): string =>
  line('M0 40V68', INK, 13) +
  line('M0 40V68', isLit ? '#FFD24A' : '#7A5A6E', 6) +
  rect(-17, 32, 34, 22, 6, gradient(STEEL), ink(4)) +
  line('M-14 42H14', INK, 3);

export const lampBulb = (isLit: boolean): string =>
  circle(0, 0, 42, gradient(isLit ? ['#FFFDE6', '#FFCB45'] : ['#8E7890', '#5A4666']), ink());

/** Reflection on the glass, in front of the glow. */
export const lampReflection = (): string => line('M-30 -12A32 32 0 0 1 -8 -31', '#fff', 6);

export const lampGlow = (): string =>
  [
    [72, 0.12],
    [60, 0.2],
    [51, 0.34],
  ]
    .map(([radius, opacity]) => circle(0, 0, radius, '#FFF2A0', { opacity }))
    .join('');

export const lampSelectionRing = (): string =>
  circle(0, 0, 51, 'none', stroke(INK, 12)) + circle(0, 0, 51, 'none', stroke('#FFF07A', 6));

/** Arrow on a lamp that can be upgraded. */
export const upgradeArrow = (): string => path('M0 -17L17 2H8V16H-8V2H-17Z', gradient(['#C9FF7A', '#4DAE35']), ink(4));

/** Background of the text on a lamp that can be lit. */
export const lampTextPlate = (width: number, height: number): string =>
  rect(2, 2, width - 4, height - 4, height / 2 - 2, gradient(['#BDF07A', '#44A83A']), ink(3.4));

export const shadow = (): string => ellipse(0, 0, 66, 10, INK, { opacity: 0.24 });
