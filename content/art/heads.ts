import { figureOf } from '../characters/figures';
import { bipedJoint } from '../characters/rig/bipedBones';
import { type Part, restDrawing } from '../characters/rig/figure';
import { type Character, characterOf } from '../characters/roster';
import { at, boxOutline, clip } from './core';
import { extentOf } from './extent';

// Still drawings of the characters.

function still(character: Character, shown: (part: Part) => boolean) {
  return restDrawing(figureOf(character).parts.filter(shown));
}

/** What a part shows in the first of the moods that it knows. */
function drawnIn({ drawing }: Part, moods: readonly string[]): string {
  if (typeof drawing === 'string') return drawing;
  return drawing[moods.find((mood) => drawing[mood]) ?? ''] ?? Object.values(drawing)[0];
}

const HEAD = new Set(['head', 'ribbon']);

/** The head of a dog, its middle at 0, 0. */
export function headOf(id: string, ...moods: readonly string[]) {
  const parts = figureOf(characterOf(id)).parts.filter(({ bone }) => HEAD.has(bone));
  return at(-2, 136, restDrawing(parts.map((part) => ({ ...part, drawing: drawnIn(part, moods) }))));
}

/** What a cell shows inside its frame, in the measure of its icon: a bust reaches beyond the icon's 96 to all sides. */
export const BUST = 104;

/** Head and shoulders, which fill an item cell to its frame. Who is all head shows everything. */
export function bustOf(character: Character) {
  const parts = figureOf(character).parts.filter(({ bone }) => bone !== 'weapon');
  const head = parts.filter(({ bone }) => HEAD.has(bone));
  const hasBody = head.length > 0;
  const { left, top, width, height } = extentOf(restDrawing(hasBody ? head : parts));
  // Long feathers may pass behind the frame: a face stays large enough to be known.
  const scale = Math.max(0.48, Math.min(98 / width, (hasBody ? 82 : 92) / height, 0.6));
  const bottom = hasBody ? 36 : 46;
  const bust = at(-(left + width / 2) * scale, bottom - (top + height) * scale, restDrawing(parts), scale);
  return clip(boxOutline(-BUST / 2, -BUST / 2, BUST, BUST, 15), bust);
}

/** Whoever leans on something: without arms and pennants, and cut off `low` above his feet, at 0, 0. */
export function leaningOf(character: Character, low: number) {
  const body = still(character, ({ bone, name }) => !/^(arm|weapon|tail)/.test(bone) && name !== 'pennants');
  return at(0, low, clip(boxOutline(-150, -340, 300, 340 - low, 0), body));
}

/** Feet at 0, 0. */
export const wholeOf = (character: Character) => still(character, () => true);

type Clothes = Readonly<Record<string, (drawing: string) => string>>;

/** A character in other clothes, with a look of its eyes and mouth. What isn't named stays; what is named as nothing goes. */
export const dressed = (id: string, clothes: Clothes, ...moods: readonly string[]) =>
  restDrawing(
    figureOf(characterOf(id)).parts.map((part): Part => {
      const plain = drawnIn(part, moods);
      return { ...part, drawing: clothes[part.name]?.(plain) ?? plain };
    }),
  );
export const nothing = () => '';

/** What somebody goes without: `dressed('husky_page', without('weapon', 'cape'))`. */
export const without = (...parts: readonly string[]): Clothes =>
  Object.fromEntries(parts.map((part) => [part, nothing]));

/** The same with a laugh and an arm up: the weapon makes room for something to be happy about. */
export function cheering(character: Character, thing: string) {
  const laughing = (part: Part): Part => {
    const { drawing } = part;
    return typeof drawing === 'string' ? part : { ...part, drawing: drawing.happy ?? drawing.shout ?? drawing };
  };
  const parts = figureOf(character).parts.filter(({ bone }) => bone !== 'weapon');
  const arm = restDrawing(parts.filter(({ bone }) => bone === 'armFar'));
  const [x, y] = bipedJoint('armFar');
  return (
    restDrawing(parts.filter(({ bone }) => bone !== 'armFar').map(laughing)) +
    at(x + 12, y - 4, at(-x, -y, arm), 1, -66) +
    at(98, -140, thing)
  );
}

/** An arm in its place, turned by degrees around the shoulder. */
export function armOf(id: string, bone: 'armFar' | 'armNear', angle: number) {
  const [x, y] = bipedJoint(bone);
  return at(
    x,
    y,
    at(
      -x,
      -y,
      still(characterOf(id), (part) => part.bone === bone),
    ),
    1,
    angle,
  );
}

export const ARMS = ['armFar', 'pawFar', 'armNear', 'pawNear'] as const;

/** Whoever keeps his arms behind something. Feet at 0, 0. */
export const armless = (id: string, ...moods: readonly string[]) =>
  dressed(id, without(...ARMS, 'weapon', 'shield', 'pennants', 'tail'), ...moods);

/** Head and collar, in the place that they have above the body. */
export function neckUp(id: string, clothes: Clothes, ...moods: readonly string[]) {
  const body = figureOf(characterOf(id)).parts.filter(({ bone }) => !HEAD.has(bone) && bone !== 'neck');
  return dressed(id, { ...without(...body.map(({ name }) => name)), ...clothes }, ...moods);
}

/** The head alone, its middle at 0, 0, with a look of its eyes and mouth. */
export const headWith = (id: string, bare: readonly string[], ...moods: readonly string[]) =>
  at(-2, 136, neckUp(id, without('collar', ...bare), ...moods));
