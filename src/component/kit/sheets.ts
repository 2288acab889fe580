import { type NodeSpec, node } from '#engine/layout/kit';
import { frame } from './basics';
import { type ScrollerListOptions, scrollerList } from './lists';
import { FILL_PARENT, type NodeOptions, pinned } from './nodeHelpers';

export interface SheetOptions extends Omit<NodeOptions, 'size'> {
  size: [width: number, height: number];
  /** A `tabBar` on the upper edge, which selects what the sheet shows. */
  tabs?: NodeSpec;
  background?: 'tabbed' | 'biscuit' | 'sheet';
}

/** A background panel for the main content of a screen. `parts` are positioned relative to its middle. */
export function sheet(
  { size, tabs, background = 'tabbed', ...nodeOptions }: SheetOptions,
  parts: NodeSpec[],
): NodeSpec {
  const panel = frame('sheet', `panel/${background}`, { size }, parts);
  if (!tabs) return { ...panel, ...nodeOptions };
  return node('tabbed_sheet', { ...nodeOptions, size }, [pinned(tabs, { top: -27 }), pinned(panel, FILL_PARENT)]);
}

/**
 * Pixels between a list and the edges of its sheet: the first number is for the top and the sides, the second for the
 * bottom.
 */
const LIST_INSETS = { tabbed: [6, 6], biscuit: [6, 6], sheet: [8, 15] } as const;

/** Minimum width of a sheet with a sleeping pup, in pixels. */
const MIN_PUP_SHEET_WIDTH = 400;

export interface ListSheetOptions extends SheetOptions, ScrollerListOptions {
  /** Nodes above the list. */
  above?: NodeSpec[];
  /** Height that the nodes above the list take from the sheet. */
  heightAbove?: number;
}

/** A panel filled by one scrolling list. If the rows leave enough space, a sleeping pup fills it. */
export function listSheet(name: string, options: ListSheetOptions): NodeSpec {
  const { size, tabs, background = 'tabbed', at, active, above = [], heightAbove, ...list } = options;
  const [inset, bottom] = LIST_INSETS[background];
  const top = heightAbove ?? inset;
  const listSize: [number, number] = [size[0] - 2 * inset, size[1] - top - bottom];
  const fadesInto = background === 'sheet' ? 'sheet' : 'biscuit';
  const rows = scrollerList(name, {
    padding: [0, 10],
    fadesInto,
    hasSleepingPup: size[0] >= MIN_PUP_SHEET_WIDTH,
    ...list,
    size: listSize,
  });
  return sheet({ size, tabs, background, at, active }, [...above, pinned(rows, { top, bottom })]);
}
