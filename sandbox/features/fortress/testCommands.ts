import { GetDailyFortressInfoR_DailyFortress_S2C } from '#proxy/DailyFortressProto';
import { testCommand } from '#sandbox/common/testCommand';
import { fortress, infoOf } from './fortress';

/** Gives the player more tries today. */
testCommand('addDailyFortressTimes', (player, num: number) => {
  if (!Number.isInteger(num)) return '请输入次数';
  fortress(player).used -= num;
  player.push(GetDailyFortressInfoR_DailyFortress_S2C, { info: infoOf(player) });
  return [];
});
