/*
 * Registers test commands that move a player to a canyon wave or set today's entries, and then
 * push the new stage info to the client.
 */
import { CanyonLO } from '#config/tables/challenge';
import { weekOf } from '#define/days';
import { PushStageInfoP_Canyon_S2C, CanyonStatusType_Canyon_Enum as Status } from '#proxy/CanyonProto';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import type { Player } from '#sandbox/core/Player';
import { canyonInfo, canyonState, getCanyonToday } from './run';

const pushStageInfo = (player: Player) =>
  void player.push(PushStageInfoP_Canyon_S2C, { stageInfo: canyonInfo(player).stageInfo });

/** Moves the player forwards or backwards to a wave of the canyon. Works between two runs and during a run. */
registerTestCommand('setCanyonSectionId', (player, wave: number) => {
  if (!CanyonLO.get(wave)) return `峡谷只有${CanyonLO.store.length}波`;
  const state = canyonState(player);
  if (state.run.status === Status.Fight) return '先打完这一波';
  // Setting the week keeps `passed` from counting as an earlier week's. `paid` stays, so waves up
  // to it give nothing again.
  Object.assign(state, { week: weekOf(player.now), stageId: wave, passed: wave - 1 });
  return pushStageInfo(player);
});

registerTestCommand('setCanyonChallengeNum', (player, times: number) => {
  // Refreshes the day first, or the next refresh would overwrite the entries.
  getCanyonToday(player).entries = Math.max(0, Math.floor(times));
  return pushStageInfo(player);
});
