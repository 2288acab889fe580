import { at, circle, ellipse, gradient, INK, ink, line, path } from '../../../art/core';
import { paw } from '../../../art/marks';
import { figureOf } from '../../figures';
import { CHARACTERS, type Character } from '../../roster';
import type { EffectPart, Effects } from '../effect';
import { DUST_COLOR, particle } from './particles';
import { halo, smokeCloud } from './shapes';

/** Time at which the fallen unit disappears behind the dust, in seconds. */
const DISAPPEAR_TIME = 0.86;

/** Smiling ghost whose tail points to the left. */
const ghost = (ears: string) =>
  path(ears, gradient(['#FFFFFF', '#E4E4E4']), ink(4)) +
  path(
    'M-26 -6C-28 -38 28 -38 26 -6C26 16 16 24 6 22C-4 20 -4 32 -18 34C-14 26 -24 18 -26 -6Z',
    gradient(['#FFFFFF', '#DCDCDC']),
    ink(4),
  ) +
  line('M-14 -6Q-9 -13 -4 -6M8 -6Q13 -13 18 -6', INK, 3.6) +
  ellipse(2, 3, 4, 5, '#8A3B46', ink(2.4));

const GHOST_DRAWINGS = {
  dog: ghost('M-22 -18C-32 -34 -28 -52 -18 -54C-8 -50 -4 -38 -2 -28ZM22 -18C32 -34 28 -52 18 -54C8 -50 4 -38 2 -28Z'),
  lump: ghost('M0 -26C-6 -36 2 -40 8 -44C8 -36 8 -32 4 -26Z'),
};

/** Tag from a dog's collar. */
const collarTag = circle(0, 0, 10, gradient(['#FFE88A', '#F7A823']), ink(3)) + at(0, 0, paw('#B8671B'), 0.36);

/**
 * Returns the drawing of the item that a fallen unit leaves behind, at half size. The item is the unit's hat, or the
 * collar tag of a dog without a hat. Hats are drawn relative to the head, so they are moved down.
 */
function droppedItemOf(character: Character): string | undefined {
  const hat = figureOf(character).parts.find(({ name }) => name === 'hat' || name === 'crown')?.drawing;
  if (typeof hat === 'string') return at(0, 30, hat, 0.45);
  return 'breed' in character.look ? collarTag : undefined;
}

/** An object flies out of the dust, bounces once, and stays for a moment. */
const flyingItem = (drawing: string, x: number) =>
  particle(
    drawing,
    [DISAPPEAR_TIME, 1.9],
    [
      { y: -20, grow: 1 },
      { x: 40, y: -130, grow: 1.9, turn: 130 },
      { x: 66, y: -16, grow: 1.9, turn: 250 },
      { x: 76, y: -30, grow: 1.9, turn: 340 },
      { x: 82, y: -16, grow: 1.9, turn: 360 },
      { x: 82, y: -16, grow: 1.9, turn: 360 },
    ],
    { at: [x, 0], ease: 'smooth', fade: 0.85 },
  );

const dustClouds = (x: number) =>
  [-56, 50, -24, 20].map((side, i) =>
    particle(
      smokeCloud,
      [DISAPPEAR_TIME + i * 0.03, 1.4],
      [
        { x: side * 0.4, grow: 0.7 },
        { x: side, grow: 1.7 - i * 0.1 },
        { x: side * 1.3, y: -14, grow: 1.3 },
      ],
      { at: [x, -16 + i * 4], tint: DUST_COLOR },
    ),
  );

/** Ghost that sways while it rises. */
const risingGhost = (drawing: string, x: number, y: number, look: { tint?: string; size?: number } = {}) => {
  const { tint, size = 1 } = look;
  return particle(
    drawing,
    [DISAPPEAR_TIME + 0.1, 2],
    [
      { y: 10, grow: size * 0.4 },
      { x: 12, y: -50, grow: size },
      { x: -10, y: -100, grow: size },
      { x: 8, y: -160, grow: size },
    ],
    { at: [x, y], ease: 'smooth', fade: 0.6, tint },
  );
};

function deathEffect(character: Character): EffectPart[] {
  const { look } = character;
  const droppedItem = droppedItemOf(character);
  // Horizontal position of the ghosts. Dogs and cats fall on their backs, so their heads are far to the left. All other
  // units dissolve where they stand.
  const x = 'breed' in look || look.foe === 'cat' ? -70 : -16;
  const ghosts =
    'breed' in look
      ? [risingGhost(GHOST_DRAWINGS.dog, x, -20), risingGhost(halo, x, -84, { size: 0.7 })]
      : [
          risingGhost(look.foe === 'cat' ? GHOST_DRAWINGS.dog : GHOST_DRAWINGS.lump, x, -20, {
            tint: look.tint?.[0] ?? '#C9B4FF',
          }),
        ];
  return [...ghosts, ...dustClouds(x), ...(droppedItem ? [flyingItem(droppedItem, x)] : [])];
}

/** Effect of each character's death, by the name of its model. */
export const DEATH_EFFECTS: Effects = Object.fromEntries(
  CHARACTERS.map((character) => [character.id, deathEffect(character)]),
);
