import type { BaseBtNodeParser } from '../BaseBtNodeParser';
import { type BtNodeVo, createParser, nodeKind } from '../nodeKind';
import { ParentBtNodeParser } from '../ParentBtNodeParser';

interface Only {
  Child: BtNodeVo;
}

/** Runs its child, as often as `repeats` says. */
abstract class Decorator<D extends Only = Only> extends ParentBtNodeParser<D> {
  protected child: BaseBtNodeParser | undefined;

  protected override onStart(): void {
    this.child = this.begin(this._data.Child);
  }

  protected override onUpdate(dt: number): void {
    if (this.child && this.run(this.child, dt)) this.onChildDone(this.child.isSuccess);
  }

  protected onChildDone(isSuccess: boolean): void {
    this.complete(isSuccess);
  }
}

/** Lets the child wait. */
export const delay = nodeKind(
  'DelayBtNodeVo',
  class DelayBtNodeParser extends Decorator<Only & { Delay: number }> {
    private left = 0;

    protected override onStart(): void {
      this.left = this._data.Delay;
      super.onStart();
    }

    protected override onUpdate(dt: number): void {
      this.left -= dt;
      if (this.left <= 0) super.onUpdate(Math.min(dt, -this.left));
    }
  },
);

/** Succeeds whatever the child does. */
export const always = nodeKind(
  'TrueBtNodeVo',
  class TrueBtNodeParser extends Decorator {
    protected override onChildDone(): void {
      this.complete();
    }
  },
);

/** Stands around the blows of a skill. They know by themselves whom they hit. */
export const blows = nodeKind('HitBtNodeVo', class HitBtNodeParser extends Decorator {});

/** Begins the child anew, with the next step, until it succeeds. */
export const untilSuccess = nodeKind(
  'ReplaceUntilSuccessBtNodeVo',
  class ReplaceUntilSuccessBtNodeParser extends Decorator {
    protected override onChildDone(isSuccess: boolean): void {
      if (isSuccess) this.complete();
      else this.onStart();
    }
  },
);

/** Lets the child play on beside the tree, and is over at once. */
export const syncRun = nodeKind(
  'SyncRunBtNodeVo',
  class SyncRunBtNodeParser extends ParentBtNodeParser<Only> {
    protected override onStart(): void {
      this._blackboard.addSyncRun(createParser(this._data.Child, this._blackboard, this._skillVoList));
      this.complete();
    }
  },
);
