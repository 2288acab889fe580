import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { singleton } from '../base/singleton';
import { BaseProfiler } from './BaseProfiler';
import { ObjectPools } from './ObjectPools';

/**
 * Types of nodes that are kept for reuse, because building them is expensive. The layouts of lists contain these
 * numbers.
 */
export enum NodeObjectType {
  BattleHeroObj = 0,
  ItemCell = 1,
  BattleDamageMsg = 2,
  BattleBuffMsg = 3,
}

/** Keeps unused nodes that were built from a prefab, for reuse. */
@RefClass
export class NodeObjectFactory extends BaseProfiler {
  static get Ins(): NodeObjectFactory {
    return singleton(NodeObjectFactory);
  }

  private readonly pools = new ObjectPools<NodeObjectType, Node>();

  /** Destroys the unused nodes, since they also keep pictures and models loaded. */
  override freeMemory(): number {
    for (const node of this.pools.takeAll()) node.destroy();
    return 0;
  }

  /** Returns undefined if there is no unused node. The caller then builds one from its prefab. */
  get(type: NodeObjectType): Node | undefined {
    return this.pools.take(type);
  }

  /** Keeps a node for reuse. The node is removed from its parent, so that it isn't destroyed with the parent. */
  put(type: NodeObjectType, node: Node): void {
    if (!node.isValid) return;
    node.removeFromParent();
    this.pools.put(type, node);
  }
}
