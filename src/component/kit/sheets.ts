import { node, type Tree } from '#engine/layout/kit';
import { frame } from './basics';
import { type ScrollerListOptions, scrollerList } from './lists';
import { everywhere, pinned, type Spot } from './tree';

export interface SheetOptions extends Omit<Spot, 'size'> {
  size: [width: number, height: number];
  /** A `tabBar` that chooses what the sheet shows; it stands on the upper edge. */
  tabs?: Tree;
  ground?: 'tabbed' | 'biscuit' | 'sheet';
}

/** A panel for what a screen is about. Its parts stand relative to its middle. On a page it may be pinned to any height. */
export function sheet({ size, tabs, ground = 'tabbed', ...spot }: SheetOptions, parts: Tree[]): Tree {
  const panel = frame('sheet', `panel/${ground}`, { size }, parts);
  if (!tabs) return { ...panel, ...spot };
  return node('tabbed_sheet', { ...spot, size }, [pinned(tabs, { top: -27 }), pinned(panel, everywhere)]);
}

/** Between a sheet's line and what is cut off at it. */
const inset = 6;

/** So wide is a sheet at least in which somebody can lie down. */
const BED = 400;

/** A sheet that is one scrolled list. Somebody sleeps in whatever room its rows leave. */
export function listSheet(name: string, options: SheetOptions & ScrollerListOptions): Tree {
  const { size, tabs, ground, at, active, ...list } = options;
  const room: [number, number] = [size[0] - 2 * inset, size[1] - 2 * inset];
  const fadesInto = ground === 'sheet' ? 'sheet' : 'biscuit';
  const rows = scrollerList(name, { padding: [0, 10], fadesInto, hasGuest: size[0] >= BED, ...list, size: room });
  return sheet({ size, tabs, ground, at, active }, [pinned(rows, { top: inset, bottom: inset })]);
}
