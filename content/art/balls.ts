import { at, circle, gradient, ink, line, path, rect } from './core';
import { paw } from './marks';
import { QUALITIES } from './palette';
import { sticker } from './stickers';

// This file draws the tokens and prize balls of the claw machine.

/** Machine token with a paw: silver for the common machine, gold for the senior one. */
export function machineToken(isGold: boolean) {
  const [rim, face, edge, pawColor] = isGold
    ? (['#D8781A', ['#FFF3A0', '#FBB024'], '#D8781A', '#B4510F'] as const)
    : (['#5E7DA8', ['#F2F8FF', '#A4BDDC'], '#6F8DB6', '#4A6690'] as const);
  return (
    circle(0, 0, 25, rim, ink(4.4)) +
    circle(0, -2, 22, gradient(face)) +
    circle(0, -2, 16.5, 'none', { stroke: edge, 'stroke-width': 2.6 }) +
    at(0, -2, paw(pawColor), 0.72) +
    line('M-16 -12A20 20 0 0 1 -2 -20', '#fff', 4)
  );
}

/**
 * Prize ball in the colour of its toy's quality, radius 36. If `toy` is given, the lid is clear and shows the toy;
 * otherwise, the ball is closed.
 */
export function prizeBall(quality: number, toy?: string) {
  const [light, dark] = QUALITIES[quality - 1].frame;
  const glint = line('M-25 -14A29 29 0 0 1 -10 -27', '#fff', 6);
  if (!toy) {
    return (
      circle(0, 0, 36, gradient([light, dark]), ink(4.6)) +
      at(3, 2, paw('#FFF6DC'), 0.9) +
      path('M-22 26A34 34 0 0 0 33 10A31 31 0 0 1 -22 26Z', dark) +
      glint
    );
  }
  return (
    circle(0, 0, 36, '#EAF6FF', ink(4.6)) +
    circle(0, 0, 33.6, gradient(['#FFFFFF', light])) +
    at(0, -7, sticker(toy, 42, 2)) +
    path('M-33.6 6H33.6A33.6 33.6 0 0 1 -33.6 6Z', gradient([light, dark])) +
    rect(-35, 2, 70, 9, 4.5, light, ink(3.2)) +
    line('M-22 22A30 30 0 0 0 -8 30', '#fff', 4, { opacity: 0.5 }) +
    glint
  );
}

/** Prize balls in the claw machine, in three layers from back to front. Balls with a toy have a transparent lid. */
// biome-ignore format: a row a line
const BALL_LAYERS: readonly (readonly (readonly [x: number, y: number, quality: number, toy?: string])[])[] = [
  [
    [-244, 24, 4, 'yo-yo'], [246, 28, 3, 'duck'],
    [-178, 70, 5, 'teddy-bear'], [-250, 62, 6], [178, 66, 6, 't-rex'], [252, 70, 5],
    [-218, 110, 3, 'rocket'], [-134, 114, 4], [138, 106, 4, 'unicorn'], [216, 110, 3, 'octopus'],
  ],
  [
    [-70, 140, 6, 'kite'], [72, 144, 5, 'robot'], [2, 148, 3],
    [-248, 168, 5], [-174, 160, 6, 'automobile'], [-102, 164, 5, 'drum'], [-30, 168, 4, 'yarn'],
    [42, 160, 7], [110, 164, 3, 'water-pistol'], [182, 168, 6], [254, 160, 4, 'balloon'],
  ],
  [[-212, 196, 4], [-138, 200, 3], [-66, 204, 6], [6, 196, 5], [78, 200, 4], [148, 204, 5], [220, 196, 3]],
];

/** One layer of prize balls. If `quality` is given, all balls have the colour of this quality. */
export const ballLayer = (layer: number, quality?: number) =>
  BALL_LAYERS[layer]
    .map(([x, y, ownQuality, toy], i) => at(x, y, prizeBall(quality ?? ownQuality, toy), 1.08, ((i * 53) % 50) - 25))
    .join('');
