import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { CommonModule } from '../common/CommonModule';
import { EntityDataParser } from '../entity/EntityDataParser';

/** What a fight pays reaches the player when it ends, whoever shows the result. It does so once, and never by a replay. */
export function payReward(record: BattleVo): void {
  const { battleType, clientReward } = record;
  if (!clientReward || battleType === Type.EBattleTypeBattleBack || record.isRewadHanled()) return;
  record.markHandleRewarded();
  EntityDataParser.Ins.handleClientRewardAndCost(clientReward);
  CommonModule.Ins.followReward();
}
