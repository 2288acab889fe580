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

/**
 * Component types by field name. Each field refers to a component of this type, on the node that has the field's name.
 */
export type ComponentFields<C> = { [N in keyof Props<C> & keyof C]?: ComponentTypeName<NonNullable<C[N]>> };

const hasNode = ({ name, children = [] }: NodeSpec, nodeName: string): boolean =>
  name === nodeName || children.some((child) => hasNode(child, nodeName));

/**
 * Adds a component to a node, and connects the component's fields to the nodes below that have the same names:
 * `bindComponent(frame('row', …, [label('lb_name', …), sprite('icon', …)]), 'FriendRow', { lb_name: 'Label', icon:
 * 'GameSprite' })`.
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

/**
 * Fixes the distance between a node and edges of its parent. If two opposite edges are given, the node is stretched
 * between them.
 */
export const pinned = (nodeSpec: NodeSpec, edges: Props<ComponentTypes['Widget']>): NodeSpec =>
  withComponents(nodeSpec, component('Widget', edges));

/**
 * Enlarges a scene on tall screens, in proportion to its parent's height and up to `maxScale`. `normalHeight` is the
 * parent's height on a normal screen.
 */
export const scaledWithHeight = (nodeSpec: NodeSpec, normalHeight: number, maxScale = 1.35): NodeSpec =>
  withComponents(nodeSpec, component('ScaleWithHeight', { defaultHeight: normalHeight, maxScale }));

export const FILL_PARENT = { top: 0, bottom: 0, left: 0, right: 0 } as const;
/** For backgrounds, which also fill the space behind the notch and the home bar. */
export const FILL_SCREEN = { ...FILL_PARENT, extendsToTop: true, extendsToBottom: true } as const;
/** For backgrounds of an area at the upper edge of the screen, which also fill the space behind the notch. */
export const FILL_TO_TOP = { ...FILL_PARENT, extendsToTop: true } as const;
/** For backgrounds of an area at the lower edge of the screen, which also fill the space behind the home bar. */
export const FILL_TO_BOTTOM = { ...FILL_PARENT, extendsToBottom: true } as const;

/**
 * Pins a panel or picture with a fixed size to the upper or lower edge of the screen. Its background is stretched
 * behind the notch or the home bar, and its children stay in place.
 */
export function pinnedToScreen(panel: NodeSpec, edge: { top: number } | { bottom: number }): NodeSpec {
  const { size, children = [], components: [background, ...components] = [] } = panel;
  const ground = node('panel_ground', { size, components: [background] });
  const stretchedGround = pinned(ground, 'top' in edge ? FILL_TO_TOP : FILL_TO_BOTTOM);
  return pinned({ ...panel, components, children: [stretchedGround, ...children] }, edge);
}

/** Root node of a view without a window. `parts` are positioned relative to the middle of the screen. */
export const screen = (parts: NodeSpec[] = []): NodeSpec =>
  pinned(node('root', { size: [720, 1280] }, parts), FILL_PARENT);

/** A button that covers the whole screen. It receives the taps that no node in front of it handles. */
export const tapLayer = (name: string, PressSound = ''): NodeSpec =>
  pinned(
    node(name, { size: [720, 1280], components: [component('GameButton', { Scale: false, PressSound })] }),
    FILL_PARENT,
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
