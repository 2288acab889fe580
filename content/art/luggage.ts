/*
 * Builds the scene, the bearer and the luggage as separate strings of shapes, which the caller has
 * to place and stack. Within each string a later part covers an earlier one, so the order of the
 * sums matters. In the landscape the sun follows both dimensions, while the tents, clouds and
 * inner hilltops have fixed x values and suit only a narrow range of widths.
 */
import { at, boxOutline, circle, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop } from './core';
import { dressed, removePart } from './heads';
import { BRASS, type GradientColors, QUALITIES } from './palette';
import * as scenery from './scenery';

// This file draws a recruit who carries the week's luggage on his head. Each morning adds one piece of luggage.

const SKY_COLORS: readonly Stop[] = [
  [0, '#FF9E7A'],
  [0.5, '#FFD08C'],
  [1, '#FFF2C8'],
];

/** Training ground at sunrise, clipped to a rounded frame. */
export const drillGround = (width: number, height: number) =>
  clip(
    boxOutline(4, 4, width - 8, height - 8, 30),
    rect(0, 0, width, height, 0, gradient(SKY_COLORS)) +
      at(width * 0.62, height * 0.66, scenery.rays(620, 20, '#FFFBE0', 0.4)) +
      circle(width * 0.62, height * 0.66, 92, '#FFFBE0') +
      scenery.scatter(
        [
          [560, 120, 0.8],
          [430, 210, 0.5],
        ],
        scenery.cloud,
      ) +
      path(
        `M0 ${height - 190}L110 ${height - 270}L230 ${height - 200}L360 ${height - 290}L480 ${height - 210}L590 ${height - 280}L${width} ${height - 200}V${height}H0Z`,
        gradient(['#E7B6C4', '#F2D3C0']),
      ) +
      path(
        `M0 ${height - 150}C180 ${height - 190} 520 ${height - 190} ${width} ${height - 150}V${height}H0Z`,
        gradient(['#D8C070', '#A98A45']),
      ) +
      at(440, height - 150, scenery.tent()) +
      at(600, height - 140, scenery.tent(['#EDE3F8', '#BBA8DC'], '#8A5BE0'), 0.8) +
      at(360, height - 60, scenery.fence(10)),
  ) + path(boxOutline(4, 4, width - 8, height - 8, 30), 'none', ink(5));

/**
 * The shield and weapon go together with the arms and paws that would hold them, because the
 * carrier gets its own raised arms instead.
 */
const WITHOUT_ARMS = {
  weapon: removePart,
  shield: removePart,
  pawNear: removePart,
  pawFar: removePart,
  armNear: removePart,
  armFar: removePart,
};

/**
 * Both arms are mirrored around x = 4, not 0: the paws are centred at x = 98 for side 1 and x =
 * -90 for side -1, both at y = -202. The carrier draws the arms before the body, so the body
 * covers their lower ends.
 */
const arm = (side: 1 | -1) =>
  path(
    `M${4 + 20 * side} -84C${4 + 54 * side} -96 ${4 + 76 * side} -140 ${4 + 80 * side} -196L${4 + 106 * side} -194C${4 + 106 * side} -124 ${4 + 80 * side} -62 ${4 + 30 * side} -56Z`,
    '#F0513A',
    ink(),
  ) + circle(4 + 94 * side, -202, 15, '#FFF6E8', ink());

/** Recruit with raised arms that hold the luggage. Origin: the feet. */
export const luggageCarrier = () =>
  ellipse(4, 0, 92, 14, INK, { opacity: 0.28 }) + arm(1) + arm(-1) + dressed('corgi_rookie', WITHOUT_ARMS, 'hurt');

/** Rolled blanket with two belts. Origin: the centre. */
export const rolledBlanket = (
  { frame: [light, dark] }: { readonly frame: GradientColors },
  width: number,
  height: number,
) => {
  // Half sizes, as the blanket is centred on the origin. Half the height is also the corner
  // radius, which makes the ends round. A width of 200 puts the belts at x = -74 and x = 74.
  const [x, y] = [width / 2, height / 2];
  return (
    rect(-x, -y + 4, width, height, y, INK, { opacity: 0.25 }) +
    rect(-x, -y, width, height, y, gradient([light, dark]), ink(4.6)) +
    rect(20 - x, 6 - y, width - 60, 5, 2.5, '#fff', { opacity: 0.55 }) +
    [-1, 1].map((side) => at(side * (x - 26), 0, rect(-7, -y, 14, height, 3, '#8E5633', ink(3.6)))).join('') +
    circle(x - 12, 0, 8, 'none', { stroke: '#fff', 'stroke-width': 3, opacity: 0.6 })
  );
};
/**
 * Takes the entries at index 1 to 5 and leaves out index 0.
 */
export const BLANKET_COLORS = QUALITIES.slice(1, 6);

/** Golden outline around today's piece of luggage. */
export const goldenOutline = (width: number, height: number) =>
  rect(-width / 2, -height / 2, width, height, height / 2, 'none', { stroke: gradient(BRASS), 'stroke-width': 8 }) +
  rect(-width / 2 - 5, -height / 2 - 5, width + 10, height + 10, height / 2 + 5, 'none', ink(3)) +
  line(`M${-width / 2 + 20} ${-height / 2}H${width / 2 - 40}`, '#fff', 3, { opacity: 0.8 });
