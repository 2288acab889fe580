import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { List } from '../collection/List';
import { BaseComponent } from '../component/BaseComponent';
import { NodeObjectFactory, NodeObjectType } from './NodeObjectFactory';

/** Stands beside a list in its layout and lets the list share its item nodes with others. */
@RefClass
export class NodePoolForListHelper extends BaseComponent {
  nodeType = NodeObjectType.ItemCell;

  /** Nodes that the list shows now. */
  private readonly nodes = new List<Node>();

  /** A node for the next item: a spare one, else what `create` makes from the list's own prefab. */
  take(create: () => Node): Node {
    const node = NodeObjectFactory.Ins.get(this.nodeType) ?? create();
    this.nodes.add(node);
    return node;
  }

  giveBack(node: Node): void {
    this.nodes.remove(node);
    NodeObjectFactory.Ins.put(this.nodeType, node);
  }
}
