import { at, ellipse, gradient, INK, ink, line, path, rect, stroke } from '../core';
import { sparkle } from '../marks';
import type { GradientColors } from '../palette';
import { type Picture, picture, tiledPicture } from '../picture';
import { sticker } from '../stickers';

/** Object on the stage of a story. Origin: middle of its base. */
const stageObject = (name: string, width: number, height: number, body: string) =>
  picture(`story/ui/${name}`, width, height, at(width / 2, height - 14, body));

/** Kennel without outline, because it is in the background. */
const kennel = ([light, dark]: GradientColors) =>
  ellipse(0, 0, 122, 13, INK, { opacity: 0.18 }) +
  rect(-92, -112, 184, 112, 8, gradient(['#E9B981', '#C48C55'])) +
  [-84, -56, -28].map((y) => line(`M-90 ${y}H90`, '#A8713F', 3, { opacity: 0.35 })).join('') +
  path('M-44 0V-56a44 44 0 0 1 88 0V0Z', '#6B4029') +
  path('M-34 0V-54a34 34 0 0 1 68 0V0Z', '#4A2A1C') +
  path('M-92 -108L0 -178L92 -108Z', '#DDAA70') +
  path('M-122 -100L0 -196L122 -100L106 -82L0 -162L-106 -82Z', gradient([light, dark])) +
  path('M-96 -108L0 -184L14 -173L-84 -96Z', '#fff', { opacity: 0.28 }) +
  rect(-34, -124, 68, 25, 12, '#FFF3D2') +
  at(0, -111, sticker('bone', 26, 0));

/** Tree stump on which the village's precious bone lies. */
const stump = () =>
  ellipse(0, 0, 62, 10, INK, { opacity: 0.22 }) +
  path('M-46 -42L-54 -2C-40 8 40 8 54 -2L46 -42Z', gradient(['#B9794A', '#8A5330']), ink(4.5)) +
  ellipse(0, -42, 46, 13, gradient(['#FFE3B0', '#EDBF7E']), ink(4.5)) +
  ellipse(0, -42, 27, 7, 'none', stroke('#C48C55', 3));

/** Bone that hovers above a stump or in a thief's paws. */
const bone = () => {
  const shape = 'M-38 -9C-50 -28 -72 -14 -62 0C-72 14 -50 28 -38 9H38C50 28 72 14 62 0C72 -14 50 -28 38 -9Z';
  return at(
    0,
    -66,
    path(shape, gradient(['#FFF6A8', '#FDB022']), ink(5)) +
      line('M-34 -3H26', '#FFFDE6', 5, { opacity: 0.9 }) +
      at(-50, -24, sparkle(13, '#FFFFFF')) +
      at(46, 20, sparkle(10, '#FFFFFF')),
    1,
    -8,
  );
};

/** Signpost to the castle of the generals. */
const signpost = () =>
  ellipse(0, 0, 44, 9, INK, { opacity: 0.22 }) +
  rect(-9, -150, 18, 152, 6, gradient(['#B9794A', '#8A5330']), ink(4.5)) +
  path(
    'M-92 -142H66L98 -112L66 -82H-92a8 8 0 0 1 -8 -8V-134a8 8 0 0 1 8 -8Z',
    gradient(['#F3C88E', '#D9A05F']),
    ink(4.5),
  ) +
  at(-42, -113, sticker('castle', 56, 2.5)) +
  at(30, -113, sticker('crown', 44, 2.5));

/** Objects and backgrounds of the story scenes. */
export default [
  tiledPicture('story/ui/dark', 8, 8, rect(0, 0, 8, 8, 0, '#120A13')),
  tiledPicture('story/ui/night', 4, 256, rect(0, 0, 4, 256, 0, gradient(['#1C4596', '#0D1F4C']))),
  stageObject('kennel_red', 260, 220, kennel(['#F0765C', '#C84C4A'])),
  stageObject('kennel_blue', 260, 220, kennel(['#6FB6EE', '#3E7FC6'])),
  stageObject('stump', 140, 80, stump()),
  stageObject('bone', 160, 140, bone()),
  stageObject('signpost', 220, 210, signpost()),
] satisfies Picture[];
