import { Asset } from '../assets/Asset';
import { ClassUtils, type ConcreteClass, RefClass } from '../base/ClassUtils';
import { Log } from '../base/Log';
import type { Component } from '../scene/Component';
import { Node } from '../scene/Node';
import type { AssetRef, ComponentRef, ComponentSpec, NodeRef, NodeSpec } from './kit';

/** Returns an asset that was loaded before the prefab, or null if loading failed. */
export type AssetFinder = (ref: AssetRef) => Asset | null;

/** Reference to a node of the prefab by its index, or to a component of that node. */
interface ResolvedRef {
  nodeIndex: number;
  componentType?: string;
}

interface ComponentPlan {
  type: ConcreteClass<Component>;
  propNames: string[];
  values: Record<string, unknown>;
  /** Properties that refer to nodes or components. They are set once all nodes exist. */
  refs: [name: string, aim: ResolvedRef | ResolvedRef[]][];
}

interface NodePlan {
  tree: NodeSpec;
  parentIndex: number;
  /** Index after the last descendant of this node. */
  endIndex: number;
  components: ComponentPlan[];
}

type Ref = NodeRef & Partial<ComponentRef>;

/** A tree of nodes and components that can be created any number of times. */
@RefClass
export class Prefab extends Asset {
  private plan: NodePlan[] | null = null;

  constructor(
    readonly tree: NodeSpec,
    private readonly findAsset: AssetFinder = () => null,
    readonly path = tree.name,
  ) {
    super();
  }

  /** Creates the nodes. Their components load once the root is added to the scene. */
  instantiate(): Node {
    this.plan ??= this.createPlan();
    const { plan } = this;
    const nodes: Node[] = new Array(plan.length);
    const unresolved: [Component, ComponentPlan][] = [];
    for (let i = 0; i < plan.length; i++) {
      const { tree, parentIndex, components } = plan[i];
      const node = createNode(tree);
      nodes[i] = node;
      for (const part of components) {
        const component = node._attach(part.type, part.values, part.propNames);
        if (part.refs.length > 0) unresolved.push([component, part]);
      }
      for (const part of components) node._require(part.type);
      if (parentIndex >= 0) nodes[parentIndex].addChild(node);
    }
    for (const [component, { refs }] of unresolved) {
      for (const [name, value] of refs) Reflect.set(component, name, this.resolveRef(value, nodes));
    }
    return nodes[0];
  }

  private createPlan(): NodePlan[] {
    const plan: NodePlan[] = [];
    const add = (tree: NodeSpec, parent: number): void => {
      const index = plan.length;
      plan.push({ tree, parentIndex: parent, endIndex: 0, components: [] });
      for (const child of tree.children ?? []) add(child, index);
      plan[index].endIndex = plan.length;
    };
    add(this.tree, -1);
    for (const [index, { tree, components }] of plan.entries()) {
      for (const part of tree.components ?? []) {
        const prepared = this.planComponent(part, tree, (ref) => this.findRef(ref, index, plan));
        if (prepared) components.push(prepared);
      }
    }
    return plan;
  }

  private planComponent(part: ComponentSpec, tree: NodeSpec, findRef: (ref: Ref) => ResolvedRef): ComponentPlan | null {
    const type = ClassUtils.getClass<Component>(part.type);
    if (!type) {
      Log.error(`Layout ${this.path}: node "${tree.name}" names the unknown component "${part.type}"`);
      return null;
    }
    const prepared: ComponentPlan = { type, propNames: Object.keys(part.props ?? {}), values: {}, refs: [] };
    for (const [name, value] of Object.entries(part.props ?? {})) {
      if (isRef(value)) prepared.refs.push([name, findRef(value)]);
      else if (isRefList(value)) prepared.refs.push([name, value.map(findRef)]);
      else prepared.values[name] = this.resolveValue(value);
    }
    return prepared;
  }

  private resolveValue(value: unknown): unknown {
    if (isAsset(value)) return this.findAsset(value);
    return isNodeSpec(value) ? new Prefab(value, this.findAsset, `${this.path}/${value.name}`) : value;
  }

  /**
   * Finds the nearest node with this name and component: first in the branch of the node that refers to it, then in the
   * branch of the parent, and so on. Branches can therefore use the same names.
   */
  private findRef({ node: name, component }: Ref, from: number, plan: NodePlan[]): ResolvedRef {
    let nodeIndex = -1;
    for (let top = from; top >= 0; top = plan[top].parentIndex) {
      for (let index = top; index < plan[top].endIndex; index++) {
        const { tree } = plan[index];
        if (tree.name !== name || (index === from && !component)) continue;
        if (!component || tree.components?.some(({ type }) => isSameOrSubclass(type, component)))
          return { nodeIndex: index, componentType: component };
        if (nodeIndex < 0) nodeIndex = index;
      }
    }
    if (nodeIndex < 0) Log.error(`Layout ${this.path}: there is no node "${name}"`);
    return { nodeIndex, componentType: component };
  }

  private resolveRef(ref: ResolvedRef | ResolvedRef[], nodes: Node[]): unknown {
    if (Array.isArray(ref)) return ref.map((element) => this.resolveRef(element, nodes));
    const node = nodes[ref.nodeIndex] ?? null;
    if (!node || !ref.componentType) return node;
    const target = node.getComponent(ref.componentType);
    if (!target) Log.error(`Layout ${this.path}: there is no ${ref.componentType} "${node.name}"`);
    return target;
  }
}

function createNode(tree: NodeSpec): Node {
  const node = new Node(tree.name);
  const { at, size, anchor, scale } = tree;
  if (at) node.setPosition(at[0], at[1]);
  if (size) node.setSize(size[0], size[1]);
  if (anchor) node.setAnchor(anchor[0], anchor[1]);
  if (scale !== undefined) {
    if (typeof scale === 'number') node.setScale(scale);
    else node.setScale(scale[0], scale[1]);
  }
  if (tree.angle) node.angle = tree.angle;
  if (tree.opacity !== undefined) node.opacity = tree.opacity;
  if (tree.color !== undefined) node.color = tree.color;
  if (tree.active === false) node.active = false;
  return node;
}

/** Whether a component class is the wanted one or derived from it. Both are given by name. */
function isSameOrSubclass(type: string, wanted: string): boolean {
  const found = ClassUtils.getClass(type);
  const base = ClassUtils.getClass(wanted);
  return !!found && !!base && (found === base || found.prototype instanceof base);
}

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null;
const isAsset = (value: unknown): value is AssetRef => isRecord(value) && 'asset' in value && 'path' in value;
const isNodeSpec = (value: unknown): value is NodeSpec => isRecord(value) && 'name' in value && 'children' in value;
const isRef = (value: unknown): value is Ref => isRecord(value) && typeof value.node === 'string';
const isRefList = (value: unknown): value is Ref[] => Array.isArray(value) && isRef(value[0]);

/** Returns the assets that a node tree refers to, so that they can be loaded first. */
export function assetsOf(tree: NodeSpec, found: AssetRef[] = []): AssetRef[] {
  for (const part of tree.components ?? []) {
    for (const value of Object.values(part.props ?? {})) {
      for (const element of Array.isArray(value) ? value : [value]) {
        if (isAsset(element)) found.push(element);
        else if (isNodeSpec(element)) assetsOf(element, found);
      }
    }
  }
  for (const child of tree.children ?? []) assetsOf(child, found);
  return found;
}
