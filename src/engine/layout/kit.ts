// The content build loads this file, so it may import only types from the engine.
import type { Asset } from '../assets/Asset';
import type { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import type { ComponentTypes } from './ComponentTypes';
import type { Prefab } from './Prefab';

/** Reference by name to a node of the same layout. If several nodes have this name, the nearest one is used. */
export interface NodeRef {
  node: string;
}

/** A component of a node of the same layout. */
export interface ComponentRef<C extends Component = Component> {
  component: string;
  node: string;
  readonly _componentType?: C;
}

/** An asset by type and path. It is loaded with the layout. */
export interface AssetRef<A extends Asset = Asset> {
  asset: string;
  path: string;
  readonly _assetType?: A;
}

type StoredValue<V> = V extends (...args: never[]) => unknown
  ? never
  : V extends Node
    ? NodeRef
    : V extends Component
      ? ComponentRef<V>
      : V extends Prefab
        ? NodeSpec
        : V extends Asset
          ? AssetRef<V>
          : V extends readonly (infer E)[]
            ? StoredValue<E>[]
            : V;

/** Properties of a component that a layout can set. Nodes, components and assets are given as references. */
export type Props<C> = {
  [K in Exclude<keyof C, Exclude<keyof Component, 'enabled'>> as StoredValue<NonNullable<C[K]>> extends never
    ? never
    : K]?: StoredValue<NonNullable<C[K]>>;
};

export interface ComponentSpec {
  type: keyof ComponentTypes;
  props?: object;
}

export interface NodeSpec {
  name: string;
  at?: [x: number, y: number];
  size?: [width: number, height: number];
  /** Default: [0.5, 0.5]. */
  anchor?: [x: number, y: number];
  scale?: number | [x: number, y: number];
  angle?: number;
  opacity?: number;
  /** Colour as 0xRRGGBB. */
  color?: number;
  active?: boolean;
  components?: ComponentSpec[];
  children?: NodeSpec[];
}

/** A layout and its path as an asset. */
export interface LayoutFile {
  path: string;
  root: NodeSpec;
}

export const layout = (path: string, root: NodeSpec): LayoutFile => ({ path, root });

export const node = (
  name: string,
  options: Omit<NodeSpec, 'name' | 'children'> = {},
  children: NodeSpec[] = [],
): NodeSpec => ({
  name,
  ...options,
  children,
});

export const component = <K extends keyof ComponentTypes>(
  type: K,
  props?: Props<ComponentTypes[K]>,
): ComponentSpec => ({ type, props });

export const nodeRef = (name: string): NodeRef => ({ node: name });

export const componentRef = <K extends keyof ComponentTypes>(
  type: K,
  name: string,
): ComponentRef<ComponentTypes[K] & Component> => ({
  component: type,
  node: name,
});

export const picture = (path: string): AssetRef<import('../assets/SpriteFrame').SpriteFrame> => ({
  asset: 'SpriteFrame',
  path,
});
