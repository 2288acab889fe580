import { sumTriples } from '#config/growth/costs';
import { HangUpLO } from '#config/tables/stage';
import { EBattleResult_Battle_Enum } from '#proxy/BattleProto';
import { decideFight } from '#rules/battle/ai/decideFight';
import { toEntities } from '#rules/battle/entities';
import { grant } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { onVisit } from '#sandbox/core/visits';
import { keepLives, lineUp } from './fights';
import { limitOf } from './pot';
import { progress } from './progress';
import { hasPassedAll, passWave } from './stages';

/** Seconds in which the pack passes a stage while nobody helps it. */
const STAGE_TIME = 600;

/** Fights on for a player who has been away: by the same rules, without taps, until the foes are too strong. */
export function playOn(player: Player): void {
  const state = progress(player);
  const time = Math.min(player.now - state.reportedDt, limitOf(player));
  if (time < STAGE_TIME) return;
  for (let now = state.reportedDt + STAGE_TIME; now <= state.reportedDt + time; now += STAGE_TIME) {
    const isAgain = hasPassedAll(player);
    if (!passStage(player, now)) break;
    if (!isAgain) state.absence.stages++;
  }
  Object.assign(state, { reportedDt: player.now, openFight: '', lives: {} });
  if (state.absence.stages > 0) return;
  // There is nothing to tell of a few waves, so what they pay is simply there.
  grant(player, state.absence.rewards);
  state.absence.rewards = [];
}

onVisit('coming', playOn);

/** Gives whether the foes were weaker. */
function passStage(player: Player, now: number): boolean {
  const state = progress(player);
  const { sectionId, absence } = state;
  // Where only taps count, the pack waits for the player.
  if (HangUpLO.get(sectionId)?.sectionType === 0) return false;
  do {
    const { teams, battleRound } = lineUp(player);
    const uuid = `${player.id}-away-${sectionId}-${state.round}`;
    const { result, entites } = decideFight(toEntities(teams), { uuid, maxRound: battleRound });
    if (result !== EBattleResult_Battle_Enum.EBattleResultWin) {
      const isWounded = Object.keys(state.lives).length > 0;
      if (!isWounded) return false;
      // As in play, the wave is tried again by heroes who have rested.
      state.lives = {};
      continue;
    }
    keepLives(player, { getValue: (entityId) => entites.get(entityId)?.life });
    absence.rewards = sumTriples(absence.rewards, passWave(player, now));
  } while (state.round > 1);
  return true;
}
