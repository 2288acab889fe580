import { HangUpLO } from '#config/tables/stage';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { computeProgress, countProgress } from '#sandbox/common/taskProgress';
import { type EntityTriple, grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { campaignState, wavesOf } from './campaignState';
import { addIncome } from './pot';

const { EEntityTypeItem, EEntityTypeHero } = EEntityType_Common_Enum;

/**
 * Advances the player to the next wave or stage. Returns the rewards of the wave that was won, and of the stage if it
 * is complete.
 */
export function passWave(player: Player, now = player.now): readonly EntityTriple[] {
  const state = campaignState(player);
  const { sectionId } = state;
  const { rewards, passRewards } = HangUpLO.get(sectionId) ?? {};
  const waveRewards = rewards?.triples ?? [];
  if (state.round < wavesOf(sectionId).length) {
    state.round++;
    return waveRewards;
  }
  addIncome(player, now);
  const isRepeated = hasPassedAll(player);
  if (state.paidStage === sectionId) state.paidStage++;
  countProgress(player, TaskSubType.HangUpSystemPassSection);
  if (HangUpLO.get(sectionId + 1)) state.sectionId++;
  state.round = 1;
  state.lives = {};
  return isRepeated ? waveRewards : [...waveRewards, ...(passRewards?.triples ?? [])];
}

/** Whether the player has passed the last stage. The player then repeats it for the rewards of its waves. */
export const hasPassedAll = (player: Player): boolean => campaignState(player).paidStage > HangUpLO.store.length;

/** Moves the player forward to a stage. Does nothing if the player has already reached it. */
export function advanceToStage(player: Player, stage: number): void {
  const { sectionId } = campaignState(player);
  const targetStage = Math.min(stage, HangUpLO.store.length);
  if (targetStage <= sectionId) return;
  addIncome(player);
  Object.assign(campaignState(player), { sectionId: targetStage, round: 1, openFight: '', lives: {} });
}

/**
 * Grants rewards that were added to stages after the player had passed them. Without these items for upgrading heroes,
 * the player would never win again. Money and experience are left out, because all stages have always paid them.
 */
function payMissingRewards(player: Player): void {
  const state = campaignState(player);
  for (; state.paidStage < state.sectionId; state.paidStage++) {
    const rewards = HangUpLO.get(state.paidStage)?.passRewards?.triples ?? [];
    grant(
      player,
      rewards.filter(([type]) => type === EEntityTypeItem || type === EEntityTypeHero),
    );
  }
}

/**
 * An update has made the enemies after stage `from` stronger. Their strength is multiplied by `rate` once for each
 * stage after `from`.
 */
const HARDER_STAGES = { from: 120, rate: 1.003 };

/**
 * Weakens the enemies for players who had passed stage `HARDER_STAGES.from` before an update made the enemies stronger.
 * Otherwise these players couldn't advance for weeks.
 */
function weakenEnemies(player: Player): void {
  const state = campaignState(player);
  state.ease ||= HARDER_STAGES.rate ** Math.min(0, HARDER_STAGES.from - state.sectionId);
}

onPlayerEvent('catchUp', payMissingRewards);
onPlayerEvent('catchUp', weakenEnemies);

/** Number of stages that the player has passed. */
computeProgress(TaskSubType.HangUpSystemSection, (player) => campaignState(player).sectionId - 1);
