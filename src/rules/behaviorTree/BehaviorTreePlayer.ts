import { type BaseBtNodeParser, BtParserStatusType } from './BaseBtNodeParser';
import type { Blackboard } from './Blackboard';

const { Complete } = BtParserStatusType;

/** Plays behaviour trees one after another. Nodes can start further trees that run in parallel. */
export class BehaviorTreePlayer {
  private readonly roots: BaseBtNodeParser[] = [];
  private readonly parallelParsers: BaseBtNodeParser[] = [];
  /**
   * Parsers that are released after the current step. A parser can end its own tree, and it mustn't be released while
   * it still runs.
   */
  private readonly parsersToRelease: BaseBtNodeParser[] = [];
  private isStepping = false;
  private _delayStop = false;

  constructor(readonly blackboard: Blackboard) {
    blackboard.addSyncRun = (parser) => this.addSyncRun(parser);
  }

  /** Whether no tree waits or plays, and all results of parallel parsers have been applied. */
  get isDone(): boolean {
    return this.roots.length === 0 && !this.parallelParsers.some((parser) => parser.hasResults);
  }

  /** Whether the parser is in the queue or runs in parallel to it. */
  isPlaying(parser: BaseBtNodeParser): boolean {
    return this.roots.includes(parser) || this.parallelParsers.includes(parser);
  }

  add(parser: BaseBtNodeParser): void {
    this.roots.push(parser);
  }

  addSyncRun(parser: BaseBtNodeParser): void {
    this.parallelParsers.push(parser);
  }

  /** Ends all trees: at once, or after the next step if `isDelayed` is true. */
  skip(isDelayed = false): void {
    if (isDelayed) this._delayStop = true;
    else this.clear();
  }

  clear(): void {
    this._delayStop = false;
    this.parsersToRelease.push(...this.roots.splice(0), ...this.parallelParsers.splice(0));
    if (!this.isStepping) this.releaseRemoved();
  }

  /** Advances the trees at the speed of the scene. */
  update(dt: number): void {
    const time = dt * this.blackboard.getTimeScale();
    this.isStepping = true;
    const root = this.roots[0];
    const parallelCount = this.parallelParsers.length;
    if (root?.tick(time) === Complete) this.remove(this.roots, root);
    // Parsers that are added during this step start with the next one.
    for (let i = 0, remaining = parallelCount; remaining > 0 && i < this.parallelParsers.length; remaining--) {
      const parser = this.parallelParsers[i];
      if (parser.tick(time) === Complete) this.remove(this.parallelParsers, parser);
      else i++;
    }
    this.isStepping = false;
    if (this._delayStop) this.clear();
    this.releaseRemoved();
  }

  private remove(list: BaseBtNodeParser[], parser: BaseBtNodeParser): void {
    const index = list.indexOf(parser);
    if (index < 0) return;
    list.splice(index, 1);
    this.parsersToRelease.push(parser);
  }

  private releaseRemoved(): void {
    for (const parser of this.parsersToRelease) parser.release();
    this.parsersToRelease.length = 0;
  }
}
