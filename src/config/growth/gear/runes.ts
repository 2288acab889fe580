import { Json } from '#extension/collection/Json';
import type { EntityTriple } from '../../schema/entities';
import { RuneLO, RuneSuitLO, RuneUnlockLO } from '../../tables/magical';
import { createRowCache } from '../rows';
import type { StatBonus } from './StatBonus';

/** Types of runes, in the order of the filters. */
export enum RuneType {
  Red = 1,
  Green = 2,
  Blue = 3,
}

/** Number of rune slots per colour. */
export const SLOTS_PER_COLOUR = 9;

/** The rune slots of a hero. Further slots in the table are ignored, because the screen has no room for them. */
export const getRuneSlots = (): number[] => RuneUnlockLO.store.getKeys().filter((pos) => pos <= 3 * SLOTS_PER_COLOUR);

/** Returns the colour of a rune slot. The first slots are blue, the next ones red, and the last ones green. */
export function runeTypeOfSlot(pos: number): RuneType {
  if (pos <= SLOTS_PER_COLOUR) return RuneType.Blue;
  return pos <= 2 * SLOTS_PER_COLOUR ? RuneType.Red : RuneType.Green;
}

/** Progress of a rune suit. `num` is the number of worn runes that have the suit's colour and at least its level. */
export interface SuitProgress {
  readonly suit: RuneSuitLO;
  readonly num: number;
  readonly requiredNum: number;
}

/** Returns how many runes of each colour each rune suit requires. Suits with a lower level come first. */
const getSuitRequirements = createRowCache(RuneSuitLO.store, () =>
  [...RuneSuitLO.store].flatMap((suit) =>
    (Json.parseOnce(suit.suit) ?? []).map(([type, requiredNum]) => ({ suit, type, requiredNum })),
  ),
);

/** Returns the progress of all suits of a colour, in ascending order of level. */
export function suitProgressOf(codes: readonly number[], type: number): SuitProgress[] {
  const levels = codes.flatMap((code) => {
    const rune = RuneLO.get(code);
    return rune?.type === type ? rune.level : [];
  });
  return getSuitRequirements()
    .filter((each) => each.type === type)
    .map(({ suit, requiredNum }) => {
      const num = levels.filter((level) => level >= suit.level).length;
      return { suit, num: Math.min(requiredNum, num), requiredNum };
    });
}

/**
 * Returns for each colour the rune suit with the most matching runes. If several suits have the same number of matching
 * runes, the suit with the highest level is returned.
 */
export const getBestRuneSuits = (codes: readonly number[]): SuitProgress[] =>
  [RuneType.Red, RuneType.Green, RuneType.Blue].flatMap((type) => {
    const startedSuits = suitProgressOf(codes, type).filter(({ num }) => num > 0);
    return startedSuits.findLast(({ num }) => num === Math.max(...startedSuits.map((suit) => suit.num))) ?? [];
  });

/** Returns the first suit of a colour that isn't complete yet, or the last one if all are complete. */
export function getNextIncompleteSuit(codes: readonly number[], type: RuneType): SuitProgress | undefined {
  const suits = suitProgressOf(codes, type);
  return suits.find(({ num, requiredNum }) => num < requiredNum) ?? suits.at(-1);
}

/** Returns the attributes and skills that a hero gets from runes. */
export const getRuneBonus = (codes: readonly number[]): StatBonus => ({
  attributes: codes.map((code) => Json.parseOnce(RuneLO.get(code)?.attr) ?? []),
  skills: getBestRuneSuits(codes).flatMap(({ suit, num, requiredNum }) =>
    num >= requiredNum ? (Json.parseOnce(suit.skill) ?? []) : [],
  ),
});

/**
 * Returns the fragments that the player gets for dismantling a rune. Players make runes of the next level from such
 * fragments.
 */
export const getRuneFragments = (code: number): readonly EntityTriple[] =>
  Json.parseOnce(RuneLO.get(code)?.remains) ?? [];
