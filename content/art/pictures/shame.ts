import { HEROES, SUMMONERS } from '../../characters/roster';
import { ashamed } from '../cones';
import { at } from '../core';
import { centered, type Picture } from '../picture';

/** Everybody whom a player can lead, after a defeat. The feet stand 180 below the middle. */
export default [...HEROES, ...SUMMONERS].map((character) =>
  centered(`shuzhi/shame/${character.id}`, 380, 380, at(0, 180, ashamed(character), 1.24)),
) satisfies Picture[];
