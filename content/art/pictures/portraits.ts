import { ROSTER } from '../../characters/roster';
import { at } from '../core';
import { bustOf, wholeOf } from '../heads';
import { centered, type Picture } from '../picture';

/** Faces for item cells, and whole figures for pages. */
export default ROSTER.flatMap((character) => [
  { ...centered(`shuzhi/avatar/${character.id}`, 96, 96, bustOf(character)), page: 'shuzhi/avatars' },
  centered(`shuzhi/figure/${character.id}`, 380, 400, at(-34, 168, wholeOf(character), 1.2)),
]) satisfies Picture[];
