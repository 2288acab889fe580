/*
 * Draws the enemy tower and the enemy crystal from outlines and a shared crystal shape. Both
 * return separate parts. The crystals in the tower and beside both buildings stand on their own
 * (0, 0), so the caller must lift or shift them, while the tower body, claws and rock are already
 * in building coordinates.
 */
import { clip, ellipse, gradient, INK, ink, line, path } from '../../art/core';
import type { ColorPair } from '../looks';

// This file draws buildings that enemies defend. The buildings stand on (0, 0) and have faces like the enemies.

/** Crystal that stands on (0, 0). */
function crystalPrism(width: number, height: number, [light, dark]: ColorPair) {
  // Height at which the sloping tip meets the upright sides. A crystal 19 wide and 62 high gives
  // 19.95 - 62 = -42.05. The height must be more than 1.55 times the width, or the shoulder drops
  // below the cut corner at the foot.
  const shoulder = width * 1.05 - height;
  // Size of the cut corners at the bottom: 9.5 for a width of 19.
  const foot = width * 0.5;
  // `width` is half of the full width, since the sides are at plus and minus `width`. The facets
  // meet on a ridge at 0.3 of it, right of the middle, with the dark facet on the right and the
  // shine on the upper left. They cover the inner half of the outline, so the outline is stroked
  // again at the end.
  const outline = `M0 ${-height}L${width} ${shoulder}V${-foot}L${foot} 0H${-foot}L${-width} ${-foot}V${shoulder}Z`;
  return (
    path(outline, light, ink()) +
    path(`M0 ${-height}L${width} ${shoulder}V${-foot}L${foot} 0H${width * 0.3}V${shoulder + width * 0.2}Z`, dark) +
    path(`M0 ${-height}L${-width} ${shoulder}L${width * 0.3} ${shoulder + width * 0.2}Z`, '#fff', { opacity: 0.35 }) +
    line(`M${-width * 0.62} ${shoulder + width * 0.7}V${-foot - height * 0.16}`, '#fff', 4, { opacity: 0.7 }) +
    path(outline, 'none', ink())
  );
}

const CYAN: ColorPair = ['#8DEBFF', '#35B6EE'];
const PINK: ColorPair = ['#FF9BE0', '#D95CC0'];
const VIOLET: ColorPair = ['#C79BFF', '#8A5BE0'];

const TOWER_OUTLINE = 'M-46 -4L-37 -120H37L46 -4C30 3 -30 3 -46 -4Z';
/**
 * Reaches down to about y -107 in the middle, so it covers the top edge of the tower at -120 when
 * painted after it.
 */
const PARAPET_OUTLINE = 'M-54 -152H-32V-140H-12V-152H12V-140H32V-152H54L47 -112C30 -106 -30 -106 -47 -112Z';

/**
 * The two claws are mirror images, with a gap of 24 between their inner points. The colours passed
 * in affect body and claws, not the gem or shards.
 */
export const enemyTower = ([light, dark]: ColorPair = ['#9C86E8', '#5A469F']) => ({
  gem: crystalPrism(19, 62, CYAN),
  claws:
    path('M-34 -146C-44 -166 -36 -184 -22 -190C-26 -176 -20 -166 -12 -158L-16 -144Z', dark, ink()) +
    path('M34 -146C44 -166 36 -184 22 -190C26 -176 20 -166 12 -158L16 -144Z', dark, ink()),
  body:
    path(TOWER_OUTLINE, gradient([light, dark]), ink()) +
    clip(
      TOWER_OUTLINE,
      path('M-60 -130H-20L-28 10H-60Z', INK, { opacity: 0.15 }) +
        line('M-60 -94H-24M26 -98H60M-60 -22H-20M24 -18H60M34 -98V-80M-30 -22V0M36 -18V2M-34 -110V-94', INK, 3.4, {
          opacity: 0.45,
        }),
    ) +
    path(TOWER_OUTLINE, 'none', ink()) +
    path(PARAPET_OUTLINE, gradient([light, dark]), ink()) +
    line('M-46 -122C-20 -116 20 -116 46 -122', '#FFD04A', 5) +
    line('M-45 -144H-39M-3 -132H5', '#fff', 4, { opacity: 0.5 }),
  shardNear: crystalPrism(11, 38, PINK),
  shardFar: crystalPrism(12, 44, VIOLET),
});

/**
 * The tint colours the main crystal alone; rock and shards keep fixed colours.
 */
export const enemyCrystal = (tint: ColorPair = PINK) => ({
  rock:
    path(
      'M-72 2C-80 -14 -60 -26 -44 -22C-28 -32 30 -32 46 -22C62 -26 80 -12 72 2C40 10 -40 10 -72 2Z',
      '#5A469F',
      ink(),
    ) +
    ellipse(-34, -14, 14, 4, '#fff', { opacity: 0.25 }) +
    line('M20 -18L30 -6M-8 -16L-14 -4', INK, 3.4, { opacity: 0.5 }),
  body: crystalPrism(42, 150, tint),
  shardNear: crystalPrism(17, 72, CYAN),
  shardFar: crystalPrism(18, 84, VIOLET),
});
