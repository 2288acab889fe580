import { figureOf } from '../characters/figures';
import { type Part, restDrawing } from '../characters/rig/figure';
import { type Character, ROSTER } from '../characters/roster';
import { at, boxOutline, clip } from './core';

// Still drawings of the characters.

function draw(character: Character, shown: (part: Part) => boolean) {
  return restDrawing(figureOf(character).parts.filter(shown));
}

const HEAD = new Set(['head', 'ribbon']);

/** The head of a dog, its middle at 0, 0. */
export function headOf(id: string) {
  const character = ROSTER.find((entry) => entry.id === id);
  if (!character) throw new Error(`There is no character "${id}".`);
  const head = draw(character, ({ bone }) => HEAD.has(bone));
  return at(-2, 136, head);
}

/** Head and shoulders, cut to fill an item cell. */
export function bustOf(character: Character) {
  const figure = draw(character, ({ bone }) => bone !== 'weapon');
  return clip(boxOutline(-48, -48, 96, 96, 14), at(-3, 83, figure, 0.58));
}

/** Feet at 0, 0. */
export const wholeOf = (character: Character) => draw(character, () => true);
