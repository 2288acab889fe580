import { BaseBtNodeParser, BtParserStatusType } from './BaseBtNodeParser';
import { type BtNodeVo, createParser } from './defineNodeType';

/**
 * Base class of nodes that run other nodes. The children use the same scene as their parent, and end when the parent
 * ends at the latest.
 */
export abstract class ParentBtNodeParser<D extends object = object> extends BaseBtNodeParser<D> {
  private readonly children: BaseBtNodeParser[] = [];

  /** Creates a child node. By default the child gets all results of this node. */
  protected createChild(data: BtNodeVo, results = this._skillVoList): BaseBtNodeParser {
    const child = createParser(data, this._blackboard, results);
    this.children.push(child);
    return child;
  }

  /** Advances a child node. Releases it and returns true once it has completed. */
  protected tickChild(child: BaseBtNodeParser, dt: number): boolean {
    if (child.tick(dt) !== BtParserStatusType.Complete) return false;
    this.children.splice(this.children.indexOf(child), 1);
    child.release();
    return true;
  }

  protected override onDestory(): void {
    for (const child of this.children) child.release();
    this.children.length = 0;
  }
}
