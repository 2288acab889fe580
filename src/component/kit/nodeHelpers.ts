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

/** Position and appearance of a node. */
export type NodeOptions = Omit<NodeSpec, 'name' | 'children' | 'components'>;

export const withComponents = (nodeSpec: NodeSpec, ...parts: ComponentSpec[]): NodeSpec => ({
  ...nodeSpec,
  components: [...(nodeSpec.components ?? []), ...parts],
});

/** Makes a node inactive until its view shows it. */
export const hidden = (nodeSpec: NodeSpec): NodeSpec => ({ ...nodeSpec, active: false });

type ComponentTypeName<V> = V extends Node
  ? 'Node'
  : { [K in keyof ComponentTypes]: V extends ComponentTypes[K] ? K : never }[keyof ComponentTypes];

/** Fields of a component that refer to nodes of the same name, with the component type that each needs. */
export type ComponentFields<C> = { [N in keyof Props<C> & keyof C]?: ComponentTypeName<NonNullable<C[N]>> };

const hasNode = ({ name, children = [] }: NodeSpec, nodeName: string): boolean =>
  name === nodeName || children.some((child) => hasNode(child, nodeName));

/**
 * Adds a component whose fields refer to nodes below it: `bindComponent(frame('row', …, [label('lb_name', …),
 * sprite('icon', …)]), 'FriendRow', { lb_name: 'Label', icon: 'GameSprite' })`.
 */
export function bindComponent<K extends keyof ComponentTypes>(
  nodeSpec: NodeSpec,
  type: K,
  fields: ComponentFields<ComponentTypes[K]>,
  props?: Props<ComponentTypes[K]>,
): NodeSpec {
  const fieldTypes: [string, keyof ComponentTypes | 'Node'][] = Object.entries(fields);
  const missingField = fieldTypes.find(([name]) => !hasNode(nodeSpec, name));
  if (missingField) throw new Error(`${type} on node "${nodeSpec.name}" finds no node "${missingField[0]}" there`);
  const refs = fieldTypes.map(([name, fieldType]) => [
    name,
    fieldType === 'Node' ? nodeRef(name) : componentRef(fieldType, name),
  ]);
  return withComponents(nodeSpec, { type, props: { ...Object.fromEntries(refs), ...props } });
}

/** Stretches a node to the edges of its parent, or keeps its distance to some of them. */
export const pinned = (nodeSpec: NodeSpec, edges: Props<ComponentTypes['Widget']>): NodeSpec =>
  withComponents(nodeSpec, component('Widget', edges));

/**
 * Enlarges a scene on tall screens, in proportion to the height of its parent and up to a maximum. The second argument
 * is the parent's height on a normal screen.
 */
export const scaledWithHeight = (nodeSpec: NodeSpec, normalHeight: number, maxScale = 1.35): NodeSpec =>
  withComponents(nodeSpec, component('ScaleWithHeight', { defaultHeight: normalHeight, maxScale }));

export const fillParent = { top: 0, bottom: 0, left: 0, right: 0 } as const;

/** Root node of a view without a window. `parts` are positioned relative to the middle of the screen. */
export const screen = (parts: NodeSpec[] = []): NodeSpec =>
  pinned(node('root', { size: [720, 1280] }, parts), fillParent);

/** A button that covers the screen and gets all taps that no node in front of it takes. */
export const tapLayer = (name: string, PressSound = ''): NodeSpec =>
  pinned(
    node(name, { size: [720, 1280], components: [component('GameButton', { Scale: false, PressSound })] }),
    fillParent,
  );

/** An area in which the player can scroll its content. */
export const scroller = (
  name: string,
  options: NodeOptions & { isSideways?: boolean },
  content: NodeSpec,
): NodeSpec => {
  const { isSideways = false, ...nodeOptions } = options;
  const view = component('ScrollView', {
    horizontal: isSideways,
    vertical: !isSideways,
    content: nodeRef(content.name),
  });
  return node(name, { ...nodeOptions, components: [view] }, [content]);
};
