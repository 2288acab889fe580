import { Json } from '#extension/collection/Json';
import type { EntityTriple } from './schema/entities';
import { ItemLO } from './tables/item';

type ItemWithEffect = Pick<ItemLO, 'effect'>;

/** Whether the item exists. Saved bags and mails may contain items that were removed from the game. */
export const isItem = (code: number): boolean => ItemLO.get(code) !== undefined;

/** Contents of a box. */
export const boxContentsOf = ({ effect }: ItemWithEffect): readonly EntityTriple[] => Json.parseOnce(effect) ?? [];

/**
 * Returns the recipe of an item that players can combine: the result, and the number of items needed. Returns undefined
 * for all other items.
 */
export function recipeOf(item: ItemWithEffect): { result: EntityTriple; need: number } | undefined {
  const [result, ingredients] = boxContentsOf(item);
  return result && ingredients?.[2] > 0 ? { result, need: ingredients[2] } : undefined;
}
