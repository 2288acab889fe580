import { CHARACTERS, type Character } from '../../characters/roster';
import { at } from '../core';
import { fullFigureOf, leaningFigureOf, PORTRAIT_SIZE, portraitOf } from '../heads';
import { centeredPicture, type Picture, splitAcrossPages } from '../picture';

const MARGIN = (PORTRAIT_SIZE - 96) / 2;

const isPlayable = ({ kind }: Character) => kind === 'hero' || kind === 'summoner';

/** Portraits for item cells, complete figures, and characters that lean on something. */
export default [
  ...splitAcrossPages(
    'shuzhi/avatars',
    18,
    CHARACTERS.map((character) => ({
      ...centeredPicture(`shuzhi/avatar/${character.id}`, PORTRAIT_SIZE, PORTRAIT_SIZE, portraitOf(character)),
      box: [MARGIN, MARGIN, 96, 96] as const,
    })),
  ),
  ...CHARACTERS.map((character) =>
    centeredPicture(`shuzhi/figure/${character.id}`, 380, 400, at(-34, 168, fullFigureOf(character), 1.2)),
  ),
  ...splitAcrossPages(
    'shuzhi/leaning',
    20,
    CHARACTERS.filter(isPlayable).map((character) =>
      centeredPicture(`shuzhi/leaning/${character.id}`, 190, 190, at(0, 95, leaningFigureOf(character, 58), 0.66)),
    ),
  ),
] satisfies Picture[];
