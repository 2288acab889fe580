/*
 * Builds a bag from the real tables, so the tables must be loaded before the call. The result
 * depends only on them and on fixed counts, which keeps it the same on each call.
 */
import type { EntityRecord } from '#config/schema/entities';
import { ItemLO } from '#config/tables/item';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { EPropType_Prop_Enum } from '#proxy/PropProto';

const { EEntityTypeHeroArtifact, EEntityTypeItem } = EEntityType_Common_Enum;
/**
 * Used in turn and repeated after the 22nd: item 22 gets 12 again, like item 0.
 */
const SAMPLE_COUNTS = [12, 8, 36, 24, 5, 18, 66, 9, 120, 7, 240, 99, 58, 412, 36, 77, 150, 999, 120_000, 64, 8600, 320];

const compareRarity = (a: { color: number }, b: { color: number }) => b.color - a.color;

/** Sample content of a bag: five toys with stars, and one of each general item, rarest first. */
export function createSampleItems(): EntityRecord[] {
  // Takes a toy only at the section level that is two below its colour, such as level 3 for colour
  // 5.
  const toys = HeroArtifactLO.store
    .getValues()
    .filter(({ sectionLevel, color }) => sectionLevel === color - 2)
    .sort(compareRarity);
  const generalItems = ItemLO.store
    .getValues()
    .filter(({ type }) => type === EPropType_Prop_Enum.EPropTypeGemeral)
    .sort(compareRarity);
  return [
    ...toys.slice(0, 5).map(({ code }) => ({ type: EEntityTypeHeroArtifact, code, num: 1 })),
    ...generalItems.map(({ id }, i) => ({
      type: EEntityTypeItem,
      code: id,
      num: SAMPLE_COUNTS[i % SAMPLE_COUNTS.length],
    })),
  ];
}
