import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { PlayerModule } from '../../player/PlayerModule';

/** Returns the player's side: 1 for the defender, 0 for the attacker and for fights of other players. */
export function sideOfViewer({ teams }: BattleVo): 0 | 1 {
  const ownId = PlayerModule.Ins.playerInfo?.playerId;
  const isOwnSide = (side: 0 | 1) => ownId !== undefined && teams[side]?.baseInfo?.playerId === ownId;
  return isOwnSide(1) && !isOwnSide(0) ? 1 : 0;
}

/** Returns the result from the player's point of view. Records store the result from the attacker's point of view. */
export function resultForViewer(battle: BattleVo): Result {
  const { EBattleResultWin, EBattleResultLose, EBattleResultDraw } = Result;
  if (sideOfViewer(battle) === 0 || battle.result === EBattleResultDraw) return battle.result;
  return battle.result === EBattleResultWin ? EBattleResultLose : EBattleResultWin;
}
