import { EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import type { SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import type { BattleVo } from '#rules/battle/BattleVo';
import { CommonModule } from '../common/CommonModule';
import { EntityDataParser } from '../entity/EntityDataParser';

/** Functions that give the player the reward of a fight. */
const rewardPayers = new WeakMap<BattleVo, (isShown: boolean) => void>();

/** Keeps the reward of a fight back until the fight ends. A replay pays nothing. */
export function holdReward(record: BattleVo, reward: SClientReward_GameDef_S2C | undefined): void {
  record.clientReward = reward;
  if (!reward || record.battleType === Type.EBattleTypeBattleBack) return;
  rewardPayers.set(record, EntityDataParser.Ins.delayReward(reward));
}

/** Gives the player the reward of a fight that has ended. Further calls do nothing. */
export function payReward(record: BattleVo): void {
  const pay = rewardPayers.get(record);
  if (!pay || record.isRewadHanled()) return;
  record.markHandleRewarded();
  pay(false);
  CommonModule.Ins.runRewardCommands();
}
