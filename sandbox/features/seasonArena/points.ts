/** Doubling the strength is worth so many points. */
const DOUBLING = 300;

/** Where somebody of that strength begins a season. */
export const startingPoints = (fightCap: number): number =>
  Math.max(100, Math.round(1000 + DOUBLING * Math.log2(Math.max(1, fightCap) / 10_000)));

/** A victory over an equal is worth that; the higher the other one stands, the more. */
const USUAL = 20;
const [LEAST, MOST] = [6, 40];

/** What a victory brings. */
export const worthOf = (winner: number, loser: number): number =>
  Math.min(MOST, Math.max(LEAST, Math.round(USUAL + (loser - winner) / 8)));

/** What a fight changes for both, of whom the first attacks. A defeat costs half of what the victory brings. */
export function changes(attacker: number, defender: number, isWon: boolean): [attacker: number, defender: number] {
  const gain = isWon ? worthOf(attacker, defender) : worthOf(defender, attacker);
  const loss = -Math.floor(gain / 2);
  return isWon ? [gain, Math.max(loss, 1 - defender)] : [Math.max(loss, 1 - attacker), gain];
}
