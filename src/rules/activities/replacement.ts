import type { EntityTriple } from '#config/schema/entities';
import { RuneLO } from '#config/tables/magical';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

/**
 * A type of entity that players can replace with another one, and the fee for it. Runes have one row per level,
 * starting with the lowest.
 */
export type ReplacementRow = readonly [type: Entity, fee: readonly EntityTriple[]];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.Replacement]: { config: readonly ReplacementRow[] };
  }
}

/** Returns the row for the level of a rune. If no rune has been chosen, the row of the lowest level is returned. */
export const getReplacementRow = (rows: readonly ReplacementRow[], code = 0): ReplacementRow | undefined =>
  rows[(RuneLO.get(code)?.level ?? 1) - 1] ?? rows[0];

/**
 * Whether a rune can be replaced by another one of the same level. If a hero wears the rune, the colour must be the
 * same, too.
 */
export function canReplaceRune(code: number, target: number, isFree: boolean): boolean {
  const [from, to] = [RuneLO.get(code), RuneLO.get(target)];
  return from !== undefined && to?.level === from.level && to !== from && (isFree || to.type === from.type);
}
