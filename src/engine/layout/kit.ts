// Loaded by the content build, so types only: no engine code.
import type { Asset } from '../assets/Asset';
import type { Component } from '../scene/Component';
import type { Node } from '../scene/Node';
import type { Layout } from './Layout';
import type { Parts } from './Parts';

/** A node of the same layout, by name: the nearest one counts. */
export interface NodeRef {
  node: string;
}

/** A component of a node of the same layout. */
export interface PartRef<C extends Component = Component> {
  part: string;
  node: string;
  readonly _is?: C;
}

/** An asset by bundle and path; it is loaded with the layout. */
export interface AssetRef<A extends Asset = Asset> {
  asset: string;
  path: string;
  readonly _is?: A;
}

type Stored<V> = V extends (...args: never[]) => unknown
  ? never
  : V extends Node
    ? NodeRef
    : V extends Component
      ? PartRef<V>
      : V extends Layout
        ? Tree
        : V extends Asset
          ? AssetRef<V>
          : V extends readonly (infer E)[]
            ? Stored<E>[]
            : V;

/** What a layout may set on a component: its public properties, references by name. */
export type Props<C> = {
  [K in Exclude<keyof C, Exclude<keyof Component, 'enabled'>> as Stored<NonNullable<C[K]>> extends never
    ? never
    : K]?: Stored<NonNullable<C[K]>>;
};

export interface Part {
  type: keyof Parts;
  props?: object;
}

export interface Tree {
  name: string;
  at?: [x: number, y: number];
  size?: [width: number, height: number];
  /** [0.5, 0.5] when absent. */
  anchor?: [x: number, y: number];
  scale?: number | [x: number, y: number];
  angle?: number;
  opacity?: number;
  /** 0xRRGGBB */
  color?: number;
  active?: boolean;
  parts?: Part[];
  children?: Tree[];
}

/** A layout and the bundle path under which it is an asset. */
export interface LayoutFile {
  path: string;
  root: Tree;
}

export const layout = (path: string, root: Tree): LayoutFile => ({ path, root });

export const node = (name: string, options: Omit<Tree, 'name' | 'children'> = {}, children: Tree[] = []): Tree => ({
  name,
  ...options,
  children,
});

export const part = <K extends keyof Parts>(type: K, props?: Props<Parts[K]>): Part => ({ type, props });

export const nodeRef = (name: string): NodeRef => ({ node: name });

export const partRef = <K extends keyof Parts>(type: K, name: string): PartRef<Parts[K] & Component> => ({
  part: type,
  node: name,
});

export const picture = (path: string): AssetRef<import('../assets/SpriteFrame').SpriteFrame> => ({
  asset: 'SpriteFrame',
  path,
});
