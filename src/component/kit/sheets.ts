import { type NodeSpec, node } from '#engine/layout/kit';
import { frame } from './basics';
import { type ScrollerListOptions, scrollerList } from './lists';
import { fillParent, type NodeOptions, pinned } from './tree';

export interface SheetOptions extends Omit<NodeOptions, 'size'> {
  size: [width: number, height: number];
  /** A `tabBar` that chooses what the sheet shows; it stands on the upper edge. */
  tabs?: NodeSpec;
  ground?: 'tabbed' | 'biscuit' | 'sheet';
}

/** A panel for what a screen is about. Its parts stand relative to its middle. On a page it may be pinned to any height. */
export function sheet({ size, tabs, ground = 'tabbed', ...spot }: SheetOptions, parts: NodeSpec[]): NodeSpec {
  const panel = frame('sheet', `panel/${ground}`, { size }, parts);
  if (!tabs) return { ...panel, ...spot };
  return node('tabbed_sheet', { ...spot, size }, [pinned(tabs, { top: -27 }), pinned(panel, fillParent)]);
}

/** Between the edges of a sheet and what is cut off at its line: at the sides and above, and below. */
const INSETS = { tabbed: [6, 6], biscuit: [6, 6], sheet: [8, 15] } as const;

/** So wide is a sheet at least in which somebody can lie down. */
const BED = 400;

export interface ListSheetOptions extends SheetOptions, ScrollerListOptions {
  /** What stands above the list, and so much of the sheet's height belongs to it. */
  above?: NodeSpec[];
  head?: number;
}

/** A sheet with one scrolled list that fills it. Somebody sleeps in whatever room its rows leave. */
export function listSheet(name: string, options: ListSheetOptions): NodeSpec {
  const { size, tabs, ground = 'tabbed', at, active, above = [], head, ...list } = options;
  const [inset, bottom] = INSETS[ground];
  const top = head ?? inset;
  const room: [number, number] = [size[0] - 2 * inset, size[1] - top - bottom];
  const fadesInto = ground === 'sheet' ? 'sheet' : 'biscuit';
  const rows = scrollerList(name, { padding: [0, 10], fadesInto, hasGuest: size[0] >= BED, ...list, size: room });
  return sheet({ size, tabs, ground, at, active }, [...above, pinned(rows, { top, bottom })]);
}
