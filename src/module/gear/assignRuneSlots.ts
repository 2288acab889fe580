import { getRuneSlots, runeTypeOfSlot } from '#config/growth/gear/runes';
import { RuneLO } from '#config/tables/magical';
import type { Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';

/** Returns a hero's runes with their slots. Runes without a slot get the next free ones of their colour. */
export function assignRuneSlots(runes: readonly Rune[]): readonly Rune[] {
  if (runes.every(({ pos }) => pos)) return runes;
  const usedSlots = new Set(runes.map(({ pos }) => pos));
  return runes.map((rune) => {
    if (rune.pos) return rune;
    const type = RuneLO.get(rune.code ?? 0)?.type;
    const pos = getRuneSlots().find((slot) => runeTypeOfSlot(slot) === type && !usedSlots.has(slot));
    usedSlots.add(pos);
    return { ...rune, pos };
  });
}
