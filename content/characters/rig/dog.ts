import { at } from '../../art/core';
import { BODY_CLOTHES, cape, collar, leftArm, leg, rightArm, roundPaw, shield, TAILS, wing } from '../draw/body';
import { breedShape } from '../draw/breeds';
import { eyeDrawings, mouthDrawings } from '../draw/face';
import { HATS } from '../draw/hats';
import { EAR_DRAWINGS, hasHangingEars, headWithoutFace } from '../draw/head';
import { pennants, shoulderPlate } from '../draw/marshal';
import { CLOTH_COLORS, COLLAR_COLORS } from '../draw/materials';
import { TORCH_DRAWINGS } from '../draw/torch';
import { WEAPONS } from '../draw/weapons';
import type { DogLook } from '../looks';
import type { Character } from '../roster';
import type { Pieces } from './biped';

const BOOTS = '#7A4228';

/** Drawings of a dog with its clothes and equipment. */
export function dogPieces({ kind, job, quality }: Pick<Character, 'kind' | 'job' | 'quality'>, look: DogLook): Pieces {
  const shape = breedShape(look.breed, look.coat);
  const cloth = look.cloth ?? CLOTH_COLORS[job];
  const isOpera = look.wear === 'opera';
  return {
    tail: TAILS[shape.tail](shape),
    leg: leg(BOOTS),
    torso: BODY_CLOTHES[look.wear](cloth, shape),
    armNear: leftArm(cloth[0]) + (isOpera ? at(-37, -74, shoulderPlate(), 1, -22) : ''),
    armFar: rightArm(cloth[0]) + (isOpera ? at(42, -76, shoulderPlate(), 1, 24) : ''),
    paw: roundPaw(shape.pale),
    head: headWithoutFace(shape),
    mouth: mouthDrawings(shape, look.mood),
    eyes: eyeDrawings(shape, look.mood),
    ear: EAR_DRAWINGS[shape.ears](shape),
    earsHang: hasHangingEars(shape),
    collar: collar(COLLAR_COLORS[job]),
    cape: look.back === 'cape' ? cape(cloth) : undefined,
    pennants: look.back === 'pennants' ? pennants() : undefined,
    wing: look.back === 'wings' ? wing() : undefined,
    shield: look.shield ? shield() : undefined,
    hat: look.hat && HATS[look.hat](cloth),
    weapon: look.weapon && WEAPONS[look.weapon],
    torch: kind === 'summoner' ? TORCH_DRAWINGS : undefined,
    light: cloth[0],
    isLegend: quality === 7,
  };
}
