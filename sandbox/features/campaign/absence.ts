import { sumTriples } from '#config/growth/costs';
import { HangUpLO } from '#config/tables/stage';
import { EBattleResult_Battle_Enum } from '#proxy/BattleProto';
import { simulateFight } from '#rules/battle/ai/simulateFight';
import { toEntities } from '#rules/battle/entities';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onPlayerEvent } from '#sandbox/core/playerEvents';
import { campaignState } from './campaignState';
import { getCurrentTeams, saveLives } from './fights';
import { potLimitOf } from './pot';
import { hasPassedAll, passWave } from './stages';

/** Seconds that the team needs for a stage while the player is away. */
const SECONDS_PER_STAGE = 600;

/**
 * Continues the campaign for a player who was away. The rules are the same as in normal play, but there are no taps.
 * Stops when the enemies are too strong.
 */
export function simulateAbsence(player: Player): void {
  const state = campaignState(player);
  const seconds = Math.min(player.now - state.reportedDt, potLimitOf(player));
  if (seconds < SECONDS_PER_STAGE) return;
  for (let now = state.reportedDt + SECONDS_PER_STAGE; now <= state.reportedDt + seconds; now += SECONDS_PER_STAGE) {
    const isRepeated = hasPassedAll(player);
    if (!simulateStage(player, now)) break;
    if (!isRepeated) state.absence.stages++;
  }
  Object.assign(state, { reportedDt: player.now, openFight: '', lives: {} });
  if (state.absence.stages > 0) return;
  // If no stage was passed, the player gets no report in which to claim rewards. The rewards of the won waves are
  // therefore granted immediately.
  grant(player, state.absence.rewards);
  state.absence.rewards = [];
}

onPlayerEvent('signIn', simulateAbsence);

/** Simulates the fights of a stage. Returns whether all of its waves were won. */
function simulateStage(player: Player, now: number): boolean {
  const state = campaignState(player);
  const { sectionId, absence } = state;
  // Stages of this type can only be won by tapping, so the campaign waits for the player.
  if (HangUpLO.get(sectionId)?.sectionType === 0) return false;
  do {
    const { teams, battleRound } = getCurrentTeams(player);
    const uuid = `${player.id}-away-${sectionId}-${state.round}`;
    const { result, entites } = simulateFight(toEntities(teams), { uuid, maxRound: battleRound });
    if (result !== EBattleResult_Battle_Enum.EBattleResultWin) {
      const isWounded = Object.keys(state.lives).length > 0;
      if (!isWounded) return false;
      // As in normal play, a lost wave is repeated with healed heroes.
      state.lives = {};
      continue;
    }
    saveLives(player, { getValue: (entityId) => entites.get(entityId)?.life });
    absence.rewards = sumTriples(absence.rewards, passWave(player, now));
  } while (state.round > 1);
  return true;
}
