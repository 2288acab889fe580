import { BaseBattleExpressionDying } from './BaseBattleExpressionDying';

/** A character falls, and what it wore flies off. */
export class BattleExpressionDying4 extends BaseBattleExpressionDying {
  private _passTime = 1;

  override update(dt: number): void {
    this._passTime -= dt;
    if (this._passTime <= 0 && !this.isCompleted) this.complete();
  }
}
