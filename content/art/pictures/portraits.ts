import { type Character, ROSTER } from '../../characters/roster';
import { at } from '../core';
import { BUST, bustOf, fullFigureOf, leaningOf } from '../heads';
import { acrossPages, centered, type Picture } from '../picture';

const margin = (BUST - 96) / 2;

const isPlayable = ({ kind }: Character) => kind === 'hero' || kind === 'summoner';

/** Portraits for item cells, complete figures, and characters that lean on something. */
export default [
  ...acrossPages(
    'shuzhi/avatars',
    18,
    ROSTER.map((character) => ({
      ...centered(`shuzhi/avatar/${character.id}`, BUST, BUST, bustOf(character)),
      box: [margin, margin, 96, 96] as const,
    })),
  ),
  ...ROSTER.map((character) =>
    centered(`shuzhi/figure/${character.id}`, 380, 400, at(-34, 168, fullFigureOf(character), 1.2)),
  ),
  ...acrossPages(
    'shuzhi/leaning',
    20,
    ROSTER.filter(isPlayable).map((character) =>
      centered(`shuzhi/leaning/${character.id}`, 190, 190, at(0, 95, leaningOf(character, 58), 0.66)),
    ),
  ),
] satisfies Picture[];
