/*
 * Computes a hero's attributes from the JSON columns of its table row and condenses an attribute
 * list into one number. The estimate parses the displayed text of a value, multiplies it by the
 * weight of its type, or 0 without one, and rounds down only after summing.
 */
import { STRENGTH_WEIGHTS } from '#config/growth/attributes';
import type { AttrList } from '#config/tables/attribute';
import type { HeroLO } from '#config/tables/hero';
import { GeneralConfig } from '#core/utils/GeneralConfig';
import { Json } from '#extension/collection/Json';

/** Base attributes of a hero at a level. */
export function getAttributesAtLevel(
  { baseAttr, upAttr }: Pick<HeroLO, 'baseAttr' | 'upAttr'>,
  level: number,
): AttrList {
  // Level 1 yields the base values: with base 100 and gain 10, level 5 gives 100 + 4 * 10 = 140. A
  // type without a gain stays constant, and a type found only in upAttr is left out.
  const gainPerLevel = new Map(Json.parse(upAttr));
  return (Json.parse(baseAttr) ?? []).map(([type, value]) => [
    type,
    value + (level - 1) * (gainPerLevel.get(type) ?? 0),
  ]);
}

/** Rough estimate of the strength that results from attributes. */
export const estimateStrength = (attributes: AttrList): number =>
  Math.floor(
    attributes.reduce(
      (sum, [type, value]) =>
        sum + (STRENGTH_WEIGHTS[type] ?? 0) * Number.parseFloat(GeneralConfig.getAttrValueStr(type, value, 0)),
      0,
    ),
  );
