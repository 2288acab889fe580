import type { EntityTriple } from '#config/schema/entities';
import { RuneLO } from '#config/tables/magical';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

/** Type of the entity to replace, and the fee. Runes have one row per level, starting with the lowest. */
export type ReplacementRow = readonly [type: Entity, fee: readonly EntityTriple[]];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.Replacement]: { config: readonly ReplacementRow[] };
  }
}

/** Until a rune is chosen, the row of the lowest level applies. */
export const replacementRow = (rows: readonly ReplacementRow[], code = 0): ReplacementRow | undefined =>
  rows[(RuneLO.get(code)?.level ?? 1) - 1] ?? rows[0];

/**
 * Whether a rune can be replaced by another one. Both must have the same level. Unless the rune is free, a hero uses
 * it: then the colour must stay the same, because the slot takes only one colour.
 */
export function canReplaceRune(code: number, target: number, isFree: boolean): boolean {
  const [from, to] = [RuneLO.get(code), RuneLO.get(target)];
  return from !== undefined && to?.level === from.level && to !== from && (isFree || to.type === from.type);
}
