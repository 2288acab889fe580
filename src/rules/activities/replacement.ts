import type { EntityTriple } from '#config/schema/entities';
import { RuneLO } from '#config/tables/magical';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

/** What is replaced, and for how much: a row for each level of runes, from the lowest. */
export type ReplacementRow = readonly [type: Entity, fee: readonly EntityTriple[]];

declare module '#rules/activities/types' {
  interface ActivityTypes {
    [Code.Replacement]: { config: readonly ReplacementRow[] };
  }
}

/** Before a rune is chosen, the row of the lowest level counts. */
export const replacementRow = (rows: readonly ReplacementRow[], code = 0): ReplacementRow | undefined =>
  rows[(RuneLO.get(code)?.level ?? 1) - 1] ?? rows[0];

/** A rune becomes one of another kind, but of its level. One that somebody has in use stays in its slot, which takes one colour. */
export function canBecome(code: number, target: number, isFree: boolean): boolean {
  const [from, to] = [RuneLO.get(code), RuneLO.get(target)];
  return from !== undefined && to?.level === from.level && to !== from && (isFree || to.type === from.type);
}
