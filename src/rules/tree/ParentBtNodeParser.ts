import { BaseBtNodeParser, BtParserStatusType } from './BaseBtNodeParser';
import { type BtNodeVo, createParser } from './nodeKind';

/** Base of nodes that run others. Their children see the same scene, and end with them at the latest. */
export abstract class ParentBtNodeParser<D extends object = object> extends BaseBtNodeParser<D> {
  private readonly children: BaseBtNodeParser[] = [];

  /** The child gets the results of this node, or only some of them. */
  protected begin(data: BtNodeVo, results = this._skillVoList): BaseBtNodeParser {
    const child = createParser(data, this._blackboard, results);
    this.children.push(child);
    return child;
  }

  /** Lets the child's time pass, and gives it back once it has completed. */
  protected run(child: BaseBtNodeParser, dt: number): boolean {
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
