import type { Arrangement } from '#engine/arrange/Arrangement';
import type { Point } from '#engine/scene/BaseNode';

/** Settings of an `Arrangement` that tell how a list positions its items. */
export type ArrangementSettings = Pick<
  Arrangement,
  'type' | 'startAxis' | 'paddingLeft' | 'paddingRight' | 'paddingTop' | 'paddingBottom' | 'spacingX' | 'spacingY'
>;

/** Size and anchor of a node. */
export interface SizeAndAnchor {
  width: number;
  height: number;
  anchorX: number;
  anchorY: number;
}

/** Everything that determines the positions of a list's items. */
export interface GeometryInput {
  arrangement: ArrangementSettings;
  count: number;
  item: SizeAndAnchor;
  content: SizeAndAnchor;
  /** Visible area of the content. If null, all of it is visible. */
  view: { width: number; height: number } | null;
  autoFitCenter: boolean;
}

/** Measures of a list in one direction, either from left to right or from top to bottom. */
interface AxisMeasures {
  paddingBefore: number;
  paddingAfter: number;
  gap: number;
  itemSize: number;
  /** Position of the anchor inside an item, from 0 (left or top) to 1 (right or bottom). */
  anchor: number;
  availableLength: number;
}

export interface ListGeometry {
  type: ArrangementSettings['type'];
  count: number;
  x: AxisMeasures;
  y: AxisMeasures;
  columns: number;
  rows: number;
  /** Width that the content needs. */
  width: number;
  /** Height that the content needs. */
  height: number;
  /** Whether more entries make the content wider instead of higher. */
  isSideways: boolean;
  /** Point from which the items are positioned, in the content's coordinates. */
  origin: Point;
  view: GeometryInput['view'];
}

/**
 * Visible items, from `begin` up to but not including `end`. In wide grids, only the columns from `firstColumn` to
 * `lastColumn` are visible.
 */
export interface VisibleRange {
  begin: number;
  end: number;
  firstColumn: number;
  lastColumn: number;
}

const itemStep = ({ itemSize, gap }: AxisMeasures): number => itemSize + gap || 1;
const contentLength = (axis: AxisMeasures, count: number): number =>
  Math.max(0, axis.paddingBefore + axis.paddingAfter + count * (axis.itemSize + axis.gap) - axis.gap);
/** Number of items that fit into the available length, at least 1. */
const itemsThatFit = (axis: AxisMeasures): number =>
  Math.max(1, Math.floor((axis.availableLength - axis.paddingBefore - axis.paddingAfter + axis.gap) / itemStep(axis)));
const firstIndexAt = (axis: AxisMeasures, from: number): number =>
  Math.max(0, Math.floor((from - axis.paddingBefore + axis.gap) / itemStep(axis)));
const lastIndexAt = (axis: AxisMeasures, to: number): number => Math.floor((to - axis.paddingBefore) / itemStep(axis));

/** Measures of a list in both directions. */
const measureAxes = ({ arrangement, item, content }: GeometryInput): [x: AxisMeasures, y: AxisMeasures] => [
  {
    paddingBefore: arrangement.paddingLeft,
    paddingAfter: arrangement.paddingRight,
    gap: arrangement.spacingX,
    itemSize: item.width,
    anchor: item.anchorX,
    availableLength: content.width,
  },
  {
    paddingBefore: arrangement.paddingTop,
    paddingAfter: arrangement.paddingBottom,
    gap: arrangement.spacingY,
    itemSize: item.height,
    anchor: 1 - item.anchorY,
    availableLength: content.height,
  },
];

export function computeListGeometry(input: GeometryInput): ListGeometry {
  const { arrangement, count, content, view } = input;
  const { type, startAxis } = arrangement;
  const [x, y] = measureAxes(input);
  const fillsRowsFirst = type === 'grid' && startAxis === 'horizontal';
  const fillsColumnsFirst = type === 'grid' && startAxis === 'vertical';
  let columns = type === 'horizontal' ? count : 1;
  let rows = type === 'vertical' ? count : 1;
  if (fillsRowsFirst) {
    columns = itemsThatFit(x);
    rows = Math.ceil(count / columns);
  } else if (fillsColumnsFirst) {
    rows = itemsThatFit(y);
    columns = Math.ceil(count / rows);
  }
  const width = type === 'none' ? 0 : contentLength(x, columns);
  const height = type === 'none' ? 0 : contentLength(y, rows);
  const origin = { x: -content.anchorX * width, y: (1 - content.anchorY) * height };
  if (view) {
    const isShortRow = type === 'horizontal' || (fillsRowsFirst && count < columns);
    const isShortColumn = type === 'vertical' || (fillsColumnsFirst && count < rows);
    const centeringOffset = (isShort: boolean, viewLength: number, axis: AxisMeasures) =>
      input.autoFitCenter && isShort ? Math.max(0, viewLength - contentLength(axis, count)) / 2 : 0;
    origin.x = centeringOffset(isShortRow, view.width, x);
    origin.y = -centeringOffset(isShortColumn, view.height, y);
  }
  const isSideways = type === 'horizontal' || fillsColumnsFirst;
  return { type, count, x, y, columns, rows, width, height, isSideways, origin, view };
}

/** Number of items in each row, or in each column if more items make the list wider. */
export const itemsPerLine = ({ isSideways, columns, rows }: ListGeometry): number => (isSideways ? rows : columns);

/**
 * Returns the position of an item in the content. If `index` is equal to the number of items, returns the position that
 * the next new item would have.
 */
export function positionOf({ type, count, x, y, columns, origin }: ListGeometry, index: number): Point | null {
  if (index < 0 || index > count) return null;
  const row = type === 'horizontal' ? 0 : Math.floor(index / Math.max(1, columns));
  const column = index - row * columns;
  return {
    x: origin.x + x.paddingBefore + column * (x.itemSize + x.gap) + x.anchor * x.itemSize,
    y: origin.y - y.paddingBefore - row * (y.itemSize + y.gap) - y.anchor * y.itemSize,
  };
}

/**
 * Returns the scroll offset nearest to `currentOffset` at which the whole item is visible. `start` is the item's
 * distance from the first item.
 */
export const nearestScrollOffset = (
  start: number,
  { paddingBefore, itemSize, paddingAfter }: AxisMeasures,
  viewLength: number,
  currentOffset: number,
): number => Math.max(start + paddingBefore + itemSize + paddingAfter - viewLength, Math.min(currentOffset, start));

/** Range of the visible items. `left` and `top` are the distances by which the content is scrolled. */
export function visibleRangeOf(geometry: ListGeometry, left: number, top: number): VisibleRange {
  const { type, count, x, y, columns, rows, view } = geometry;
  if (!view || type === 'none') return fullRange(geometry);
  const from = { x: Math.max(0, left), y: Math.max(0, top) };
  const isColumn = type === 'vertical';
  const isRow = type === 'horizontal';
  const firstColumn = isColumn ? 0 : firstIndexAt(x, from.x);
  const lastColumn = isColumn ? 0 : Math.max(1, Math.min(columns - 1, lastIndexAt(x, from.x + view.width)));
  const firstRow = isRow ? 0 : firstIndexAt(y, from.y);
  const lastRow = isRow ? 0 : Math.min(rows - 1, lastIndexAt(y, from.y + view.height));
  return {
    begin: firstColumn + firstRow * columns,
    end: Math.min(count, lastColumn + lastRow * columns + 1),
    firstColumn,
    lastColumn,
  };
}

/** Range of all items, for lists that also create those that aren't visible. */
export const fullRange = ({ count, columns }: ListGeometry): VisibleRange => ({
  begin: 0,
  end: count,
  firstColumn: 0,
  lastColumn: columns,
});

export function isInRange(index: number, range: VisibleRange, { columns }: ListGeometry): boolean {
  if (index < range.begin || index >= range.end) return false;
  const column = index % columns;
  return column >= range.firstColumn && column <= range.lastColumn;
}
