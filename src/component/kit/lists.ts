import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, componentRef, type NodeSpec, node, nodeRef, type Props } from '#engine/layout/kit';
import { frame, grounds, ink, label, sprite } from './basics';
import { row } from './lines';
import { hidden, type NodeOptions, pinned, withComponents } from './tree';

interface LineUp {
  /** Between neighbours, or across and down. */
  gap?: number | [x: number, y: number];
  /** Left and right, above and below. */
  padding?: [x: number, y: number];
}

const spacing = ({ gap = 0, padding = [0, 0] }: LineUp) => {
  const [spacingX, spacingY] = typeof gap === 'number' ? [gap, gap] : gap;
  const [x, y] = padding;
  return { spacingX, spacingY, paddingLeft: x, paddingRight: x, paddingTop: y, paddingBottom: y };
};

const NO_DATA = '暂无数据';

/**
 * Where something could be, but isn't: a pup with an empty bowl says so. In a low list the words stand alone. They wait a
 * moment, for entries may be on their way.
 */
const nothing = (text: string, height: number): NodeSpec => {
  const hasPup = height >= 250;
  const ground = hasPup ? 'bubble/speech' : 'panel/value';
  const words = row(
    'words',
    { ground, at: [0, hasPup ? 78 : 0], size: [0, hasPup ? 69 : 52], padding: [22, 0], align: 'none' },
    [label('text', text, { at: [0, hasPup ? 6 : 0], style: { size: 26, color: ink.soft } })],
  );
  const pup = hasPup ? [sprite('dog', 'nothing', { at: [0, -40] })] : [];
  return withComponents(node('list_empty', {}, [...pup, words]), component('FadeInAnimation', { delay: 0.5 }));
};

/** So wide are the round corners of a fade. */
const CORNER = 9;

/**
 * The picture is opaque at its upper edge. Its corners leave those of a sheet free; elsewhere they lie beyond the list, which may
 * have entries there.
 */
const fadesOf = (
  [width, height]: NodeSpec['size'] & {},
  ground: keyof typeof grounds,
  isSideways: boolean,
): NodeSpec[] => {
  const [first, last] = grounds[ground];
  const over = !isSideways && (ground === 'sheet' || ground === 'biscuit') ? 0 : CORNER;
  const length = (isSideways ? height : width) + 2 * over;
  const fade = (name: string, color: number, edges: Props<ComponentTypes['Widget']>, angle: number): NodeSpec =>
    pinned(frame(name, 'panel/fade', { size: [length, 24], angle, color }), edges);
  return isSideways
    ? [
        fade('fade_before', first, { left: 12 - length / 2 }, 90),
        fade('fade_after', last, { right: 12 - length / 2 }, -90),
      ]
    : [
        fade('fade_before', first, { top: 0, left: -over, right: -over }, 0),
        fade('fade_after', last, { bottom: 0, left: -over, right: -over }, 180),
      ];
};

/** Something scrolled fades into its ground where more of it follows. */
export const fading = (tree: NodeSpec, ground: keyof typeof grounds, isSideways = false): NodeSpec => {
  const { size = [0, 0], children = [] } = tree;
  const fades = component('EdgeFades', { before: nodeRef('fade_before'), after: nodeRef('fade_after') });
  return withComponents({ ...tree, children: [...children, ...fadesOf(size, ground, isSideways)] }, fades);
};

export interface ScrollerListOptions extends Omit<NodeOptions, 'size'>, LineUp {
  size: [width: number, height: number];
  /** What an entry looks like; its node has the component that shows one: a cell, or a tree that is `shownBy` its own. */
  item: NodeSpec;
  /** Rows stand below one another, items of a row side by side; a grid fills its rows first. */
  type?: 'vertical' | 'horizontal' | 'grid';
  /** Lets the player choose entries; their items are `choosable`. */
  choice?: Props<ComponentTypes['ListSelectComponent']>;
  /** Said where there are no entries: "暂无数据", unless the list has better words. */
  empty?: string;
  /** Somebody sleeps in the room that is left below the entries. */
  hasGuest?: boolean;
  /** What the list lies on: entries fade into it where more follow. */
  fadesInto?: keyof typeof grounds;
  props?: Props<ComponentTypes['ScrollerListComponent']>;
}

/** A scrolled list of any length. */
export function scrollerList(name: string, options: ScrollerListOptions): NodeSpec {
  const {
    size,
    item,
    type = 'vertical',
    choice,
    empty = NO_DATA,
    fadesInto,
    hasGuest,
    props,
    gap,
    padding,
    ...spot
  } = options;
  const [width, height] = size;
  const isSideways = type === 'horizontal';
  const spaces = spacing({ gap, padding });
  // The items of a row or column stand in its middle.
  if (isSideways) spaces.paddingTop = (height - item.size![1]) / 2;
  else if (type === 'vertical') spaces.paddingLeft = (width - item.size![0]) / 2;
  const parts = [
    component('ScrollView', { horizontal: isSideways, vertical: !isSideways, content: nodeRef('list_content') }),
    component('ScrollerListComponent', {
      content: nodeRef('list_content'),
      scrollerView: componentRef('ScrollView', name),
      item: nodeRef(item.name),
      emptyTip: nodeRef('list_empty'),
      // With the frame that names the entries, or it would still show the old ones beside a new title.
      delayFrame: 0,
      needPlayAnimation: true,
      animationInterval: 0.03,
      oncePlayCount: 0,
      ...props,
    }),
    ...(choice ? [component('ListSelectComponent', choice)] : []),
    ...(hasGuest ? [component('SleepingPup', { guest: nodeRef('list_guest') })] : []),
  ];
  const tree = node(name, { ...spot, size, components: parts }, [
    node('list_content', {
      at: [-width / 2, height / 2],
      size,
      anchor: [0, 1],
      components: [component('Arrangement', { enabled: false, type, ...spaces })],
    }),
    nothing(empty, size[1]),
    hidden(item),
    ...(hasGuest ? [pinned(sprite('list_guest', 'pup/asleep', { size: [280, 150] }), { bottom: 6, right: 14 })] : []),
  ]);
  return fadesInto ? fading(tree, fadesInto, isSideways) : tree;
}

export interface MixedListOptions extends Omit<NodeOptions, 'size'>, LineUp {
  size: [width: number, height: number];
  /** What the entries look like, each tree under the name of its kind. Its node has the component that shows one. */
  kinds: NodeSpec[];
  /** Said where there are no entries: "暂无数据", unless the list has better words. */
  empty?: string;
  fadesInto?: keyof typeof grounds;
  props?: Props<ComponentTypes['MixedListComponent']>;
}

/** A scrolled list whose rows differ: a chat, a log. Each is as high as its node, so that hugs its text. */
export function mixedList(name: string, options: MixedListOptions): NodeSpec {
  const { size, kinds, empty = NO_DATA, fadesInto, props, gap, padding, ...spot } = options;
  const parts = [
    component('ScrollView', { content: nodeRef('list_content') }),
    component('MixedListComponent', {
      content: nodeRef('list_content'),
      scrollerView: componentRef('ScrollView', name),
      kinds: nodeRef('list_kinds'),
      emptyTip: nodeRef('list_empty'),
      ...props,
    }),
  ];
  const tree = node(name, { ...spot, size, components: parts }, [
    node('list_content', {
      at: [0, size[1] / 2],
      size,
      anchor: [0.5, 1],
      components: [component('Arrangement', { enabled: false, type: 'vertical', ...spacing({ gap, padding }) })],
    }),
    nothing(empty, size[1]),
    hidden(node('list_kinds', {}, kinds)),
  ]);
  return fadesInto ? fading(tree, fadesInto) : tree;
}

export interface ListOptions extends NodeOptions, LineUp {
  item: NodeSpec;
  type?: 'vertical' | 'horizontal' | 'grid';
  /** A grid fills its columns first. */
  isColumnwise?: boolean;
  /** Length beyond which the items scroll. Without it a row reaches as far as its parent, and a column has any height. */
  room?: number;
  props?: Props<ComponentTypes['ListView']>;
}

/**
 * A short list: the rewards of a row, the attributes of a hero. It takes the size of its items, and scrolls if they need more
 * than there is.
 */
export function list(name: string, options: ListOptions): NodeSpec {
  const { item, type = 'horizontal', isColumnwise, room, props, gap, padding, ...spot } = options;
  const resizeMode = type === 'grid' ? 'none' : 'container';
  const parts = [
    component('Arrangement', {
      type,
      resizeMode,
      affectedByScale: true,
      align: 'center',
      ...(isColumnwise && { startAxis: 'vertical' }),
      ...spacing({ gap, padding }),
    }),
    component('ListView', {
      content: componentRef('Arrangement', name),
      item: nodeRef(item.name),
      room,
      ...props,
    }),
  ];
  return node(name, { ...spot, components: parts }, [hidden(item)]);
}

/**
 * Makes a tree the row of a list: a component of its own shows the entry. It fills the nodes by operations of their names;
 * others are named here, as are those that answer the taps on a button: `shownBy(…, 'MailItem', { btn_get: 'read' })`.
 */
export const renderedBy = <K extends keyof ComponentTypes>(
  tree: NodeSpec,
  type: K,
  operations: Readonly<Record<string, keyof ComponentTypes[K] & string>> = {},
  props?: Props<ComponentTypes[K]>,
): NodeSpec => {
  const attachData = Object.entries(operations).map(([name, operation]) => ({ value: `${name}:${operation}` }));
  return withComponents(tree, { type, props: { ...(attachData.length > 0 && { attachData }), ...props } });
};
