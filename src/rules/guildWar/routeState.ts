import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { invertResult, RouteDuels } from './RouteDuels';

/** Seconds that a finished duel stays visible. */
export const BattleShowTime = 5;

/**
 * State of a route on the map. The states follow one another in this order: soldiers walk, fight and leave; the route
 * is over; the route waits for the other routes.
 */
export enum GuildWarBattleStatus {
  Start,
  Fighting,
  FightEnd,
  Over,
  Waiting,
}

export interface Duel {
  /** Time at which the duel is decided, in epoch seconds. */
  readonly battleDt?: number;
  readonly challenger?: number;
  readonly beChallenger?: number;
  /** Result for the challenger. */
  readonly result?: Result;
  readonly battleUuid?: string;
}

export interface Route<D extends Duel = Duel> {
  /** Number of the route: 1 for the top, 2 for the middle and 3 for the bottom route. */
  readonly index?: number;
  /** Result for the player's own guild. */
  readonly result?: Result;
  readonly records?: ArrayLike<D> & Iterable<D>;
}

/** State of a route at a certain time. */
export interface RouteState<D extends Duel = Duel> {
  readonly lives: readonly [own: number, other: number];
  /** The duel that is shown now. Its result is hidden until it is decided. */
  readonly duel?: D;
  readonly isDecided?: boolean;
}

const duelsOf = <D extends Duel>({ records }: Route<D>): readonly D[] => Array.from(records ?? []);

/** Whether the last duel of the route is decided. Also true if the route had no duels. */
export const isDecided = (route: Route, now: number): boolean => (duelsOf(route).at(-1)?.battleDt ?? 0) <= now;

/** Returns the result of a duel for the player's own guild, whose member can be the challenger or the opponent. */
export const getOwnResult = (
  { challenger = 0, result = Result.EBattleResultDraw }: Duel,
  isOwn: IsOwnMember,
): Result => (isOwn(challenger) ? result : invertResult(result));

type IsOwnMember = (playerId: number) => boolean;

/**
 * Returns the state of a route at the time `now`. `memberCounts` is the number of members on each side. The result of a
 * duel counts from the second after the duel is decided.
 */
export function getRouteStateAt<D extends Duel>(
  route: Route<D>,
  memberCounts: readonly [number, number],
  isOwn: IsOwnMember,
  now: number,
): RouteState<D> {
  const routeDuels = new RouteDuels(memberCounts);
  let duel: D | undefined;
  for (const each of duelsOf(route)) {
    const { battleDt = 0 } = each;
    if (battleDt < now) routeDuels.addResult(getOwnResult(each, isOwn));
    if (battleDt + BattleShowTime < now) continue;
    duel = each;
    break;
  }
  return {
    lives: [routeDuels.livesOf(0), routeDuels.livesOf(1)],
    duel,
    isDecided: duel && (duel.battleDt ?? 0) <= now,
  };
}

/**
 * Seconds from the end of the last route until the crystals fall, if another route was already over when the map was
 * opened. Otherwise the crystals fall at once.
 */
const CRYSTAL_FALL_DELAY = 4;

/** Returns the seconds until the crystals fall; undefined while a route is still fighting. */
export function getSecondsUntilCrystalsFall(states: readonly GuildWarBattleStatus[]): number | undefined {
  const waitingCount = states.filter((state) => state === GuildWarBattleStatus.Waiting).length;
  const overCount = states.filter((state) => state === GuildWarBattleStatus.Over).length;
  if (waitingCount + overCount < states.length || overCount === 0) return undefined;
  return waitingCount ? CRYSTAL_FALL_DELAY : 0;
}
