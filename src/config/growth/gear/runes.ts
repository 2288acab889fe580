import { Json } from '#extension/collection/Json';
import type { EntityTriple } from '../../schema/entities';
import { RuneLO, RuneSuitLO, RuneUnlockLO } from '../../tables/magical';
import { fromRows } from '../rows';
import type { Gain } from './Gain';

/** The types of runes, in the order in which filters show them. */
export enum RuneType {
  Red = 1,
  Green = 2,
  Blue = 3,
}

/** A hero wears so many runes of each colour. */
export const SLOTS_A_COLOUR = 9;

/** The rune slots of a hero. Further slots in the table are ignored, because the screen has no room for them. */
export const runeSlots = (): number[] => RuneUnlockLO.store.getKeys().filter((pos) => pos <= 3 * SLOTS_A_COLOUR);

/** The colour of a slot, whose numbers run from blue over red to green. */
export function typeOfSlot(pos: number): RuneType {
  if (pos <= SLOTS_A_COLOUR) return RuneType.Blue;
  return pos <= 2 * SLOTS_A_COLOUR ? RuneType.Red : RuneType.Green;
}

/** A suit, and how many of the worn runes count for it: those of its colour and of its level or above. */
export interface SuitProgress {
  readonly suit: RuneSuitLO;
  readonly num: number;
  readonly need: number;
}

/** How many runes of each colour the suits need, from the lowest level to the highest. */
const needs = fromRows(RuneSuitLO.store, () =>
  [...RuneSuitLO.store].flatMap((suit) =>
    (Json.parseOnce(suit.suit) ?? []).map(([type, need]) => ({ suit, type, need })),
  ),
);

/** How far runes come with each suit of a colour, from the lowest level to the highest. */
export function suitsOf(codes: readonly number[], type: number): SuitProgress[] {
  const levels = codes.flatMap((code) => {
    const rune = RuneLO.get(code);
    return rune?.type === type ? rune.level : [];
  });
  return needs()
    .filter((each) => each.type === type)
    .map(({ suit, need }) => {
      const num = levels.filter((level) => level >= suit.level).length;
      return { suit, num: Math.min(need, num), need };
    });
}

/** Of each colour the best suit that the runes complete, or the one that they come closest to. */
export const runeSuits = (codes: readonly number[]): SuitProgress[] =>
  [RuneType.Red, RuneType.Green, RuneType.Blue].flatMap((type) => {
    const begun = suitsOf(codes, type).filter(({ num }) => num > 0);
    return begun.findLast(({ num }) => num === Math.max(...begun.map((suit) => suit.num))) ?? [];
  });

/** The next suit of a colour that the runes don't complete yet; the last one when they complete them all. */
export function comingSuit(codes: readonly number[], type: RuneType): SuitProgress | undefined {
  const suits = suitsOf(codes, type);
  return suits.find(({ num, need }) => num < need) ?? suits.at(-1);
}

/** What runes give their hero. */
export const gainOfRunes = (codes: readonly number[]): Gain => ({
  attributes: codes.map((code) => Json.parseOnce(RuneLO.get(code)?.attr) ?? []),
  skills: runeSuits(codes).flatMap(({ suit, num, need }) => (num >= need ? (Json.parseOnce(suit.skill) ?? []) : [])),
});

/** What is left of a rune: fragments of the next better level. */
export const runeRemains = (code: number): readonly EntityTriple[] => Json.parseOnce(RuneLO.get(code)?.remains) ?? [];
