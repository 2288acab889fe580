// This file lists the options for the look of a character. Each option has a drawing in `draw/`.

export const BREEDS = [
  'shiba',
  'husky',
  'corgi',
  'bulldog',
  'poodle',
  'collie',
  'dalmatian',
  'retriever',
  'samoyed',
] as const;
export type Breed = (typeof BREEDS)[number];

/** Colour of the fur, if it isn't the breed's usual one. */
export type FurColor = 'black' | 'copper' | 'chocolate' | 'cream' | 'silver' | 'merle';

export type Job = 'warrior' | 'tank' | 'assassin' | 'mage' | 'support' | 'shooter';

/** Quality of a hero or an item, from 1 (white) to 7 (legend). */
export type Quality = 1 | 2 | 3 | 4 | 5 | 6 | 7;

export type Costume = 'shirt' | 'dinosaur' | 'spacesuit';

export type Clothes = 'plate' | 'opera' | 'robe' | 'vest' | 'heavy' | 'apron' | Costume;

export type Hat =
  | 'band'
  | 'beret'
  | 'bubble'
  | 'chef'
  | 'crown'
  | 'dinosaur'
  | 'fireHelmet'
  | 'general'
  | 'goggles'
  | 'halo'
  | 'helm'
  | 'hood'
  | 'horns'
  | 'leaf'
  | 'marshal'
  | 'nurse'
  | 'ninja'
  | 'ribbon'
  | 'scholar'
  | 'straw'
  | 'sunhat'
  | 'tricorn'
  | 'wizard'
  | 'wreath';

export type Weapon =
  | 'axe'
  | 'baton'
  | 'bluePillow'
  | 'bone'
  | 'book'
  | 'bow'
  | 'cannon'
  | 'coconut'
  | 'dagger'
  | 'extinguisher'
  | 'flag'
  | 'glaive'
  | 'hammer'
  | 'hotDog'
  | 'katana'
  | 'lantern'
  | 'lute'
  | 'pan'
  | 'rapier'
  | 'redPillow'
  | 'scythe'
  | 'slingshot'
  | 'spear'
  | 'staff'
  | 'sword'
  | 'wand';

export type Mood = 'bold' | 'sweet' | 'calm' | 'wild';

export type ColorPair = readonly [light: string, dark: string];

/** Look of a dog with its clothes and equipment. */
export interface DogLook {
  breed: Breed;
  coat?: FurColor;
  wear: Clothes;
  hat?: Hat;
  weapon?: Weapon;
  shield?: boolean;
  back?: 'cape' | 'pennants' | 'wings';
  mood?: Mood;
  /** Colours that replace the usual ones of the dog's job. */
  clothColors?: ColorPair;
}

/** Kinds of enemies, and the buildings that they guard. */
export type EnemyKind = 'foam' | 'storm' | 'cat' | 'vacuum' | 'flea' | 'tower' | 'crystal';

export interface EnemyLook {
  foe: EnemyKind;
  /** Colours of the body, if they differ from the usual colours of this kind of enemy. */
  tint?: ColorPair;
  crown?: boolean;
}
