import type { BaseBtNodeParser } from '../BaseBtNodeParser';
import { type BtNodeVo, defineNodeType } from '../defineNodeType';
import { ParentBtNodeParser } from '../ParentBtNodeParser';

/** When a parallel node completes. */
export enum ParallelResultBtType {
  /** As soon as one child has completed. */
  Once = 0,
  All = 1,
}

interface ChildrenData {
  Children: readonly BtNodeVo[];
}

/** Runs the children one after another, until one ends with the result `stopResult`. */
abstract class SequentialParser extends ParentBtNodeParser<ChildrenData> {
  protected abstract readonly stopResult: boolean;
  private index = 0;
  private child: BaseBtNodeParser | undefined;

  protected override onStart(): void {
    this.index = 0;
    this.child = undefined;
  }

  protected override onUpdate(dt: number): void {
    const { Children } = this._data;
    // After a child that takes no time, the next one starts in the same step.
    for (let timeLeft = dt; this.index < Children.length; timeLeft = 0) {
      const child = this.child ?? this.createChild(Children[this.index]);
      this.child = child;
      if (!this.tickChild(child, timeLeft)) return;
      this.child = undefined;
      this.index++;
      if (child.isSuccess === this.stopResult) {
        this.complete(this.stopResult);
        return;
      }
    }
    this.complete(!this.stopResult);
  }
}

const sequenceNode = defineNodeType(
  'SequenceBtNodeVo',
  class SequenceBtNodeParser extends SequentialParser {
    protected readonly stopResult = false;
  },
);
/** Runs the nodes one after another, and stops after the first that fails. */
export const sequence = (...Children: BtNodeVo[]) => sequenceNode({ Children });

const selectorNode = defineNodeType(
  'SelectorBtNodeVo',
  class SelectorBtNodeParser extends SequentialParser {
    protected readonly stopResult = true;
  },
);
/** Runs the nodes one after another, and stops after the first that succeeds. */
export const selector = (...Children: BtNodeVo[]) => selectorNode({ Children });

const parallelNode = defineNodeType(
  'ParallelBtNodeVo',
  class ParallelBtNodeParser extends ParentBtNodeParser<ChildrenData & { Result: ParallelResultBtType }> {
    private running: BaseBtNodeParser[] = [];

    protected override onStart(): void {
      this.running = this._data.Children.map((child) => this.createChild(child));
    }

    protected override onUpdate(dt: number): void {
      const previousCount = this.running.length;
      this.running = this.running.filter((child) => !this.tickChild(child, dt));
      const isOver = this._data.Result === ParallelResultBtType.Once ? this.running.length < previousCount : false;
      if (isOver || this.running.length === 0) this.complete();
    }
  },
);
/** Runs the nodes in parallel. Completes when the last one has completed. */
export const parallel = (...Children: BtNodeVo[]) => parallelNode({ Children, Result: ParallelResultBtType.All });
/** Runs the nodes in parallel. Completes as soon as one node has completed, and ends the others. */
export const race = (...Children: BtNodeVo[]) => parallelNode({ Children, Result: ParallelResultBtType.Once });

const randomNode = defineNodeType(
  'RandomBtNodeVo',
  class RandomBtNodeParser extends ParentBtNodeParser<ChildrenData> {
    private child: BaseBtNodeParser | undefined;

    protected override onStart(): void {
      const { Children } = this._data;
      this.child =
        Children.length > 0 ? this.createChild(Children[this._blackboard.random.nextInt(Children.length)]) : undefined;
    }

    protected override onUpdate(dt: number): void {
      if (!this.child || this.tickChild(this.child, dt)) this.complete(this.child?.isSuccess);
    }
  },
);
/** Runs one of the nodes, chosen at random. */
export const random = (...Children: BtNodeVo[]) => randomNode({ Children });
