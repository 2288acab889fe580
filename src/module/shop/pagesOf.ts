import { splitIntoRows } from '../common/reward/RewardRow';
import { ShopModule } from './ShopModule';
import type { ShopPage } from './ShopPageItem';
import type { ShopEntry } from './ShopUIItem';

/** Number of pockets on a page. */
const PAGE_SIZE = 9;

const isFull = ({ data: { id }, grid }: ShopEntry): boolean =>
  ShopModule.Ins.getMaxNum(id) > ShopModule.Ins.getPurchasedNum(id, grid);

/** Distributes the goods over pages. Sold-out goods come last. */
export function pagesOf(entries: readonly ShopEntry[]): ShopPage[] {
  const sorted = entries
    .map((entry) => ({ entry, rank: isFull(entry) ? 0 : 1 }))
    .sort(
      (a, b) =>
        a.rank - b.rank ||
        a.entry.data.displayPriority - b.entry.data.displayPriority ||
        a.entry.data.id - b.entry.data.id,
    )
    .map(({ entry }) => entry);
  return splitIntoRows(sorted, PAGE_SIZE).map((list_items) => ({ list_items }));
}
