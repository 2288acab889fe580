import { HEROES, SUMMONERS } from '../../characters/roster';
import { defeatedDog } from '../cones';
import { at } from '../core';
import { centeredPicture, type Picture } from '../picture';

/** All heroes and summoners after a defeat. The feet are 180 below the centre. */
export default [...HEROES, ...SUMMONERS].map((character) =>
  centeredPicture(`shuzhi/shame/${character.id}`, 380, 380, at(0, 180, defeatedDog(character), 1.24)),
) satisfies Picture[];
