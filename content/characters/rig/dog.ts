/*
 * Chooses the drawings for a dog from its look, its job, its kind and its quality. The breed and
 * coat are turned into a shape first, and the head, face, ears, tail, paws and clothes are all
 * drawn from it, so they match. Parts that the dog doesn't have are left undefined, and
 * bipedFigure then creates no part for them.
 */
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
import type { BipedDrawings } from './biped';

const BOOT_COLOR = '#7A4228';

/** Drawings of a dog with its clothes and equipment. */
export function dogDrawings(
  { kind, job, quality }: Pick<Character, 'kind' | 'job' | 'quality'>,
  look: DogLook,
): BipedDrawings {
  const breedDrawings = breedShape(look.breed, look.coat);
  // Colours of the look win over those of the job. The first colour is used for both sleeves and
  // for the flash of a hit, so changing it affects more than the clothes.
  const clothColors = look.clothColors ?? CLOTH_COLORS[job];
  const isOpera = look.wear === 'opera';
  // The shoulder plates are appended to the drawings of the arms instead of being parts of their
  // own, so they move with the arms. `look.back` holds a single value, so a dog has at most one of
  // cape, pennants and wings.
  return {
    tail: TAILS[breedDrawings.tail](breedDrawings),
    leg: leg(BOOT_COLOR),
    torso: BODY_CLOTHES[look.wear](clothColors, breedDrawings),
    armNear: leftArm(clothColors[0]) + (isOpera ? at(-37, -74, shoulderPlate(), 1, -22) : ''),
    armFar: rightArm(clothColors[0]) + (isOpera ? at(42, -76, shoulderPlate(), 1, 24) : ''),
    paw: roundPaw(breedDrawings.pale),
    head: headWithoutFace(breedDrawings),
    mouth: mouthDrawings(breedDrawings, look.mood),
    eyes: eyeDrawings(breedDrawings, look.mood),
    ear: EAR_DRAWINGS[breedDrawings.ears](breedDrawings),
    earsHang: hasHangingEars(breedDrawings),
    collar: collar(COLLAR_COLORS[job]),
    cape: look.back === 'cape' ? cape(clothColors) : undefined,
    pennants: look.back === 'pennants' ? pennants() : undefined,
    wing: look.back === 'wings' ? wing() : undefined,
    shield: look.shield ? shield() : undefined,
    hat: look.hat && HATS[look.hat](clothColors),
    weapon: look.weapon && WEAPONS[look.weapon],
    torch: kind === 'summoner' ? TORCH_DRAWINGS : undefined,
    flashColor: clothColors[0],
    isLegend: quality === 7,
  };
}
