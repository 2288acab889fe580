/** Number of additional starting points for a team that is twice as strong. */
const POINTS_PER_DOUBLING = 300;

/** Points with which a team of this strength begins a season. */
export const computeStartingPoints = (fightCap: number): number =>
  Math.max(100, Math.round(1000 + POINTS_PER_DOUBLING * Math.log2(Math.max(1, fightCap) / 10_000)));

/** Points for a victory over an opponent with equal points. */
const NORMAL_GAIN = 20;
/** Minimum and maximum number of points for a victory. */
const [MIN_GAIN, MAX_GAIN] = [6, 40];

/** Number of points for a victory. It is higher if the loser has more points than the winner. */
export const victoryPointsFor = (winner: number, loser: number): number =>
  Math.min(MAX_GAIN, Math.max(MIN_GAIN, Math.round(NORMAL_GAIN + (loser - winner) / 8)));

/**
 * Changes of both players' points after a fight. The loser loses half of what the winner gains, but keeps at least 1
 * point.
 */
export function pointChangesAfter(
  attacker: number,
  defender: number,
  isWon: boolean,
): [attacker: number, defender: number] {
  const gain = isWon ? victoryPointsFor(attacker, defender) : victoryPointsFor(defender, attacker);
  const loss = -Math.floor(gain / 2);
  return isWon ? [gain, Math.max(loss, 1 - defender)] : [Math.max(loss, 1 - attacker), gain];
}
