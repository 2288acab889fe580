import { figureOf } from '../characters/figures';
import { bipedJoint } from '../characters/rig/bipedBones';
import { drawAtRest, type Part } from '../characters/rig/figure';
import { type Character, characterOf } from '../characters/roster';
import { at, boxOutline, clip } from './core';
import { extentOf } from './extent';

// This file draws characters without animation: whole figures, heads and portraits.

function staticDrawing(character: Character, isShown: (part: Part) => boolean) {
  return drawAtRest(figureOf(character).parts.filter(isShown));
}

/** Returns the drawing of a part in the first mood of `moods` that the part has, or the part's default drawing. */
function drawingInMood({ drawing }: Part, moods: readonly string[]): string {
  if (typeof drawing === 'string') return drawing;
  return drawing[moods.find((mood) => drawing[mood]) ?? ''] ?? Object.values(drawing)[0];
}

const HEAD_BONES = new Set(['head', 'ribbon']);

/** Head of a dog. Origin: the middle of the head. */
export function headOf(id: string, ...moods: readonly string[]) {
  const parts = figureOf(characterOf(id)).parts.filter(({ bone }) => HEAD_BONES.has(bone));
  return at(-2, 136, drawAtRest(parts.map((part) => ({ ...part, drawing: drawingInMood(part, moods) }))));
}

/**
 * Size of a portrait in an item cell. Larger than the usual icon size of 96, so that it fills the cell up to its frame.
 */
export const PORTRAIT_SIZE = 104;

/** Head and shoulders for an item cell. Characters that consist only of a head are shown completely. */
export function portraitOf(character: Character) {
  const parts = figureOf(character).parts.filter(({ bone }) => bone !== 'weapon');
  const head = parts.filter(({ bone }) => HEAD_BONES.has(bone));
  const hasBody = head.length > 0;
  const { left, top, width, height } = extentOf(drawAtRest(hasBody ? head : parts));
  // Scale of the portrait. It is at least 0.48, so that the face stays recognizable, even if the frame then hides the
  // ends of long feathers.
  const scale = Math.max(0.48, Math.min(98 / width, (hasBody ? 82 : 92) / height, 0.6));
  const bottom = hasBody ? 36 : 46;
  const portrait = at(-(left + width / 2) * scale, bottom - (top + height) * scale, drawAtRest(parts), scale);
  return clip(boxOutline(-PORTRAIT_SIZE / 2, -PORTRAIT_SIZE / 2, PORTRAIT_SIZE, PORTRAIT_SIZE, 15), portrait);
}

/**
 * Character that leans on something. It has no arms, and its lower part is cut off `cutHeight` above the feet. Origin:
 * the cut edge.
 */
export function leaningFigureOf(character: Character, cutHeight: number) {
  const body = staticDrawing(character, ({ bone, name }) => !/^(arm|weapon|tail)/.test(bone) && name !== 'pennants');
  return at(0, cutHeight, clip(boxOutline(-150, -340, 300, 340 - cutHeight, 0), body));
}

/** Complete character. Origin: the feet. */
export const fullFigureOf = (character: Character) => staticDrawing(character, () => true);

type PartChanges = Readonly<Record<string, (drawing: string) => string>>;

/**
 * Character with changes to some parts. `changes` contains a function for each changed part, which gets the part's
 * drawing and returns the new one. The first available mood of `moods` is used for eyes and mouth.
 */
export const dressed = (id: string, changes: PartChanges, ...moods: readonly string[]) =>
  drawAtRest(
    figureOf(characterOf(id)).parts.map((part): Part => {
      const original = drawingInMood(part, moods);
      return { ...part, drawing: changes[part.name]?.(original) ?? original };
    }),
  );
export const removePart = () => '';

/** Removes parts in a call of `dressed`, for example `dressed('husky_page', withoutParts('weapon', 'cape'))`. */
export const withoutParts = (...parts: readonly string[]): PartChanges =>
  Object.fromEntries(parts.map((part) => [part, removePart]));

/** Laughing character that holds up `heldItem` instead of its weapon. */
export function cheeringFigure(character: Character, heldItem: string) {
  const toLaughingPart = (part: Part): Part => {
    const { drawing } = part;
    return typeof drawing === 'string' ? part : { ...part, drawing: drawing.happy ?? drawing.shout ?? drawing };
  };
  const parts = figureOf(character).parts.filter(({ bone }) => bone !== 'weapon');
  const arm = drawAtRest(parts.filter(({ bone }) => bone === 'armFar'));
  const [x, y] = bipedJoint('armFar');
  return (
    drawAtRest(parts.filter(({ bone }) => bone !== 'armFar').map(toLaughingPart)) +
    at(x + 12, y - 4, at(-x, -y, arm), 1, -66) +
    at(98, -140, heldItem)
  );
}

/** Arm of a character, rotated around the shoulder by `angle` degrees. */
export function armOf(id: string, bone: 'armFar' | 'armNear', angle: number) {
  const [x, y] = bipedJoint(bone);
  return at(
    x,
    y,
    at(
      -x,
      -y,
      staticDrawing(characterOf(id), (part) => part.bone === bone),
    ),
    1,
    angle,
  );
}

export const ARMS = ['armFar', 'pawFar', 'armNear', 'pawNear'] as const;

/** Character without arms, for scenes that hide or redraw them. Origin: the feet. */
export const figureWithoutArms = (id: string, ...moods: readonly string[]) =>
  dressed(id, withoutParts(...ARMS, 'weapon', 'shield', 'pennants', 'tail'), ...moods);

/** Head and collar of a character. Origin: the feet, which aren't drawn. */
export function headWithCollar(id: string, changes: PartChanges, ...moods: readonly string[]) {
  const body = figureOf(characterOf(id)).parts.filter(({ bone }) => !HEAD_BONES.has(bone) && bone !== 'neck');
  return dressed(id, { ...withoutParts(...body.map(({ name }) => name)), ...changes }, ...moods);
}

/** Head without the parts in `removedParts`, with the given mood. Origin: the middle of the head. */
export const headWithoutParts = (id: string, removedParts: readonly string[], ...moods: readonly string[]) =>
  at(-2, 136, headWithCollar(id, withoutParts('collar', ...removedParts), ...moods));
