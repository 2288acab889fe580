import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import { RouteChain, turned } from './chain';

/** Seconds for which a duel that is over stays on stage. */
export const BattleShowTime = 5;

/** How far the picture of a route is, in this order: its soldiers walk, fight, leave; it waits for the other routes. */
export enum GuildWarBattleStatus {
  Start,
  Fighting,
  FightEnd,
  Over,
  Waiting,
}

export interface Duel {
  /** When it is decided, in epoch seconds. */
  readonly battleDt?: number;
  readonly challenger?: number;
  readonly beChallenger?: number;
  /** As the challenger sees it. */
  readonly result?: Result;
  readonly battleUuid?: string;
}

export interface Route<D extends Duel = Duel> {
  /** 1 at the top, 2 in the middle, 3 at the bottom. */
  readonly index?: number;
  /** As the own guild sees it. */
  readonly result?: Result;
  readonly records?: ArrayLike<D> & Iterable<D>;
}

/** What a route shows of its duels. */
export interface Stage<D extends Duel = Duel> {
  readonly lives: readonly [own: number, other: number];
  /** The one on stage. Its result shows once it is decided. */
  readonly duel?: D;
  readonly isDecided?: boolean;
}

const listOf = <D extends Duel>({ records }: Route<D>): readonly D[] => Array.from(records ?? []);

/** The last duel is past, or there was none. */
export const isDecided = (route: Route, now: number): boolean => (listOf(route).at(-1)?.battleDt ?? 0) <= now;

/** As the own guild sees it, whose member may have challenged or been challenged. */
export const ownResult = ({ challenger = 0, result = Result.EBattleResultDraw }: Duel, isOwn: IsOwn): Result =>
  isOwn(challenger) ? result : turned(result);

type IsOwn = (playerId: number) => boolean;

/** What a route shows at a moment: `sizes` are the members on it. A duel counts from the second after it is decided. */
export function stageAt<D extends Duel>(
  route: Route<D>,
  sizes: readonly [number, number],
  isOwn: IsOwn,
  now: number,
): Stage<D> {
  const chain = new RouteChain(sizes);
  let duel: D | undefined;
  for (const each of listOf(route)) {
    const { battleDt = 0 } = each;
    if (battleDt < now) chain.add(ownResult(each, isOwn));
    if (battleDt + BattleShowTime < now) continue;
    duel = each;
    break;
  }
  return { lives: [chain.livesOf(0), chain.livesOf(1)], duel, isDecided: duel && (duel.battleDt ?? 0) <= now };
}

/** Seconds that the routes which end now leave to those that stood already, before the crystals fall. */
const LAST_FALL = 4;

/** After how many seconds the crystals may fall; nothing while a route still goes on. */
export function crystalsFallIn(states: readonly GuildWarBattleStatus[]): number | undefined {
  const waiting = states.filter((state) => state === GuildWarBattleStatus.Waiting).length;
  const over = states.filter((state) => state === GuildWarBattleStatus.Over).length;
  if (waiting + over < states.length || over === 0) return undefined;
  return waiting ? LAST_FALL : 0;
}
