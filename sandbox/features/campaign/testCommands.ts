/*
 * Provides a test command that puts a player at a chosen wave. It returns either a message that
 * the wave doesn't exist, or the experience still missing for the typical level at that stage.
 */
import { getTotalExpForLevel } from '#config/playerLevel';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EExpType_Exp_Enum as Exp } from '#proxy/ExpProto';
import { PushHangUpInfoP_HangUpSystem_S2C } from '#proxy/HangUpSystemProto';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { amountOf } from '#sandbox/common/trade';
import { typicalLevelAt } from '#sandbox/core/robots';
import { campaignState, challengeInfo, wavesOf } from './campaignState';
import { openFight } from './fights';
import { addIncome } from './pot';

/**
 * Moves the player forwards or backwards to a wave. Also grants the player level that unlocks the features of this
 * stage.
 */
registerTestCommand('changeHangUpSectionId', (player, { sectionId, round }: { sectionId: number; round: number }) => {
  // `round` counts from 1, the array from 0. An unknown stage has no waves and is refused too.
  if (!wavesOf(sectionId)[round - 1]) return `没有关卡${sectionId}的第${round}回合`;
  // Counts the earlier income at the old stage's rates before the stage changes.
  addIncome(player);
  Object.assign(campaignState(player), { sectionId, round, openFight: '', lives: {} });
  player.push(PushHangUpInfoP_HangUpSystem_S2C, { challengeInfo: challengeInfo(player) });
  openFight(player);
  const missingExp =
    getTotalExpForLevel(typicalLevelAt(sectionId)) - amountOf(player, Entity.EEntityTypeExp, Exp.EExpTypePlayer);
  // With 500 needed and 200 owned, 300 are returned; a surplus is never taken away.
  return missingExp > 0 ? [[Entity.EEntityTypeExp, Exp.EExpTypePlayer, missingExp]] : [];
});
