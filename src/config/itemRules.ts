import { Json } from '#extension/collection/Json';
import type { EntityTriple } from './schema/entities';
import { ItemLO } from './tables/item';

type Effect = Pick<ItemLO, 'effect'>;

/** Saved bags and mails may hold some that exist no more. */
export const isItem = (code: number): boolean => ItemLO.get(code) !== undefined;

/** What a box holds. */
export const contentsOf = ({ effect }: Effect): readonly EntityTriple[] => Json.parseOnce(effect) ?? [];

/** For items that are combined: how many go into what becomes of them. Nothing for all others. */
export function recipeOf(item: Effect): { result: EntityTriple; need: number } | undefined {
  const [result, parts] = contentsOf(item);
  return result && parts?.[2] > 0 ? { result, need: parts[2] } : undefined;
}
