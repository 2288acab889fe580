import { HangUpLO } from '#config/tables/stage';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as Deed } from '#proxy/TaskProto';
import { happened, standsAt } from '#sandbox/common/deeds';
import { grant, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onVisit } from '#sandbox/core/visits';
import { earn } from './pot';
import { progress, wavesOf } from './progress';

const { EEntityTypeItem, EEntityTypeHero } = EEntityType_Common_Enum;

/** Leads to the next wave, or to the next stage, and gives what the won one pays. */
export function passWave(player: Player, now = player.now): readonly Triple[] {
  const state = progress(player);
  const { sectionId } = state;
  const { rewards, passRewards } = HangUpLO.get(sectionId) ?? {};
  const forWave = rewards?.triples ?? [];
  if (state.round < wavesOf(sectionId).length) {
    state.round++;
    return forWave;
  }
  earn(player, now);
  const isAgain = hasPassedAll(player);
  if (state.paidStage === sectionId) state.paidStage++;
  happened(player, Deed.HangUpSystemPassSection);
  if (HangUpLO.get(sectionId + 1)) state.sectionId++;
  state.round = 1;
  state.lives = {};
  return isAgain ? forWave : [...forWave, ...(passRewards?.triples ?? [])];
}

/** Whoever has passed the last stage fights there on, for what its waves pay. */
export const hasPassedAll = (player: Player): boolean => progress(player).paidStage > HangUpLO.store.length;

/** Leads a player who hasn't come that far to a stage. */
export function advance(player: Player, stage: number): void {
  const { sectionId } = progress(player);
  const goal = Math.min(stage, HangUpLO.store.length);
  if (goal <= sectionId) return;
  earn(player);
  Object.assign(progress(player), { sectionId: goal, round: 1, openFight: '', lives: {} });
}

/**
 * Stages may pay more than they did when the player passed them, and who lacks what heroes are raised with never wins again.
 * Money and experience are left out: every stage has always paid them.
 */
function payArrears(player: Player): void {
  const state = progress(player);
  for (; state.paidStage < state.sectionId; state.paidStage++) {
    const rewards = HangUpLO.get(state.paidStage)?.passRewards?.triples ?? [];
    grant(
      player,
      rewards.filter(([type]) => type === EEntityTypeItem || type === EEntityTypeHero),
    );
  }
}

/** From this stage on, foes have become stronger than they were, by so much with each stage. */
const STEEP = { from: 120, rate: 1.003 };

/** Whoever had come far before that meets them as they used to be there, or he would stand still for weeks. */
function easeWay(player: Player): void {
  const state = progress(player);
  state.ease ||= STEEP.rate ** Math.min(0, STEEP.from - state.sectionId);
}

onVisit('arrears', payArrears);
onVisit('arrears', easeWay);

/** Stages that the player has behind him. */
standsAt(Deed.HangUpSystemSection, (player) => progress(player).sectionId - 1);
