import { at } from '../../art/core';
import { cape, collar, leftArm, leg, mitten, rightArm, shield, TAILS, TORSOS, wing } from '../draw/body';
import { breedShape } from '../draw/breeds';
import { eyes, mouths } from '../draw/face';
import { HATS } from '../draw/hats';
import { EARS, earsHang, skull } from '../draw/head';
import { pauldron, pennants } from '../draw/marshal';
import { CLOTH, COLLAR } from '../draw/materials';
import { TORCH } from '../draw/torch';
import { WEAPONS } from '../draw/weapons';
import type { DogLook } from '../looks';
import type { Character } from '../roster';
import type { Pieces } from './biped';

const BOOTS = '#7A4228';

/** Drawings of a dog with its clothes and equipment. */
export function dogPieces({ kind, job, quality }: Pick<Character, 'kind' | 'job' | 'quality'>, look: DogLook): Pieces {
  const shape = breedShape(look.breed, look.coat);
  const cloth = look.cloth ?? CLOTH[job];
  const isOpera = look.wear === 'opera';
  return {
    tail: TAILS[shape.tail](shape),
    leg: leg(BOOTS),
    torso: TORSOS[look.wear](cloth, shape),
    armNear: leftArm(cloth[0]) + (isOpera ? at(-37, -74, pauldron(), 1, -22) : ''),
    armFar: rightArm(cloth[0]) + (isOpera ? at(42, -76, pauldron(), 1, 24) : ''),
    paw: mitten(shape.pale),
    head: skull(shape),
    mouth: mouths(shape, look.mood),
    eyes: eyes(shape, look.mood),
    ear: EARS[shape.ears](shape),
    earsHang: earsHang(shape),
    collar: collar(COLLAR[job]),
    cape: look.back === 'cape' ? cape(cloth) : undefined,
    pennants: look.back === 'pennants' ? pennants() : undefined,
    wing: look.back === 'wings' ? wing() : undefined,
    shield: look.shield ? shield() : undefined,
    hat: look.hat && HATS[look.hat](cloth),
    weapon: look.weapon && WEAPONS[look.weapon],
    torch: kind === 'summoner' ? TORCH : undefined,
    light: cloth[0],
    isLegend: quality === 7,
  };
}
