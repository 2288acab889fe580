import { node, nodeRef, type Part, type Props, part, partRef, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';
import type { Node } from '#engine/scene/Node';

/** Where a node stands and how it looks. */
export type Spot = Omit<Tree, 'name' | 'children' | 'parts'>;

export const withParts = (tree: Tree, ...parts: Part[]): Tree => ({
  ...tree,
  parts: [...(tree.parts ?? []), ...parts],
});

/** Off until its view shows it. */
export const hidden = (tree: Tree): Tree => ({ ...tree, active: false });

type Kind<V> = V extends Node ? 'Node' : { [K in keyof Parts]: V extends Parts[K] ? K : never }[keyof Parts];

/** Fields of a component that refer to the nodes of the same names, each with the component that is meant there. */
export type Fields<C> = { [N in keyof Props<C> & keyof C]?: Kind<NonNullable<C[N]>> };

const hasNode = ({ name, children = [] }: Tree, wanted: string): boolean =>
  name === wanted || children.some((child) => hasNode(child, wanted));

/**
 * Gives a tree a component that knows its parts:
 *
 *     wired(frame('row', …, [label('lb_name', …), sprite('icon', …)]), 'FriendRow', { lb_name: 'Label', icon: 'GameSprite' })
 */
export function wired<K extends keyof Parts>(
  tree: Tree,
  type: K,
  fields: Fields<Parts[K]>,
  props?: Props<Parts[K]>,
): Tree {
  const kinds: [string, keyof Parts | 'Node'][] = Object.entries(fields);
  const lost = kinds.find(([name]) => !hasNode(tree, name));
  if (lost) throw new Error(`${type} on node "${tree.name}" finds no node "${lost[0]}" there`);
  const refs = kinds.map(([name, kind]) => [name, kind === 'Node' ? nodeRef(name) : partRef(kind, name)]);
  return withParts(tree, { type, props: { ...Object.fromEntries(refs), ...props } });
}

/** Spreads a node over its parent, or keeps it at the named edges. */
export const pinned = (tree: Tree, edges: Props<Parts['Widget']>): Tree => withParts(tree, part('Widget', edges));

/** A scene that grows on tall screens; `usual` is the height of its parent on the lowest one. */
export const growing = (tree: Tree, usual: number, most = 1.35): Tree =>
  withParts(tree, part('GrowWithRoom', { usual, most }));

export const everywhere = { top: 0, bottom: 0, left: 0, right: 0 } as const;

/** The root of a view that is no window. Its parts stand relative to the middle of the screen. */
export const screen = (parts: Tree[] = []): Tree => pinned(node('root', { size: [720, 1280] }, parts), everywhere);

/** Takes the taps on all of the screen that nothing in front of it takes. */
export const tapLayer = (name: string, PressSound = ''): Tree =>
  pinned(node(name, { size: [720, 1280], parts: [part('GameButton', { Scale: false, PressSound })] }), everywhere);

/** Shows a part of its content, which the player can move. */
export const scroller = (name: string, spot: Spot & { isSideways?: boolean }, content: Tree): Tree => {
  const { isSideways = false, ...place } = spot;
  const view = part('ScrollView', { horizontal: isSideways, vertical: !isSideways, content: nodeRef(content.name) });
  return node(name, { ...place, parts: [view] }, [content]);
};
