import { sumTriples } from '#config/growth/costs';
import type { ResourceEntry } from '../common/resource/ResourseBarComponent';
import type { ShopEntry } from './ShopUIItem';

/** Returns the currencies that the goods cost. */
export function currenciesOf(entries: readonly ShopEntry[]): ResourceEntry[] {
  const prices = entries.flatMap(({ data }) => data.costs?.triples.slice(0, 1) ?? []);
  return sumTriples(prices).map(([type, code]) => [type, code]);
}
