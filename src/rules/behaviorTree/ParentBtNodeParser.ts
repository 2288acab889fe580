import { BaseBtNodeParser, BtParserStatusType } from './BaseBtNodeParser';
import { type BtNodeVo, createParser } from './defineNodeType';

/** Base class of nodes that run other nodes. Children use the same scene, and end with their parent at the latest. */
export abstract class ParentBtNodeParser<D extends object = object> extends BaseBtNodeParser<D> {
  private readonly children: BaseBtNodeParser[] = [];

  /** Creates a child node. It gets all results of this node, or only the given ones. */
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
