import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, componentRef, type NodeSpec, node, nodeRef, type Props } from '#engine/layout/kit';
import { frame, LIST_BACKGROUND_COLORS, label, sprite, TEXT_COLORS } from './basics';
import { hidden, type NodeOptions, pinned, withComponents } from './nodeHelpers';
import { row } from './rowAndColumn';

interface ItemSpacing {
  /** Distance between items: one number for both directions, or a horizontal and a vertical distance. */
  gap?: number | [x: number, y: number];
  /** Horizontal padding (left and right) and vertical padding (top and bottom). */
  padding?: [x: number, y: number];
}

const spacingProps = ({ gap = 0, padding = [0, 0] }: ItemSpacing) => {
  const [spacingX, spacingY] = typeof gap === 'number' ? [gap, gap] : gap;
  const [x, y] = padding;
  return { spacingX, spacingY, paddingLeft: x, paddingRight: x, paddingTop: y, paddingBottom: y };
};

const DEFAULT_EMPTY_TEXT = '暂无数据';

/**
 * Hint that a list is empty: a pup with an empty bowl and a text. Low lists show only the text. The hint appears after
 * a short delay, since entries may still be loading.
 */
const emptyListHint = (text: string, height: number): NodeSpec => {
  const hasPup = height >= 250;
  const background = hasPup ? 'bubble/speech' : 'panel/value';
  const textPlate = row(
    'words',
    { background, at: [0, hasPup ? 78 : 0], size: [0, hasPup ? 69 : 52], padding: [22, 0], align: 'none' },
    [label('text', text, { at: [0, hasPup ? 6 : 0], style: { size: 26, color: TEXT_COLORS.soft } })],
  );
  const pup = hasPup ? [sprite('dog', 'nothing', { at: [0, -40] })] : [];
  return withComponents(node('list_empty', {}, [...pup, textPlate]), component('FadeInAnimation', { delay: 0.5 }));
};

/** Corner radius of the strips behind which list entries fade out, in pixels. */
const CORNER_RADIUS = 9;

/**
 * Creates a strip at each end of a list, in the colour of the background. Entries fade out behind the strips. The
 * strips have the rounded corners of a sheet. On other backgrounds they extend beyond the list, so that the corners lie
 * outside it.
 */
const createEdgeFades = (
  [width, height]: NodeSpec['size'] & {},
  background: keyof typeof LIST_BACKGROUND_COLORS,
  isSideways: boolean,
): NodeSpec[] => {
  const [startColor, endColor] = LIST_BACKGROUND_COLORS[background];
  const overhang = !isSideways && (background === 'sheet' || background === 'biscuit') ? 0 : CORNER_RADIUS;
  const length = (isSideways ? height : width) + 2 * overhang;
  const fade = (name: string, color: number, edges: Props<ComponentTypes['Widget']>, angle: number): NodeSpec =>
    pinned(frame(name, 'panel/fade', { size: [length, 24], angle, color }), edges);
  return isSideways
    ? [
        fade('fade_before', startColor, { left: 12 - length / 2 }, 90),
        fade('fade_after', endColor, { right: 12 - length / 2 }, -90),
      ]
    : [
        fade('fade_before', startColor, { top: 0, left: -overhang, right: -overhang }, 0),
        fade('fade_after', endColor, { bottom: 0, left: -overhang, right: -overhang }, 180),
      ];
};

/** Makes scrolling content fade into its background at each edge beyond which there is more content. */
export const withEdgeFades = (
  nodeSpec: NodeSpec,
  background: keyof typeof LIST_BACKGROUND_COLORS,
  isSideways = false,
): NodeSpec => {
  const { size = [0, 0], children = [] } = nodeSpec;
  const fades = component('EdgeFades', { before: nodeRef('fade_before'), after: nodeRef('fade_after') });
  return withComponents(
    { ...nodeSpec, children: [...children, ...createEdgeFades(size, background, isSideways)] },
    fades,
  );
};

export interface ScrollerListOptions extends Omit<NodeOptions, 'size'>, ItemSpacing {
  size: [width: number, height: number];
  /** Node that is copied for each entry. It needs a component that shows the entry: use a cell, or `renderedBy`. */
  item: NodeSpec;
  /** Direction of the list. A grid is filled row by row. */
  type?: 'vertical' | 'horizontal' | 'grid';
  /** Settings for the selection of entries. If missing, the player can't select any. The item must be `choosable`. */
  choice?: Props<ComponentTypes['ListSelectComponent']>;
  /** Text for an empty list, "暂无数据" by default. */
  empty?: string;
  /** Whether a sleeping pup fills the free space below the entries. */
  hasSleepingPup?: boolean;
  /** Background of the list. Entries fade into it at each edge beyond which there are more entries. */
  fadesInto?: keyof typeof LIST_BACKGROUND_COLORS;
  props?: Props<ComponentTypes['ScrollerListComponent']>;
}

/** A scrolling list for any number of entries. */
export function scrollerList(name: string, options: ScrollerListOptions): NodeSpec {
  const {
    size,
    item,
    type = 'vertical',
    choice,
    empty = DEFAULT_EMPTY_TEXT,
    fadesInto,
    hasSleepingPup,
    props,
    gap,
    padding,
    ...nodeOptions
  } = options;
  const [width, height] = size;
  const isSideways = type === 'horizontal';
  const paddingAndGaps = spacingProps({ gap, padding });
  // Centres the items across the scrolling direction.
  if (isSideways) paddingAndGaps.paddingTop = (height - item.size![1]) / 2;
  else if (type === 'vertical') paddingAndGaps.paddingLeft = (width - item.size![0]) / 2;
  const components = [
    component('ScrollView', { horizontal: isSideways, vertical: !isSideways, content: nodeRef('list_content') }),
    component('ScrollerListComponent', {
      content: nodeRef('list_content'),
      scrollerView: componentRef('ScrollView', name),
      item: nodeRef(item.name),
      emptyTip: nodeRef('list_empty'),
      // Shows new entries in the same frame as the rest of the view. Otherwise the old entries would still be visible
      // below a new title.
      delayFrame: 0,
      needPlayAnimation: true,
      animationInterval: 0.03,
      oncePlayCount: 0,
      ...props,
    }),
    ...(choice ? [component('ListSelectComponent', choice)] : []),
    ...(hasSleepingPup ? [component('SleepingPup', { pup: nodeRef('list_guest') })] : []),
  ];
  const nodeSpec = node(name, { ...nodeOptions, size, components }, [
    node('list_content', {
      at: [-width / 2, height / 2],
      size,
      anchor: [0, 1],
      components: [component('Arrangement', { enabled: false, type, ...paddingAndGaps })],
    }),
    emptyListHint(empty, size[1]),
    hidden(item),
    ...(hasSleepingPup
      ? [pinned(sprite('list_guest', 'pup/asleep', { size: [280, 150] }), { bottom: 6, right: 14 })]
      : []),
  ]);
  return fadesInto ? withEdgeFades(nodeSpec, fadesInto, isSideways) : nodeSpec;
}

export interface MixedListOptions extends Omit<NodeOptions, 'size'>, ItemSpacing {
  size: [width: number, height: number];
  /**
   * Templates for the different kinds of rows. Each template has the name of its kind, and needs a component that shows
   * the entry.
   */
  kinds: NodeSpec[];
  /** Text for an empty list, "暂无数据" by default. */
  empty?: string;
  fadesInto?: keyof typeof LIST_BACKGROUND_COLORS;
  props?: Props<ComponentTypes['MixedListComponent']>;
}

/**
 * A scrolling list with different kinds of rows, for example a chat or a log. Each row is as high as its node, so the
 * node must adapt to its text.
 */
export function mixedList(name: string, options: MixedListOptions): NodeSpec {
  const { size, kinds, empty = DEFAULT_EMPTY_TEXT, fadesInto, props, gap, padding, ...nodeOptions } = options;
  const components = [
    component('ScrollView', { content: nodeRef('list_content') }),
    component('MixedListComponent', {
      content: nodeRef('list_content'),
      scrollerView: componentRef('ScrollView', name),
      kinds: nodeRef('list_kinds'),
      emptyTip: nodeRef('list_empty'),
      ...props,
    }),
  ];
  const nodeSpec = node(name, { ...nodeOptions, size, components }, [
    node('list_content', {
      at: [0, size[1] / 2],
      size,
      anchor: [0.5, 1],
      components: [component('Arrangement', { enabled: false, type: 'vertical', ...spacingProps({ gap, padding }) })],
    }),
    emptyListHint(empty, size[1]),
    hidden(node('list_kinds', {}, kinds)),
  ]);
  return fadesInto ? withEdgeFades(nodeSpec, fadesInto) : nodeSpec;
}

export interface ListOptions extends NodeOptions, ItemSpacing {
  item: NodeSpec;
  type?: 'vertical' | 'horizontal' | 'grid';
  /** Whether a grid is filled column by column instead of row by row. */
  isColumnwise?: boolean;
  /**
   * Maximum length of the list in pixels: the width of a row, or the height of a column. If the items need more space,
   * the list scrolls. By default a row can be as wide as its parent, and a column has no limit.
   */
  room?: number;
  props?: Props<ComponentTypes['ListView']>;
}

/**
 * A short list, for example of rewards or attributes. It is as large as its items, and scrolls if there isn't enough
 * space.
 */
export function list(name: string, options: ListOptions): NodeSpec {
  const { item, type = 'horizontal', isColumnwise, room, props, gap, padding, ...nodeOptions } = options;
  const resizeMode = type === 'grid' ? 'none' : 'container';
  const components = [
    component('Arrangement', {
      type,
      resizeMode,
      affectedByScale: true,
      align: 'center',
      ...(isColumnwise && { startAxis: 'vertical' }),
      ...spacingProps({ gap, padding }),
    }),
    component('ListView', {
      content: componentRef('Arrangement', name),
      item: nodeRef(item.name),
      room,
      ...props,
    }),
  ];
  return node(name, { ...nodeOptions, components }, [hidden(item)]);
}

/**
 * Turns a node into a list row that the component `type` renders. Each method of the component fills the node of the
 * same name. `operations` assigns methods to other nodes, and tap handlers to buttons: `renderedBy(…, 'MailItem', {
 * btn_get: 'read' })`.
 */
export const renderedBy = <K extends keyof ComponentTypes>(
  nodeSpec: NodeSpec,
  type: K,
  operations: Readonly<Record<string, keyof ComponentTypes[K] & string>> = {},
  props?: Props<ComponentTypes[K]>,
): NodeSpec => {
  const attachData = Object.entries(operations).map(([name, operation]) => ({ value: `${name}:${operation}` }));
  return withComponents(nodeSpec, { type, props: { ...(attachData.length > 0 && { attachData }), ...props } });
};
