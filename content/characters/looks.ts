/** What a roster entry can choose from. Each name has its drawing under `draw/`. */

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

/** A colour of the fur other than the breed's own. */
export type Coat = 'black' | 'copper' | 'chocolate' | 'cream' | 'silver' | 'merle';

export type Job = 'warrior' | 'tank' | 'assassin' | 'mage' | 'support' | 'shooter';

/** From white to legend. */
export type Quality = 1 | 2 | 3 | 4 | 5 | 6 | 7;

/** What is worn for fun. */
export type Costume = 'shirt' | 'dinosaur' | 'spacesuit';

export type Wear = 'plate' | 'opera' | 'robe' | 'vest' | 'heavy' | 'apron' | Costume;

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

export type Pair = readonly [light: string, dark: string];

/** What a dog wears. The cloth has the colour of its job unless `cloth` says otherwise. */
export interface DogLook {
  breed: Breed;
  coat?: Coat;
  wear: Wear;
  hat?: Hat;
  weapon?: Weapon;
  shield?: boolean;
  back?: 'cape' | 'pennants' | 'wings';
  mood?: Mood;
  cloth?: Pair;
}

/** What dogs cannot stand, and what it guards. */
export type FoeKind = 'foam' | 'storm' | 'cat' | 'vacuum' | 'flea' | 'tower' | 'crystal';

export interface FoeLook {
  foe: FoeKind;
  /** Another colour of the body than the usual one. */
  tint?: Pair;
  crown?: boolean;
}
