import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { List } from '../collection/List';
import { BaseComponent } from '../component/BaseComponent';
import { NodeObjectFactory, NodeObjectType } from './NodeObjectFactory';

/** Lets a list share its item nodes with other lists. This component is placed on the list's own node. */
@RefClass
export class NodePoolForListHelper extends BaseComponent {
  nodeType = NodeObjectType.ItemCell;

  /** Nodes that the list is using. */
  private readonly nodesInUse = new List<Node>();

  /** Returns a node for the next item of the list: an unused one, or a new one from `create`. */
  take(create: () => Node): Node {
    const node = NodeObjectFactory.Ins.get(this.nodeType) ?? create();
    this.nodesInUse.add(node);
    return node;
  }

  giveBack(node: Node): void {
    this.nodesInUse.remove(node);
    NodeObjectFactory.Ins.put(this.nodeType, node);
  }
}
