import { RuneLO } from '#config/tables/magical';
import type { Hero_GameDef_S2C as Hero, Rune_GameDef_S2C as Rune } from '#proxy/GameDefProto';
import { calculateStatsWithGear, type HeroGear } from '../gear/gearOf';
import type { HeroRuneSlot } from './HeroRuneSlot';
import type { RuneCandidate } from './RuneShowItemComp';

/**
 * Sorts the runes for a slot: first the rune in the slot and free runes, then runes of other heroes, then runes in the
 * hero's other slots. Within each group, the rune that adds most strength comes first. The `heroUuid` of each rune must
 * name the hero that wears it in the team of `heroSlot`.
 */
export function sortRunesForSlot(
  heroSlot: HeroRuneSlot,
  runes: readonly Rune[],
  hero: Hero,
  gear: HeroGear,
): RuneCandidate[] {
  const { heroUuid, pos } = heroSlot;
  const currentRune = gear.runes.find((rune) => rune.pos === pos);
  const otherRunes = gear.runes.filter((rune) => rune !== currentRune);
  const strengths = new Map<number, number>();
  const computeStrengthWith = (code: number): number => {
    const existing = strengths.get(code);
    if (existing !== undefined) return existing;
    const { fightCap } = calculateStatsWithGear(hero, gear, { ...gear, runes: [...otherRunes, { code }] });
    strengths.set(code, fightCap);
    return fightCap;
  };
  const groupOf = (rune: Rune): number => {
    if (!rune.heroUuid) return 0;
    if (rune.heroUuid !== heroUuid) return 1;
    return rune.uuid === currentRune?.uuid ? 0 : 2;
  };
  const candidates = mergeFreeRunes(runes).flatMap((runeData) => {
    const runeConfig = RuneLO.get(runeData.code ?? 0);
    if (!runeConfig) return [];
    const candidate: RuneCandidate = {
      heroUUid: heroUuid,
      runeData,
      runeConfig,
      have: Boolean(currentRune),
      heroSlot,
    };
    return { offer: candidate, group: groupOf(runeData), strength: computeStrengthWith(runeConfig.code) };
  });
  candidates.sort(
    (a, b) => a.group - b.group || b.strength - a.strength || a.offer.runeConfig.code - b.offer.runeConfig.code,
  );
  return candidates.map(({ offer: candidate }) => candidate);
}

/**
 * Merges free runes of the same kind into one entry. The list can contain several entries of a kind if heroes wear some
 * of these runes in other teams.
 */
function mergeFreeRunes(runes: readonly Rune[]): Rune[] {
  const freeRunes = new Map<number, Rune>();
  const wornRunes: Rune[] = [];
  for (const rune of runes) {
    const { code = 0, num = 1 } = rune;
    const existing = freeRunes.get(code);
    if (rune.heroUuid) wornRunes.push(rune);
    else freeRunes.set(code, existing ? { ...existing, num: (existing.num ?? 1) + num } : rune);
  }
  return [...wornRunes, ...freeRunes.values()];
}
