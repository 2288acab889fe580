import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { singleton } from '../base/singleton';
import { BaseProfiler } from './BaseProfiler';
import { Spares } from './Spares';

/** Kinds of scene nodes that are expensive to build. Layouts of lists store the numbers. */
export enum NodeObjectType {
  BattleHeroObj = 0,
  ItemCell = 1,
  BattleDamageMsg = 2,
  BattleBuffMsg = 3,
}

/** Keeps nodes with all that their prefab gave them until somebody needs one of that kind. */
@RefClass
export class NodeObjectFactory extends BaseProfiler {
  static get Ins(): NodeObjectFactory {
    return singleton(NodeObjectFactory);
  }

  private readonly spares = new Spares<NodeObjectType, Node>();

  /** Spare nodes hold pictures and models, too. */
  override freeMemory(): number {
    for (const node of this.spares.takeAll()) node.destroy();
    return 0;
  }

  /** Nothing when there is no spare one: the caller then builds it from its prefab. */
  get(type: NodeObjectType): Node | undefined {
    return this.spares.take(type);
  }

  /** Takes the node out of its parent, so that it doesn't go when the parent goes. */
  put(type: NodeObjectType, node: Node): void {
    if (!node.isValid) return;
    node.removeFromParent();
    this.spares.keep(type, node);
  }
}
