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

/** Of each colour the best suit that the runes complete, or the one that they come closest to. */
export function runeSuits(codes: readonly number[]): SuitProgress[] {
  const runes = codes.flatMap((code) => RuneLO.get(code) ?? []);
  const best = new Map<number, SuitProgress>();
  for (const suit of RuneSuitLO.store) {
    for (const [type, need] of Json.parseOnce(suit.suit) ?? []) {
      const num = Math.min(need, runes.filter((rune) => rune.type === type && rune.level >= suit.level).length);
      const known = best.get(type);
      if (num > 0 && (!known || num >= known.num)) best.set(type, { suit, num, need });
    }
  }
  return [...best.values()];
}

/** What runes give their hero. */
export const gainOfRunes = (codes: readonly number[]): Gain => ({
  attributes: codes.map((code) => Json.parseOnce(RuneLO.get(code)?.attr) ?? []),
  skills: runeSuits(codes).flatMap(({ suit, num, need }) => (num >= need ? (Json.parseOnce(suit.skill) ?? []) : [])),
});

/** What is left of a rune: fragments of the next better level. */
export const runeRemains = (code: number): readonly EntityTriple[] => Json.parseOnce(RuneLO.get(code)?.remains) ?? [];
