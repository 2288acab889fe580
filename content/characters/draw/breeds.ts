/*
 * Holds the looks of the dog breeds as data and combines a breed with an optional coat colour.
 * `breedShape` starts from the breed's entry and lays the coat's three colours over it; the
 * drawing code then picks its head, ears, mask and tail by the names in the result.
 */
import type { Breed, FurColor } from '../looks';

export interface FurColors {
  /**
   * Main colour of the coat; the open shirt also shows it on the chest.
   */
  fur: string;
  dark: string;
  /**
   * Light markings, such as the inside of a curled tail or the chest in an open vest.
   */
  pale: string;
}

export interface BreedShape extends FurColors {
  head: 'round' | 'tuft' | 'jowl';
  ears: 'prick' | 'big' | 'rose' | 'semi' | 'puff' | 'flop';
  /**
   * Also affects the mouth: `jowl` selects the jowled mouth with fangs.
   */
  mask: 'shiba' | 'husky' | 'blaze' | 'jowl' | 'muzzle' | 'spots' | 'none';
  tail: 'curl' | 'bush' | 'stub' | 'pom' | 'whip';
  /**
   * When absent, the open eye gets a brown crescent instead of a coloured ring.
   */
  iris?: string;
}

const BREED_SHAPES: Record<Breed, BreedShape> = {
  shiba: { fur: '#F4A24A', dark: '#D97C2B', pale: '#FFF2DC', head: 'tuft', ears: 'prick', mask: 'shiba', tail: 'curl' },
  husky: {
    fur: '#71839E',
    dark: '#53637E',
    pale: '#F6F9FF',
    head: 'tuft',
    ears: 'prick',
    mask: 'husky',
    tail: 'bush',
    iris: '#3EC1F3',
  },
  corgi: { fur: '#F0954A', dark: '#CE7030', pale: '#FFF6E8', head: 'round', ears: 'big', mask: 'blaze', tail: 'stub' },
  bulldog: { fur: '#D9AE80', dark: '#B5855A', pale: '#FBEBD6', head: 'jowl', ears: 'rose', mask: 'jowl', tail: 'stub' },
  poodle: { fur: '#FFD9CE', dark: '#EFB0A4', pale: '#FFF3EE', head: 'round', ears: 'puff', mask: 'none', tail: 'pom' },
  collie: { fur: '#4A4658', dark: '#332F40', pale: '#FFFFFF', head: 'tuft', ears: 'semi', mask: 'blaze', tail: 'bush' },
  dalmatian: {
    fur: '#FFFFFF',
    dark: '#3C3846',
    pale: '#FFFFFF',
    head: 'round',
    ears: 'flop',
    mask: 'spots',
    tail: 'whip',
  },
  retriever: {
    fur: '#F3C569',
    dark: '#D69C3E',
    pale: '#FFF0CB',
    head: 'round',
    ears: 'flop',
    mask: 'muzzle',
    tail: 'bush',
  },
  samoyed: {
    fur: '#FCFDFF',
    dark: '#C9D5E8',
    pale: '#FFFFFF',
    head: 'tuft',
    ears: 'prick',
    mask: 'none',
    tail: 'curl',
  },
};

/**
 * Entries hold colours and nothing else, so a coat can't change the form of a breed.
 */
const COAT_COLORS: Record<FurColor, FurColors> = {
  black: { fur: '#47425A', dark: '#2E2A3D', pale: '#F6DDBB' },
  copper: { fur: '#C9733E', dark: '#97502A', pale: '#FFF3E4' },
  chocolate: { fur: '#A56A4C', dark: '#7A4932', pale: '#EBC7AB' },
  cream: { fur: '#FBE0B4', dark: '#DDB37C', pale: '#FFFAEE' },
  silver: { fur: '#AEB8C9', dark: '#7F8BA1', pale: '#F6F9FD' },
  merle: { fur: '#8DA2C4', dark: '#566889', pale: '#FFFFFF' },
};

/**
 * The coat is spread second, so its colours win. A husky in copper gets fur #C9733E but keeps its
 * bushy tail and blue iris. Without a coat the second spread adds nothing. The result is a new
 * object, so changing its fields leaves the tables alone.
 */
export const breedShape = (breed: Breed, coat?: FurColor): BreedShape => ({
  ...BREED_SHAPES[breed],
  ...(coat && COAT_COLORS[coat]),
});
