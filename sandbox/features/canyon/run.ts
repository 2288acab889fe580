import { type CanyonAction, getCanyonAction, getLastSweptWave } from '#config/challenges/canyon';
import { sumTriples } from '#config/growth/costs';
import { CanyonLO } from '#config/tables/challenge';
import { dayOf, weekOf } from '#define/days';
import { Json } from '#extension/collection/Json';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { isEntranceOpen } from '#rules/openingHours';
import { type EntityTriple, toEntityRecords } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';

const ENTRIES_PER_DAY = 1;

/** Returns the state before a run begins. */
const createEmptyRun = () => ({
  status: Status.Over,
  /** Remaining life of heroes who were hurt, from 0 to 1, by uuid. */
  lives: {} as Record<string, number>,
  /** Ids of the chosen talents, which are skills. */
  talents: [] as number[],
  /** Number of talents that the player can still choose. */
  owed: 0,
  /** Talents from which the player can choose one now. */
  offer: { ids: [] as number[], endDt: 0 },
  total: [] as readonly EntityTriple[],
  /** The part of `total` that the player hasn't collected yet. */
  rewards: [] as readonly EntityTriple[],
  specialRewards: [] as readonly EntityTriple[],
  /** The fight whose end the player hasn't seen yet. `uuid` is '' if there is none. */
  fight: { uuid: '', isWon: false, lives: {} as Record<string, number> },
});

export const canyonState = playerState('canyon', () => ({
  /** Number of the week in which `passed` and `paid` were reached. */
  week: 0,
  /** Number of the next wave. */
  stageId: 1,
  /** Number of the highest wave that was won this week. */
  passed: 0,
  /** Number of the highest wave whose rewards were already paid this week. */
  paid: 0,
  day: 0,
  /** Number of runs that the player can still start on `day`. */
  entries: 0,
  bought: 0,
  run: createEmptyRun(),
}));

/** Returns the player's state, with the entries and purchases of today. */
export function getCanyonToday(player: Player) {
  const state = canyonState(player);
  const day = dayOf(player.now);
  if (state.day !== day) Object.assign(state, { day, entries: ENTRIES_PER_DAY, bought: 0 });
  return state;
}

const isNewRound = (player: Player): boolean => canyonState(player).week !== weekOf(player.now);

/** Number of waves that the player has passed this week. */
export const countWavesPassedThisWeek = (player: Player): number =>
  isNewRound(player) ? 0 : canyonState(player).passed;

/** Converts rewards to the list that the client displays as a preview. */
export const rewardPreview = (rewards: readonly EntityTriple[]) => ({ rewards: toEntityRecords(rewards) });

function stageInfo(player: Player) {
  const { stageId, passed, entries, bought, run } = getCanyonToday(player);
  const isRunning = run.status !== Status.Over;
  return {
    stageId,
    hStageId: passed,
    // Number of remaining entries. The entry of the current run is included, because it is only used up when the run
    // ends.
    cTimes: entries + (isRunning ? 1 : 0),
    purchaseNum: bought,
    isNewRound: isNewRound(player),
    hasMoppedUp: isRunning || getLastSweptWave(passed) <= 0,
    totalRewards: rewardPreview(run.total),
    status: run.status,
    rewards: rewardPreview(run.rewards),
    specialRewards: rewardPreview(run.specialRewards),
  };
}

const toTalentList = (ids: readonly number[]) => ids.map((id) => ({ id }));

/** State of the canyon for the client. */
export function canyonInfo(player: Player) {
  const { offer, talents } = canyonState(player).run;
  return {
    stageInfo: stageInfo(player),
    challengeInfo: { buffPool: { buffs: toTalentList(offer.ids), endDt: offer.endDt }, buffs: toTalentList(talents) },
  };
}

export const getCurrentAction = (player: Player): CanyonAction =>
  getCanyonAction(stageInfo(player), isEntranceOpen(Module.Canyon, player.now));

/**
 * Uses an entry to start a run at the first wave. The first run of a week resets the progress, so that all waves pay
 * again.
 */
export function resetRun(player: Player): void {
  const state = getCanyonToday(player);
  if (isNewRound(player)) Object.assign(state, { week: weekOf(player.now), passed: 0, paid: 0 });
  state.entries--;
  state.stageId = 1;
  state.run = { ...createEmptyRun(), status: Status.LineUp };
}

/**
 * Advances the player to the next wave. Returns the rewards of the wave that was won, or none if they were already paid
 * this week.
 */
export function passWave(player: Player): {
  rewards: readonly EntityTriple[];
  specialRewards: readonly EntityTriple[];
} {
  const state = canyonState(player);
  const wave = CanyonLO.get(state.stageId);
  const hasPaid = state.stageId <= state.paid;
  state.paid = Math.max(state.paid, state.stageId);
  state.passed = Math.max(state.passed, state.stageId);
  state.stageId++;
  if (!wave || hasPaid) return { rewards: [], specialRewards: [] };
  const [rewards, specialRewards] = [wave.rewards, wave.fixedRewards].map((list) => Json.parse(list) ?? []);
  state.run.total = sumTriples(state.run.total, rewards, specialRewards);
  return { rewards, specialRewards };
}

/**
 * Ends the run, and returns the rewards that the player hasn't collected. `total` is kept, so that the client can still
 * show it.
 */
export function clearRun(player: Player): readonly EntityTriple[] {
  const state = canyonState(player);
  const { total, rewards, specialRewards } = state.run;
  state.run = { ...createEmptyRun(), total };
  return sumTriples(rewards, specialRewards);
}
