import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';

/** Nobody wins more duels than this: each costs the winner a life, too. */
export const LIVES = 3;

const { EBattleResultWin: Win, EBattleResultLose: Lose, EBattleResultDraw: Draw } = Result;

/**
 * The duels of a route, one after the other: who fights next, and the lives that are left. Everybody begins each duel unhurt.
 * Whoever loses is out; a draw costs both a life. Side 0 is the one whose eyes the results are seen with.
 */
export class RouteChain {
  /** Whose turn it is on each side, by his place in the line. */
  readonly fighters: [number, number] = [0, 0];
  private readonly left: [number, number] = [LIVES, LIVES];

  constructor(private readonly sizes: readonly [number, number]) {}

  get isOver(): boolean {
    return [0, 1].some((side) => this.livesOf(side) === 0);
  }

  /** How the route ends, once it is over. */
  get result(): Result {
    const [own, other] = [this.livesOf(0), this.livesOf(1)];
    if (own > 0) return Win;
    return other > 0 ? Lose : Draw;
  }

  /** All lives that a side has left on the route. */
  livesOf(side: number): number {
    const waiting = this.sizes[side] - this.fighters[side];
    return waiting > 0 ? (waiting - 1) * LIVES + this.left[side] : 0;
  }

  add(result: Result): void {
    this.hurt(0, result === Lose ? LIVES : 1);
    this.hurt(1, result === Win ? LIVES : 1);
  }

  private hurt(side: number, lives: number): void {
    this.left[side] -= lives;
    if (this.left[side] > 0) return;
    this.left[side] = LIVES;
    this.fighters[side]++;
  }
}

/** The same result, as the other side sees it. */
export const turned = (result: Result): Result => (result === Win ? Lose : result === Lose ? Win : result);
