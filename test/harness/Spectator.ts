import { type BattleInterlude, NoBattleBridge } from '#rules/battle/IBattleBridge';

/** Seconds that each kind of interruption of a fight takes in the game, such as the introduction of a boss. */
const INTERLUDE_SECONDS: Record<BattleInterlude['kind'], number> = { bossTip: 1.1, bossDesc: 3.3, story: 0 };

/** Replaces the screen of a fight in tests. Interruptions take as long as in the game, so the whole fight does, too. */
export class Spectator extends NoBattleBridge {
  override readonly isSeen = true;
  private secondsLeft = 0;
  private onInterludeEnd = () => {};

  override playInterlude({ kind }: BattleInterlude, done: () => void): void {
    this.secondsLeft = INTERLUDE_SECONDS[kind];
    this.onInterludeEnd = done;
  }

  update(dt: number): void {
    this.secondsLeft -= dt;
    if (this.secondsLeft <= 0) this.onInterludeEnd();
  }
}
