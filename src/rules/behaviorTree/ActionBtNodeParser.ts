import { BaseBtNodeParser } from './BaseBtNodeParser';

/** Node that does something once. It takes no time unless it sets `_duration`. */
export abstract class ActionBtNodeParser<D extends object = object> extends BaseBtNodeParser<D> {
  protected _duration = 0;

  protected abstract doActionOnce(): void;

  protected override onStart(): void {
    this._duration = 0;
    this.doActionOnce();
  }

  protected override onUpdate(dt: number): void {
    this._duration -= dt;
    if (this._duration <= 0) this.complete();
  }
}
