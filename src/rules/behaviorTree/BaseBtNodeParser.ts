import { List } from '#extension/collection/List';
import type { BattleResVo } from '#proxy/BattleDefProto';
import type { Blackboard } from './Blackboard';

export enum BtParserStatusType {
  Waiting = 0,
  Active = 1,
  Complete = 2,
}

const NO_RESULTS: List<BattleResVo> = new List();

/** Runs one node of a behaviour tree. Parsers are pooled: `createParser` takes one, `release` returns it. */
export abstract class BaseBtNodeParser<D extends object = object> {
  protected _data!: D;
  /** Results of the skill that the tree plays. */
  protected _skillVoList = NO_RESULTS;
  protected _blackboard!: Blackboard;
  protected _status = BtParserStatusType.Waiting;
  private _isSuccess = true;
  private pool: BaseBtNodeParser[] | undefined;

  get blackboard(): Blackboard {
    return this._blackboard;
  }

  get status(): BtParserStatusType {
    return this._status;
  }

  /** Whether the finished node has succeeded. Its parent reads this. */
  get isSuccess(): boolean {
    return this._isSuccess;
  }

  /** Whether the node still has results to apply. The fight can't end while it has any. */
  get hasResults(): boolean {
    return this._skillVoList.some(({ isExecuted, isSham }) => !isExecuted && !isSham);
  }

  /** Prepares a pooled parser for a node. Only `createParser` calls this. */
  bind(data: D, blackboard: Blackboard, results: List<BattleResVo> | undefined, pool: BaseBtNodeParser[]): void {
    this._data = data;
    this._blackboard = blackboard;
    this._skillVoList = results ?? NO_RESULTS;
    this._status = BtParserStatusType.Waiting;
    this._isSuccess = true;
    this.pool = pool;
  }

  /** Advances the node by `dt` seconds, scaled by the speed of the scene. The first call starts the node. */
  tick(dt: number): BtParserStatusType {
    if (this._status === BtParserStatusType.Waiting) {
      this._status = BtParserStatusType.Active;
      this.onStart();
    }
    if (this.status === BtParserStatusType.Active) this.onUpdate(dt);
    return this._status;
  }

  /** Returns the parser to its pool. Its creator calls this once: after completion, or to cancel the node. */
  release(): void {
    const { pool } = this;
    if (!pool) return;
    this.pool = undefined;
    this.onDestory();
    this._skillVoList = NO_RESULTS;
    pool.push(this);
  }

  protected complete(isSuccess = true): void {
    this._status = BtParserStatusType.Complete;
    this._isSuccess = isSuccess;
  }

  protected onStart(): void {}

  /** Called in each step while the node runs. `dt` is in seconds, scaled by the speed of the scene. */
  protected onUpdate(_dt: number): void {}

  /** Cleans up, whether the node has completed or not. */
  protected onDestory(): void {}
}
