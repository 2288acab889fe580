import { GetServerBossInfoR_ServerBoss_S2C } from '#proxy/ServerBossProto';
import { testCommand } from '#sandbox/common/testCommand';
import { currentScore, serverBossInfo } from './serverBoss';

/** Gives the player more tries against the boss of the week today. */
testCommand('addServerBossTimes', (player, num: number) => {
  if (!Number.isInteger(num)) return '请输入次数';
  currentScore(player).used -= num;
  player.push(GetServerBossInfoR_ServerBoss_S2C, serverBossInfo(player));
  return [];
});
