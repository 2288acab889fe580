import type { TabEntry } from '#component/tab/TabEntry';
import type { HandBookEntry } from '../album/HandBookEntry';
import { FILTER_ALL } from './IHandBoolSelector';

const picturePath = (name: string): string => `handBook/ui/index_${name}`;

/** A tab that filters the album. */
export const createFilterTab = (
  index: number,
  backgroundName: string,
  caption: Pick<TabEntry, 'text' | 'icon'>,
): TabEntry => ({
  index,
  ...caption,
  background: picturePath(backgroundName),
  backgroundSelected: picturePath('chosen'),
});

export const createAllTab = (): TabEntry => createFilterTab(FILTER_ALL, 'chosen', { text: '全部' });

/** Returns a tab for everything and one for each quality, the best first. */
export function createQualityTabs(
  rows: readonly { readonly color: number }[],
  nameOf: (color: number) => string | undefined,
): TabEntry[] {
  const colors = [...new Set(rows.map(({ color }) => color))].sort((a, b) => b - a);
  return [createAllTab(), ...colors.map((color) => createFilterTab(color, `quality${color}`, { text: nameOf(color) }))];
}

/** Groups codes by their sub type. Codes of a sub type are the same item with different numbers of stars. */
export function groupCodesBySubType(rows: Iterable<{ readonly code: number; readonly subType: number }>) {
  const groups = new Map<number, number[]>();
  for (const { code, subType } of rows) {
    const codes = groups.get(subType);
    if (codes) codes.push(code);
    else groups.set(subType, [code]);
  }
  return groups;
}

/**
 * Creates an entry for each table row and sorts the entries. Items that the player has owned come first, then the
 * highest quality.
 */
export function createSortedEntries<Row extends { readonly color: number }>(
  rows: readonly Row[],
  entryOf: (row: Row) => HandBookEntry,
): HandBookEntry[] {
  return rows
    .map((row) => ({ color: row.color, entry: entryOf(row) }))
    .sort((a, b) => Number(b.entry.get) - Number(a.entry.get) || b.color - a.color)
    .map(({ entry }) => entry);
}
