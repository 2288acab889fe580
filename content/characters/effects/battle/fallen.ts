/*
 * Builds the death animation of each character in the roster once, at load, and stores it under
 * the character's id. The look decides the ghost, its tint and the horizontal position that all
 * pieces share, while the figure's parts decide whether an item flies out or sparks scatter
 * instead. The dust starts at GONE, and the ghost follows 0.1 later, so that it comes out of the
 * cloud.
 */
import { at, circle, ellipse, gradient, INK, ink, line, path } from '../../../art/core';
import { paw } from '../../../art/marks';
import { figureOf } from '../../figures';
import { type Character, ROSTER } from '../../roster';
import type { Effects, Piece } from '../effect';
import { spark } from './light';
import { mote, scatter } from './motes';
import { halo, puff } from './things';

/** When the fallen one vanishes behind the dust. */
const GONE = 0.86;

/** Its tail waves to the left, and it smiles. */
const ghost = (ears: string) =>
  path(ears, gradient(['#FFFFFF', '#E4E4E4']), ink(4)) +
  path(
    'M-26 -6C-28 -38 28 -38 26 -6C26 16 16 24 6 22C-4 20 -4 32 -18 34C-14 26 -24 18 -26 -6Z',
    gradient(['#FFFFFF', '#DCDCDC']),
    ink(4),
  ) +
  line('M-14 -6Q-9 -13 -4 -6M8 -6Q13 -13 18 -6', INK, 3.6) +
  ellipse(2, 3, 4, 5, '#8A3B46', ink(2.4));

/**
 * Both ghosts share one body and face and differ in what is drawn on top of the head. Cats use the
 * dog drawing too.
 */
const GHOSTS = {
  dog: ghost('M-22 -18C-32 -34 -28 -52 -18 -54C-8 -50 -4 -38 -2 -28ZM22 -18C32 -34 28 -52 18 -54C8 -50 4 -38 2 -28Z'),
  lump: ghost('M0 -26C-6 -36 2 -40 8 -44C8 -36 8 -32 4 -26Z'),
};

/** The tag that every dog wears. */
const tag = circle(0, 0, 14, gradient(['#FFE88A', '#F7A823']), ink(4)) + at(0, 0, paw('#B8671B'), 0.5);

/** What it wore: a hat is drawn around the head below it. */
function keepsake(character: Character): string | undefined {
  // Takes the first part with either name, so a figure that has both gets whichever comes first in
  // its parts. Without a match the result is undefined.
  const hat = figureOf(character).parts.find(({ name }) => name === 'hat' || name === 'crown')?.drawing;
  // A drawing that is not a plain string is passed over and falls through to the tag check. The
  // shift of 40 brings the hat down towards the origin, around which the piece turns in flight.
  if (typeof hat === 'string') return at(0, 40, hat, 0.6);
  // Without a hat and a breed there is nothing to keep, and the undefined result makes fallen
  // scatter sparks.
  return 'breed' in character.look ? tag : undefined;
}

/** Dogs and cats are thrown on their backs, so their heads lie far to the left. */
function fallen(character: Character): Piece[] {
  const { look } = character;
  // A look without a foe field, such as a dog's, gives false here just as a cat does. The flag
  // picks both the position and the ghost drawing, so the two stay in step.
  const isFlat = 'foe' in look && look.foe !== 'cat';
  const left = isFlat ? -16 : -70;
  // This tint also switches the halo, which appears when the value is exactly '#FFFFFF'. Changing
  // the white of the dogs would therefore remove their halo.
  const tint = 'breed' in look ? '#FFFFFF' : (look.tint?.[0] ?? '#C9B4FF');
  const kept = keepsake(character);
  return [
    mote(
      isFlat ? GHOSTS.lump : GHOSTS.dog,
      [GONE + 0.1, 2],
      [
        { y: 10, grow: 0.4 },
        { x: 12, y: -50 },
        { x: -10, y: -100 },
        { x: 8, y: -160 },
      ],
      {
        at: [left, -20],
        ease: 'smooth',
        fade: 0.6,
        tint,
      },
    ),
    ...(tint === '#FFFFFF'
      ? [
          mote(
            halo,
            [GONE + 0.3, 2],
            [
              { y: 0, grow: 0.5 },
              { x: 2, y: -60, grow: 0.7 },
              { x: 6, y: -128, grow: 0.7 },
            ],
            { at: [left, -84], ease: 'smooth', fade: 0.6 },
          ),
        ]
      : []),
    ...[-56, 50, -24, 20].map((x, i) =>
      mote(
        puff,
        [GONE + i * 0.03, 1.4],
        [
          { x: x * 0.4, grow: 0.7 },
          { x, grow: 1.7 - i * 0.1 },
          { x: x * 1.3, y: -14, grow: 1.3 },
        ],
        {
          at: [left, -16 + i * 4],
          tint: '#F0DCC0',
        },
      ),
    ),
    ...(kept
      ? [
          mote(
            kept,
            [GONE, 1.9],
            [
              { y: -20, grow: 0.8 },
              { x: 40, y: -130, grow: 1.4, turn: 100 },
              { x: 66, y: -6, grow: 1.4, turn: 190 },
              { x: 76, y: -22, grow: 1.4, turn: 178 },
              { x: 82, y: -6, grow: 1.4, turn: 184 },
              { x: 82, y: -6, grow: 1.4, turn: 184 },
            ],
            {
              at: [left, 0],
              ease: 'smooth',
              fade: 0.85,
            },
          ),
        ]
      : scatter(
          spark,
          [GONE, 1.4],
          [
            [-80, -50],
            [0, -90],
            [80, -50],
          ],
          { at: [left, -20], tint },
        )),
  ];
}

/** What each character leaves when it has fallen, under the name of its model. */
export const FALLEN: Effects = Object.fromEntries(ROSTER.map((character) => [character.id, fallen(character)]));
