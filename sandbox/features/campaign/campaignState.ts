import { type HangUpCreepLO, HangUpLO } from '#config/tables/stage';
import { HOUR } from '#define/Time';
import type { EntityTriple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { extendBaseInfo } from '../player/baseInfo';

/** Initial number of seconds after which the pot stops filling. */
const INITIAL_POT_LIMIT = 8 * HOUR;

/** A player's state in the idle campaign. */
export const campaignState = playerState('hangUp', (player) => ({
  sectionId: player.initialState.stage,
  /** First stage whose rewards the player hasn't received yet. */
  paidStage: player.initialState.stage,
  round: 1,
  /** Factor by which the strength of the enemies is multiplied, see `weakenEnemies`. 0 until it is computed. */
  ease: 0,

  // State of the pot, which collects the idle income. `collectedDt` is the time at which the player last emptied the
  // pot, in epoch seconds.
  collectedDt: player.now,
  /** Time up to which the income has been added to the pot, in epoch seconds. */
  countedDt: 0,
  /** Content of the pot. Amounts can be fractions, because rare items are added bit by bit. */
  pot: [] as EntityTriple[],
  limit: INITIAL_POT_LIMIT,
  /** Ids of the players who have opened the player's invitation link since the pot was last collected. */
  helpers: [] as number[],

  // State of the current fight.
  /** Number of the last fight. It makes the ids of fights unique. */
  lastFight: 0,
  /** Id of the fight whose result is expected, or '' if there is none. */
  openFight: '',
  /** Uuids of the heroes in the fight, by entity id. */
  fighters: {} as Record<number, string>,
  /** Remaining life of each hero after the last wave, by uuid. Heroes who join the formation later have full life. */
  lives: {} as Record<string, number>,
  turret: { code: 0, endDt: 0 },

  // State of the campaign while the player is away.
  /** Time of the last fight result from the player's client, in epoch seconds. */
  reportedDt: player.now,
  /** Stages passed and rewards earned while the player was away. They wait until the player claims them. */
  absence: { stages: 0, rewards: [] as EntityTriple[] },
}));

extendBaseInfo((player) => ({ riskLayer: campaignState(player).sectionId }));

export function challengeInfo(player: Player) {
  const { sectionId, round, turret } = campaignState(player);
  return { sectionId, round, turretList: turret };
}

/** Ids of a stage's waves in `HangUpCreepLO`. */
export const wavesOf = (stage: number): ArrayLike<HangUpCreepLO['id']> => HangUpLO.get(stage)?.round ?? [];
