import { type CanyonDeed, canyonDeed, sweepTarget } from '#config/challenges/canyon';
import { sumTriples } from '#config/growth/costs';
import { CanyonLO } from '#config/tables/challenge';
import { dayOf, weekOf } from '#define/days';
import { Json } from '#extension/collection/Json';
import { CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { isEntranceOpen } from '#rules/openingHours';
import { type Triple, toRecords } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { statePart } from '#sandbox/core/State';

const ENTRIES_A_DAY = 1;

/** A run that hasn't begun. */
const newRun = () => ({
  status: Status.Over,
  /** What heroes who were hurt have left of their lives, as a share. */
  lives: {} as Record<string, number>,
  /** Skills. */
  talents: [] as number[],
  /** Talents that the player may still choose, with those on offer. */
  owed: 0,
  offer: { ids: [] as number[], endDt: 0 },
  total: [] as readonly Triple[],
  /** What of it waits to be collected. */
  rewards: [] as readonly Triple[],
  specialRewards: [] as readonly Triple[],
  /** The open fight, which nobody has seen to its end; without a name there is none. */
  fight: { uuid: '', isWon: false, lives: {} as Record<string, number> },
});

export const canyon = statePart('canyon', () => ({
  /** The week that waves count for. */
  week: 0,
  /** The next one, and how many were passed at best. */
  stageId: 1,
  passed: 0,
  /** Waves up to this one have paid. */
  paid: 0,
  day: 0,
  /** Of that day. */
  entries: 0,
  bought: 0,
  run: newRun(),
}));

/** The player's state with the entries of today. */
export function canyonToday(player: Player) {
  const state = canyon(player);
  const day = dayOf(player.now);
  if (state.day !== day) Object.assign(state, { day, entries: ENTRIES_A_DAY, bought: 0 });
  return state;
}

const isNewRound = (player: Player): boolean => canyon(player).week !== weekOf(player.now);

/** Waves that the player has passed in this week. */
export const passedThisWeek = (player: Player): number => (isNewRound(player) ? 0 : canyon(player).passed);

/** Rewards to be read. */
export const preview = (rewards: readonly Triple[]) => ({ rewards: toRecords(rewards) });

function stageInfo(player: Player) {
  const { stageId, passed, entries, bought, run } = canyonToday(player);
  const isUnderWay = run.status !== Status.Over;
  return {
    stageId,
    hStageId: passed,
    // It is used up when its run ends.
    cTimes: entries + (isUnderWay ? 1 : 0),
    purchaseNum: bought,
    isNewRound: isNewRound(player),
    hasMoppedUp: isUnderWay || sweepTarget(passed) <= 0,
    totalRewards: preview(run.total),
    status: run.status,
    rewards: preview(run.rewards),
    specialRewards: preview(run.specialRewards),
  };
}

const talentList = (ids: readonly number[]) => ids.map((id) => ({ id }));

/** As the client gets it. */
export function canyonInfo(player: Player) {
  const { offer, talents } = canyon(player).run;
  return {
    stageInfo: stageInfo(player),
    challengeInfo: { buffPool: { buffs: talentList(offer.ids), endDt: offer.endDt }, buffs: talentList(talents) },
  };
}

export const deedOf = (player: Player): CanyonDeed =>
  canyonDeed(stageInfo(player), isEntranceOpen(Module.Canyon, player.now));

/** An entry begins. The first one of a week begins with the first wave, and all of them pay again. */
export function begin(player: Player): void {
  const state = canyonToday(player);
  if (isNewRound(player)) Object.assign(state, { week: weekOf(player.now), passed: 0, paid: 0 });
  state.entries--;
  state.stageId = 1;
  state.run = { ...newRun(), status: Status.LineUp };
}

/** The next wave is won. Gives what it pays, if it hasn't paid this week. */
export function passWave(player: Player): { rewards: readonly Triple[]; specialRewards: readonly Triple[] } {
  const state = canyon(player);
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

/** Gives what the player hasn't collected. What the run has gathered stays to be read. */
export function end(player: Player): readonly Triple[] {
  const state = canyon(player);
  const { total, rewards, specialRewards } = state.run;
  state.run = { ...newRun(), total };
  return sumTriples(rewards, specialRewards);
}
