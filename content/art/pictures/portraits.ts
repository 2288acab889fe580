import { ROSTER } from '../../characters/roster';
import { at } from '../core';
import { BUST, bustOf, wholeOf } from '../heads';
import { centered, onPages, type Picture } from '../picture';

const margin = (BUST - 96) / 2;

/** Faces for item cells, and whole figures for pages. */
export default [
  ...onPages(
    'shuzhi/avatars',
    18,
    ROSTER.map((character) => ({
      ...centered(`shuzhi/avatar/${character.id}`, BUST, BUST, bustOf(character)),
      box: [margin, margin, 96, 96] as const,
    })),
  ),
  ...ROSTER.map((character) =>
    centered(`shuzhi/figure/${character.id}`, 380, 400, at(-34, 168, wholeOf(character), 1.2)),
  ),
] satisfies Picture[];
