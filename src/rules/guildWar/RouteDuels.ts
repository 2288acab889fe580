import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';

/** Lives of each member on a route. A defeat costs all of them; a win or a draw costs one. */
export const LIVES_PER_MEMBER = 3;

const { EBattleResultWin: Win, EBattleResultLose: Lose, EBattleResultDraw: Draw } = Result;

/**
 * Calculates the duels of a route: who fights next, and how many lives are left. The duels take place one after
 * another, and each begins with full health. The loser is out, and the winner loses one life. After a draw both members
 * lose one life. All results are from the view of side 0.
 */
export class RouteDuels {
  /** Index of the member who fights next, for each of the two sides. */
  readonly fighters: [number, number] = [0, 0];
  private readonly livesLeft: [number, number] = [LIVES_PER_MEMBER, LIVES_PER_MEMBER];

  constructor(private readonly memberCounts: readonly [number, number]) {}

  get isOver(): boolean {
    return [0, 1].some((side) => this.livesOf(side) === 0);
  }

  /** Result of the route for side 0. Valid once the route is over. */
  get result(): Result {
    const [own, other] = [this.livesOf(0), this.livesOf(1)];
    if (own > 0) return Win;
    return other > 0 ? Lose : Draw;
  }

  /** Remaining lives of all members of a side on the route. */
  livesOf(side: number): number {
    const membersLeft = this.memberCounts[side] - this.fighters[side];
    return membersLeft > 0 ? (membersLeft - 1) * LIVES_PER_MEMBER + this.livesLeft[side] : 0;
  }

  addResult(result: Result): void {
    this.removeLives(0, result === Lose ? LIVES_PER_MEMBER : 1);
    this.removeLives(1, result === Win ? LIVES_PER_MEMBER : 1);
  }

  private removeLives(side: number, lives: number): void {
    this.livesLeft[side] -= lives;
    if (this.livesLeft[side] > 0) return;
    this.livesLeft[side] = LIVES_PER_MEMBER;
    this.fighters[side]++;
  }
}

/** Returns the result as the other side sees it. */
export const invertResult = (result: Result): Result => (result === Win ? Lose : result === Lose ? Win : result);
