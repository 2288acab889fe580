import type { BaseBtNodeParser } from '../BaseBtNodeParser';
import { type BtNodeVo, createParser, defineNodeType } from '../defineNodeType';
import { ParentBtNodeParser } from '../ParentBtNodeParser';

interface ChildData {
  Child: BtNodeVo;
}

/** Base class of nodes with one child. By default they complete together with the child. */
abstract class Decorator<D extends ChildData = ChildData> extends ParentBtNodeParser<D> {
  protected child: BaseBtNodeParser | undefined;

  protected override onStart(): void {
    this.child = this.createChild(this._data.Child);
  }

  protected override onUpdate(dt: number): void {
    if (this.child && this.tickChild(this.child, dt)) this.onChildDone(this.child.isSuccess);
  }

  protected onChildDone(isSuccess: boolean): void {
    this.complete(isSuccess);
  }
}

/** Starts the child after `Delay` seconds. */
export const delay = defineNodeType(
  'DelayBtNodeVo',
  class DelayBtNodeParser extends Decorator<ChildData & { Delay: number }> {
    private timeLeft = 0;

    protected override onStart(): void {
      this.timeLeft = this._data.Delay;
      super.onStart();
    }

    protected override onUpdate(dt: number): void {
      this.timeLeft -= dt;
      if (this.timeLeft <= 0) super.onUpdate(Math.min(dt, -this.timeLeft));
    }
  },
);

/** Succeeds even if the child fails. */
export const alwaysSucceed = defineNodeType(
  'TrueBtNodeVo',
  class TrueBtNodeParser extends Decorator {
    protected override onChildDone(): void {
      this.complete();
    }
  },
);

/** Groups the nodes that show the hits of a skill. Each of these nodes finds its own targets. */
export const hitContainer = defineNodeType('HitBtNodeVo', class HitBtNodeParser extends Decorator {});

/** Repeats the child until it succeeds. Each repetition starts with the next step. */
export const repeatUntilSuccess = defineNodeType(
  'ReplaceUntilSuccessBtNodeVo',
  class ReplaceUntilSuccessBtNodeParser extends Decorator {
    protected override onChildDone(isSuccess: boolean): void {
      if (isSuccess) this.complete();
      else this.onStart();
    }
  },
);

/** Runs the child in parallel to the tree, and completes at once. */
export const syncRun = defineNodeType(
  'SyncRunBtNodeVo',
  class SyncRunBtNodeParser extends ParentBtNodeParser<ChildData> {
    protected override onStart(): void {
      this._blackboard.addSyncRun(createParser(this._data.Child, this._blackboard, this._skillVoList));
      this.complete();
    }
  },
);
