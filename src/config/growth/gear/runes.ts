import { Json } from '#extension/collection/Json';
import type { EntityTriple } from '../../schema/entities';
import { RuneLO, RuneSuitLO } from '../../tables/magical';
import type { Gain } from './Gain';

/** The types of runes, in the order in which filters show them. */
export enum RuneType {
  Red = 1,
  Green = 2,
  Blue = 3,
}

/** The colour of a slot, whose numbers run from blue over red to green. */
export function typeOfSlot(pos: number): RuneType {
  if (pos < 10) return RuneType.Blue;
  return pos < 19 ? RuneType.Red : RuneType.Green;
}

/** A suit, and how many of the worn runes count for it: those of its colour and of its level or above. */
export interface SuitProgress {
  readonly suit: RuneSuitLO;
  readonly num: number;
  readonly need: number;
}

/** How far runes come with each suit, from the lowest level to the highest. */
function progressOf(codes: readonly number[]): (SuitProgress & { type: number })[] {
  const runes = codes.flatMap((code) => RuneLO.get(code) ?? []);
  const count = (type: number, level: number) =>
    runes.filter((rune) => rune.type === type && rune.level >= level).length;
  return [...RuneSuitLO.store].flatMap((suit) =>
    (Json.parseOnce(suit.suit) ?? []).map(([type, need]) => ({
      type,
      suit,
      num: Math.min(need, count(type, suit.level)),
      need,
    })),
  );
}

/** Of each colour the best suit that the runes complete, or the one that they come closest to. */
export function runeSuits(codes: readonly number[]): SuitProgress[] {
  const best = new Map<number, SuitProgress>();
  for (const progress of progressOf(codes)) {
    const known = best.get(progress.type);
    if (progress.num > 0 && (!known || progress.num >= known.num)) best.set(progress.type, progress);
  }
  return [...best.values()];
}

/** The next suit of a colour that the runes don't complete yet; the last one when they complete them all. */
export function comingSuit(codes: readonly number[], type: RuneType): SuitProgress | undefined {
  const suits = progressOf(codes).filter((progress) => progress.type === type);
  return suits.find(({ num, need }) => num < need) ?? suits.at(-1);
}

/** What runes give their hero. */
export const gainOfRunes = (codes: readonly number[]): Gain => ({
  attributes: codes.map((code) => Json.parseOnce(RuneLO.get(code)?.attr) ?? []),
  skills: runeSuits(codes).flatMap(({ suit, num, need }) => (num >= need ? (Json.parseOnce(suit.skill) ?? []) : [])),
});

/** What is left of a rune: fragments of the next better level. */
export const runeRemains = (code: number): readonly EntityTriple[] => Json.parseOnce(RuneLO.get(code)?.remains) ?? [];
