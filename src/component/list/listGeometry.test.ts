/*
 * Checks the calculations behind a list without creating nodes: the size of its content, the
 * position of an item and the range of visible items. Each table row builds a geometry with
 * `createGeometry`, whose fields are compared directly or which is passed on to `positionOf` or
 * `visibleRangeOf`. The tables are evaluated before their tests run.
 */
import { expect, test } from 'vitest';
import {
  type ArrangementSettings,
  computeListGeometry,
  type GeometryInput,
  positionOf,
  visibleRangeOf,
} from './listGeometry';

/**
 * Merges `arrangement` key by key into a plain column, while a key in `otherInput` replaces the
 * whole default, so `item` and `content` must be complete.
 */
const createGeometry = (
  count: number,
  arrangement: Partial<ArrangementSettings>,
  otherInput: Partial<GeometryInput> = {},
) =>
  computeListGeometry({
    arrangement: {
      type: 'vertical',
      startAxis: 'horizontal',
      paddingLeft: 0,
      paddingRight: 0,
      paddingTop: 0,
      paddingBottom: 0,
      spacingX: 0,
      spacingY: 0,
      ...arrangement,
    },
    count,
    item: { width: 100, height: 100, anchorX: 0.5, anchorY: 0.5 },
    content: { width: 500, height: 500, anchorX: 0.5, anchorY: 0.5 },
    view: { width: 500, height: 300 },
    autoFitCenter: false,
    ...otherInput,
  });

/**
 * In the default content, floor((500 + 20) / 120) = 4 columns fit.
 */
const ROW_GRID = { type: 'grid', spacingX: 20 } as const;
const COLUMN_GRID = { type: 'grid', startAxis: 'vertical', spacingY: 20 } as const;
const ANCHORED_LOWER_LEFT = { item: { width: 100, height: 100, anchorX: 0, anchorY: 0 } };
/**
 * Here floor((60 + 20) / 120) = 0 columns would fit, so the minimum of 1 applies.
 */
const NARROW_CONTENT = { content: { width: 60, height: 60, anchorX: 0, anchorY: 1 } };

// There is no gap after the last item: 10 * 110 - 10 = 1090. Without items this would be -10,
// which is raised to 0.
test.each([
  ['a column', createGeometry(10, { spacingY: 10 }), { columns: 1, rows: 10, width: 100, height: 1090 }],
  [
    'a row',
    createGeometry(3, { type: 'horizontal', paddingLeft: 8 }),
    { columns: 3, rows: 1, width: 308, height: 100 },
  ],
  ['a grid', createGeometry(10, ROW_GRID), { columns: 4, rows: 3, width: 460, height: 300 }],
  [
    'a grid that fills its columns first',
    createGeometry(9, COLUMN_GRID),
    { columns: 3, rows: 4, width: 300, height: 460 },
  ],
  ['a grid narrower than an item', createGeometry(3, ROW_GRID, NARROW_CONTENT), { columns: 1, rows: 3, height: 300 }],
  ['an empty column', createGeometry(0, { spacingY: 10 }), { rows: 0, height: 0 }],
  ['no layout', createGeometry(5, { type: 'none' }), { columns: 1, rows: 1, width: 0, height: 0 }],
])('size of %s', (_, result, expected) => expect(result).toMatchObject(expected));

// An index equal to the count is valid, a higher one isn't. Centring shifts two items by (500 -
// 200) / 2 = 150. Without a view, the content's anchor determines the origin, here (-50, 150).
test.each([
  ['in a column', createGeometry(10, { spacingY: 10 }), 3, { x: 50, y: -380 }],
  ['with its anchor in the lower left corner', createGeometry(10, {}, ANCHORED_LOWER_LEFT), 1, { x: 0, y: -200 }],
  ['in a grid', createGeometry(10, ROW_GRID), 5, { x: 170, y: -150 }],
  ['that would be added to a row', createGeometry(2, { type: 'horizontal' }), 2, { x: 250, y: -50 }],
  ['that would be added to an empty list', createGeometry(0, {}), 0, { x: 50, y: -50 }],
  ['that would be added to an empty grid', createGeometry(0, COLUMN_GRID), 0, { x: 50, y: -50 }],
  ['with a negative index', createGeometry(10, {}), -1, null],
  ['with an index that is too high', createGeometry(10, {}), 11, null],
  [
    'in a short row that is centred',
    createGeometry(2, { type: 'horizontal' }, { autoFitCenter: true }),
    0,
    { x: 200, y: -50 },
  ],
  ['in a short grid that is centred', createGeometry(1, ROW_GRID, { autoFitCenter: true }), 0, { x: 250, y: -50 }],
  ['without a view', createGeometry(3, {}, { view: null }), 0, { x: 0, y: 100 }],
])('position of an item %s', (_, result, index, expected) => expect(positionOf(result, index)).toEqual(expected));

// An item that only touches the far edge counts as visible: at rest, the last index is floor(300 /
// 100) = 3, so `end` is 4.
test.each([
  ['at rest', createGeometry(10, {}), 0, 0, [0, 4]],
  ['with fewer items than fit into the view', createGeometry(2, {}), 0, 0, [0, 2]],
  ['scrolled to the middle', createGeometry(10, {}), 0, 250, [2, 6]],
  ['scrolled beyond its start', createGeometry(10, {}), 0, -80, [0, 4]],
  ['of a row', createGeometry(20, { type: 'horizontal' }), 450, 0, [4, 10]],
  ['of a grid', createGeometry(40, ROW_GRID), 0, 300, [12, 28]],
  ['without items', createGeometry(0, {}), 0, 0, [0, 0]],
  ['without a view', createGeometry(40, {}, { view: null }), 0, 0, [0, 40]],
])('visible items of a list %s', (_, result, left, top, [begin, end]) =>
  expect(visibleRangeOf(result, left, top)).toMatchObject({ begin, end }),
);
