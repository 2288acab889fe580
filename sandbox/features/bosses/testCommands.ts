import { GetServerBossInfoR_ServerBoss_S2C } from '#proxy/ServerBossProto';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { createServerBossInfo, getCurrentScore } from './serverBoss';

/** Gives the player more tries against the boss of the week today. */
registerTestCommand('addServerBossTimes', (player, num: number) => {
  if (!Number.isInteger(num)) return '请输入次数';
  getCurrentScore(player).used -= num;
  player.push(GetServerBossInfoR_ServerBoss_S2C, createServerBossInfo(player));
  return [];
});
