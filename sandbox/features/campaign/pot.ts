import { FOOD, isFood } from '#config/food';
import { scaleAmounts, sumTriples } from '#config/growth/costs';
import { getFoodPerIdleStep, IDLE_STEP_SECONDS as STEP } from '#config/growth/idling';
import { ConstLO } from '#config/tables/constant';
import { HangUpLO } from '#config/tables/stage';
import { HOUR } from '#define/Time';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { PushHangUpInfoP_HangUpSystem_S2C } from '#proxy/HangUpSystemProto';
import { type EntityTriple, toEntityRecords } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { PotError } from '#sandbox/errors/pot';
import { baseInfoOf } from '../player/baseInfo';
import { campaignState } from './campaignState';

const { EEntityTypeItem } = EEntityType_Common_Enum;

/**
 * Rounds amounts down to whole numbers. Adds a tiny amount first, because sums of fractions can be slightly too small.
 */
const roundDown = (entities: readonly EntityTriple[]): EntityTriple[] =>
  entities
    .map(([type, code, num]): EntityTriple => [type, code, Math.floor(num + 1e-6)])
    .filter(([, , num]) => num > 0);

const getIncomeRates = (stage: number): readonly EntityTriple[] => HangUpLO.get(stage)?.hangUpReward ?? [];

/** Something that a feature adds to a player's pot for a limited time. */
export interface PotAddition {
  /** Start time in epoch seconds. */
  readonly from: number;
  /** End time in epoch seconds. */
  readonly until: number;
  /** Number of seconds by which the pot's time limit is extended. */
  readonly limit?: number;
  /** Additional food, as a share of the stage's normal food income. */
  readonly foodShare?: number;
  readonly anHour?: readonly EntityTriple[];
}

type AdditionSource = (player: Player, since: number) => readonly PotAddition[];
const additionSources: AdditionSource[] = [];

/**
 * Registers a function that returns what a feature adds to a player's pot. The result has to include additions that
 * ended after `since`, because the player may have been away.
 */
export const registerPotAdditions = (source: AdditionSource): void => void additionSources.push(source);

/** Returns the idle income for a number of seconds at the player's current stage. */
export const incomeOf = (player: Player, seconds: number): EntityTriple[] =>
  roundDown(scaleAmounts(getIncomeRates(campaignState(player).sectionId), seconds / STEP));

/** Returns the food income for a number of seconds at the player's current stage. */
export const foodIncomeOf = (player: Player, seconds: number): EntityTriple[] =>
  roundDown([[...FOOD, seconds * getFoodPerSecond(player)]]);

/** Returns the food income per second at the player's current stage. */
export const getFoodPerSecond = (player: Player): number => getFoodPerIdleStep(campaignState(player).sectionId) / STEP;

export function hangUpInfo(player: Player) {
  addIncome(player);
  const { pot, collectedDt, helpers } = campaignState(player);
  return {
    hangUpRewards: toEntityRecords(roundDown(pot)),
    hangUpLGDt: collectedDt,
    hangUpLimit: potLimitOf(player),
    hangUpInviteList: helpers.map((id) => baseInfoOf(player.world.findPlayer(id))),
  };
}

/**
 * Returns the number of seconds after which the pot stops filling. Each player who opens the invitation link extends
 * this time until the pot is next collected.
 */
export function potLimitOf(player: Player): number {
  const { now } = player;
  return computePotLimit(
    player,
    additionsOf(player, now).filter(({ from }) => from <= now),
  );
}

function computePotLimit(player: Player, additions: readonly PotAddition[]): number {
  const { limit, helpers } = campaignState(player);
  const extraSeconds = additions.reduce((sum, each) => sum + (each.limit ?? 0), 0);
  return limit + helpers.length * (ConstLO.value('HangUpInviteAssistTime') ?? 0) + extraSeconds;
}

/** Returns the additions that end after `since`. */
const additionsOf = (player: Player, since: number): PotAddition[] =>
  additionSources.flatMap((source) => source(player, since)).filter(({ until }) => until > since);

/**
 * Fills the pot with the income since the last call. Call this before the player changes stage, because the income
 * depends on the stage.
 */
export function addIncome(player: Player, until = player.now): void {
  const state = campaignState(player);
  const from = Math.max(state.countedDt, state.collectedDt);
  const end = from + Math.floor((until - from) / STEP) * STEP;
  if (end <= from) return;
  state.countedDt = end;
  const additions = additionsOf(player, from);
  const changeTimes = additions.flatMap((each) => [each.from, each.until]).filter((time) => time > from && time < end);
  const periodBounds = [from, ...changeTimes.sort((a, b) => a - b), end];
  for (let i = 1; i < periodBounds.length; i++) {
    const activeAdditions = additions.filter(
      (each) => each.from <= periodBounds[i - 1] && each.until > periodBounds[i - 1],
    );
    addIncomeOfPeriod(player, periodBounds[i - 1], periodBounds[i], activeAdditions);
  }
}

/** Adds the income of a period to the pot. No `PotAddition` starts or ends during this period. */
function addIncomeOfPeriod(player: Player, from: number, until: number, additions: readonly PotAddition[]): void {
  const state = campaignState(player);
  const seconds = Math.min(until, state.collectedDt + computePotLimit(player, additions)) - from;
  if (seconds <= 0) return;
  const bonusRatio = additions.reduce((sum, { foodShare = 0 }) => sum + foodShare, 0);
  const rates = getIncomeRates(state.sectionId);
  const foodRates = rates.filter(([type, code]) => isFood(type, code));
  state.pot = sumTriples(
    state.pot,
    scaleAmounts(rates, seconds / STEP),
    scaleAmounts(foodRates, (bonusRatio * seconds) / STEP),
    ...additions.map(({ anHour = [] }) => scaleAmounts(anHour, seconds / HOUR)),
  );
}

/**
 * Makes a change that affects how the pot fills, such as a higher limit, and pushes the pot to the player. The change
 * doesn't affect earlier income.
 */
export function changePot(player: Player, change: () => void): void {
  addIncome(player);
  change();
  player.push(PushHangUpInfoP_HangUpSystem_S2C, { hangUpInfo: hangUpInfo(player) });
}

/** Empties the pot, and returns its content. */
export function collectPot(player: Player): EntityTriple[] {
  const state = campaignState(player);
  if (player.now - state.collectedDt <= (ConstLO.value('HangUpSystemCD') ?? 0))
    throw new RequestError(PotError.PotTooYoung);
  addIncome(player);
  const collected = roundDown(state.pot);
  state.pot = sumTriples(state.pot, scaleAmounts(collected, -1)).filter(([, , num]) => num > 0);
  state.collectedDt = player.now;
  state.helpers = [];
  return collected;
}

/**
 * Takes all units of an item out of the pot, including the income until the given time. Returns the number of units.
 */
export function takeFromPot(player: Player, item: number, until: number): number {
  addIncome(player, Math.min(until, player.now));
  const state = campaignState(player);
  const isAdded = ([type, code]: EntityTriple) => type === EEntityTypeItem && code === item;
  const added = state.pot.filter(isAdded);
  state.pot = state.pot.filter((each) => !isAdded(each));
  return roundDown(added)[0]?.[2] ?? 0;
}

/** Called when `helper` has opened the player's invitation link. Extends the time for which the player's pot fills. */
export function addHelper(player: Player, helper: Player): void {
  const { helpers } = campaignState(player);
  if (player === helper) throw new RequestError(PotError.OwnLink);
  if (helpers.includes(helper.id)) throw new RequestError(PotError.HasHelped);
  if (helpers.length >= (ConstLO.value('HangUpInviteMaxNum') ?? 0)) throw new RequestError(PotError.HelpersFull);
  changePot(player, () => helpers.push(helper.id));
}
