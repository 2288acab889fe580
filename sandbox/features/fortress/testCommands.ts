/*
 * Registers a command that lowers today's used tries, possibly below zero, and pushes the new
 * info. With 1 used, adding 3 stores -2.
 */
import { GetDailyFortressInfoR_DailyFortress_S2C } from '#proxy/DailyFortressProto';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { fortressInfoOf, fortressOf } from './fortressOf';

/** Gives the player more tries today. */
registerTestCommand('addDailyFortressTimes', (player, num: number) => {
  if (!Number.isInteger(num)) return '请输入次数';
  fortressOf(player).used -= num;
  player.push(GetDailyFortressInfoR_DailyFortress_S2C, { info: fortressInfoOf(player) });
  return [];
});
