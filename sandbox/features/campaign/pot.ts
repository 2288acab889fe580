import { sumTriples } from '#config/growth/costs';
import { ConstLO } from '#config/tables/constant';
import { HangUpLO } from '#config/tables/stage';
import { Refusal } from '../../ErrorCode';
import type { Player } from '../../Player';
import { PotError } from '../../refusals/pot';
import { type Triple, times, toRecords } from '../../trade';
import { cardOf } from '../player/card';
import { progress } from './progress';

/** The row of a stage tells what so many seconds pay. */
const STEP = 5;

/** Fractions add up to a whole less a little. */
const whole = (entities: readonly Triple[]): Triple[] =>
  entities.map(([type, code, num]): Triple => [type, code, Math.floor(num + 1e-6)]).filter(([, , num]) => num > 0);

const ratesOf = (stage: number): readonly Triple[] => HangUpLO.get(stage)?.hangUpReward ?? [];

/** What the player's present stage pays in so many seconds. */
export const incomeOf = (player: Player, seconds: number): Triple[] =>
  whole(times(ratesOf(progress(player).sectionId), seconds / STEP));

export function hangUpInfo(player: Player) {
  earn(player);
  const { pot, collectedDt, helpers } = progress(player);
  return {
    hangUpRewards: toRecords(whole(pot)),
    hangUpLGDt: collectedDt,
    hangUpLimit: limitOf(player),
    hangUpInviteList: helpers.map((id) => cardOf(player.world.findPlayer(id))),
  };
}

/** The pot fills for so many seconds. Whoever helps adds to it until the next collection. */
export function limitOf(player: Player): number {
  const { limit, helpers } = progress(player);
  return limit + helpers.length * (ConstLO.value('HangUpInviteAssistTime') ?? 0);
}

/** Income counts at the stage where it was earned: called before the player leaves one. */
export function earn(player: Player, until = player.now): void {
  const state = progress(player);
  const from = Math.max(state.countedDt, state.collectedDt);
  const steps = Math.floor((Math.min(until, state.collectedDt + limitOf(player)) - from) / STEP);
  if (steps <= 0) return;
  state.countedDt = from + steps * STEP;
  state.pot = sumTriples(state.pot, times(ratesOf(state.sectionId), steps));
}

/** Empties the pot. */
export function collect(player: Player): Triple[] {
  const state = progress(player);
  if (player.now - state.collectedDt <= (ConstLO.value('HangUpSystemCD') ?? 0)) throw new Refusal(PotError.PotTooYoung);
  earn(player);
  const collected = whole(state.pot);
  state.pot = sumTriples(state.pot, times(collected, -1)).filter(([, , num]) => num > 0);
  state.collectedDt = player.now;
  state.helpers = [];
  return collected;
}

/** Somebody came by the player's link. */
export function help(player: Player, helper: Player): void {
  const { helpers } = progress(player);
  if (player === helper) throw new Refusal(PotError.OwnLink);
  if (helpers.includes(helper.id)) throw new Refusal(PotError.HasHelped);
  if (helpers.length >= (ConstLO.value('HangUpInviteMaxNum') ?? 0)) throw new Refusal(PotError.HelpersFull);
  // What the old limit has cut off stays lost.
  earn(player);
  helpers.push(helper.id);
}
