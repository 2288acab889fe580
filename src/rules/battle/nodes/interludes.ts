import { ActionBtNodeParser } from '../../tree/ActionBtNodeParser';
import { nodeKind } from '../../tree/nodeKind';
import type { BattleInterlude } from '../IBattleBridge';

/** Waits until the screen has shown something. */
abstract class InterludeBtNodeParser<D extends object> extends ActionBtNodeParser<D> {
  /** Numbers the uses: an answer that comes late belongs to none of them. */
  private use = 0;

  protected abstract readonly interlude: BattleInterlude;

  protected override doActionOnce(): void {
    const use = ++this.use;
    this._duration = Infinity;
    this._blackboard.playInterlude(this.interlude, () => {
      if (use === this.use) this._duration = 0;
    });
  }

  protected override onDestory(): void {
    this.use++;
  }
}

export const bossDesc = nodeKind(
  'BattleBossDescBtNodeVo',
  class BattleBossDescNodeParser extends InterludeBtNodeParser<{ code: number }> {
    protected override get interlude(): BattleInterlude {
      return { kind: 'bossDesc', code: this._data.code };
    }
  },
);

export const bossTip = nodeKind(
  'BattleBossTipBtNodeVo',
  class BattleBossTipNodeParser extends InterludeBtNodeParser<{ animation: string }> {
    protected override get interlude(): BattleInterlude {
      return { kind: 'bossTip', animation: this._data.animation };
    }
  },
);

export const story = nodeKind(
  'BattleStoryBtNodeVo',
  class BattleStoryNodeParser extends InterludeBtNodeParser<{ id: number }> {
    protected override get interlude(): BattleInterlude {
      return { kind: 'story', id: this._data.id };
    }
  },
);
