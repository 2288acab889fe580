import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import {
  type ComponentSpec,
  component,
  componentRef,
  type NodeSpec,
  node,
  nodeRef,
  type Props,
} from '#engine/layout/kit';
import type { Node } from '#engine/scene/Node';

/** Where a node stands and how it looks. */
export type NodeOptions = Omit<NodeSpec, 'name' | 'children' | 'components'>;

export const withComponents = (tree: NodeSpec, ...parts: ComponentSpec[]): NodeSpec => ({
  ...tree,
  components: [...(tree.components ?? []), ...parts],
});

/** Off until its view shows it. */
export const hidden = (tree: NodeSpec): NodeSpec => ({ ...tree, active: false });

type Kind<V> = V extends Node
  ? 'Node'
  : { [K in keyof ComponentTypes]: V extends ComponentTypes[K] ? K : never }[keyof ComponentTypes];

/** Fields of a component that refer to the nodes of the same names, each with the component that is meant there. */
export type Fields<C> = { [N in keyof Props<C> & keyof C]?: Kind<NonNullable<C[N]>> };

const hasNode = ({ name, children = [] }: NodeSpec, wanted: string): boolean =>
  name === wanted || children.some((child) => hasNode(child, wanted));

/**
 * Gives a tree a component that knows its parts:
 *
 *     wired(frame('row', …, [label('lb_name', …), sprite('icon', …)]), 'FriendRow', { lb_name: 'Label', icon: 'GameSprite' })
 */
export function bindComponent<K extends keyof ComponentTypes>(
  tree: NodeSpec,
  type: K,
  fields: Fields<ComponentTypes[K]>,
  props?: Props<ComponentTypes[K]>,
): NodeSpec {
  const kinds: [string, keyof ComponentTypes | 'Node'][] = Object.entries(fields);
  const lost = kinds.find(([name]) => !hasNode(tree, name));
  if (lost) throw new Error(`${type} on node "${tree.name}" finds no node "${lost[0]}" there`);
  const refs = kinds.map(([name, kind]) => [name, kind === 'Node' ? nodeRef(name) : componentRef(kind, name)]);
  return withComponents(tree, { type, props: { ...Object.fromEntries(refs), ...props } });
}

/** Spreads a node over its parent, or keeps it at the named edges. */
export const pinned = (tree: NodeSpec, edges: Props<ComponentTypes['Widget']>): NodeSpec =>
  withComponents(tree, component('Widget', edges));

/** A scene that grows on tall screens; `usual` is the height of its parent on the lowest one. */
export const scaledWithHeight = (tree: NodeSpec, usual: number, most = 1.35): NodeSpec =>
  withComponents(tree, component('ScaleWithHeight', { usual, most }));

export const fillParent = { top: 0, bottom: 0, left: 0, right: 0 } as const;

/** The root of a view that is no window. Its parts stand relative to the middle of the screen. */
export const screen = (parts: NodeSpec[] = []): NodeSpec =>
  pinned(node('root', { size: [720, 1280] }, parts), fillParent);

/** Takes the taps on all of the screen that nothing in front of it takes. */
export const tapLayer = (name: string, PressSound = ''): NodeSpec =>
  pinned(
    node(name, { size: [720, 1280], components: [component('GameButton', { Scale: false, PressSound })] }),
    fillParent,
  );

/** Shows a part of its content, which the player can move. */
export const scroller = (name: string, spot: NodeOptions & { isSideways?: boolean }, content: NodeSpec): NodeSpec => {
  const { isSideways = false, ...place } = spot;
  const view = component('ScrollView', {
    horizontal: isSideways,
    vertical: !isSideways,
    content: nodeRef(content.name),
  });
  return node(name, { ...place, components: [view] }, [content]);
};
