import { List } from '#extension/collection/List';
import type { BattleResVo } from '#proxy/BattleDefProto';
import type { Blackboard } from './Blackboard';

export enum BtParserStatusType {
  Waiting = 0,
  Active = 1,
  Complete = 2,
}

const NOTHING: List<BattleResVo> = new List();

/** Carries out one node of a tree on a scene. `createParser` lends them, `release` gives them back. */
export abstract class BaseBtNodeParser<D extends object = object> {
  protected _data!: D;
  /** The results of the skill that the tree plays. */
  protected _skillVoList = NOTHING;
  protected _blackboard!: Blackboard;
  protected _status = BtParserStatusType.Waiting;
  private _isSuccess = true;
  private spares: BaseBtNodeParser[] | undefined;

  get blackboard(): Blackboard {
    return this._blackboard;
  }

  get status(): BtParserStatusType {
    return this._status;
  }

  /** What a finished node tells the one around it. */
  get isSuccess(): boolean {
    return this._isSuccess;
  }

  /** Whether results wait for it: a fight doesn't end before they have landed. */
  get hasResults(): boolean {
    return this._skillVoList.some(({ isExecuted, isSham }) => !isExecuted && !isSham);
  }

  /** For `createParser`. */
  bind(data: D, blackboard: Blackboard, results: List<BattleResVo> | undefined, spares: BaseBtNodeParser[]): void {
    this._data = data;
    this._blackboard = blackboard;
    this._skillVoList = results ?? NOTHING;
    this._status = BtParserStatusType.Waiting;
    this._isSuccess = true;
    this.spares = spares;
  }

  /** Lets tree time pass; the first time starts the node. */
  tick(dt: number): BtParserStatusType {
    if (this._status === BtParserStatusType.Waiting) {
      this._status = BtParserStatusType.Active;
      this.onStart();
    }
    if (this.status === BtParserStatusType.Active) this.onUpdate(dt);
    return this._status;
  }

  /** Whoever made the parser calls it once: when it has completed, or to drop it before. */
  release(): void {
    const { spares } = this;
    if (!spares) return;
    this.spares = undefined;
    this.onDestory();
    this._skillVoList = NOTHING;
    spares.push(this);
  }

  protected complete(isSuccess = true): void {
    this._status = BtParserStatusType.Complete;
    this._isSuccess = isSuccess;
  }

  protected onStart(): void {}

  /** `dt` are seconds of tree time. */
  protected onUpdate(_dt: number): void {}

  /** Ends what the node began, whether it has completed or not. */
  protected onDestory(): void {}
}
