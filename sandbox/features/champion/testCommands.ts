import { lastFloor } from '#config/towers';
import { ChampionInfoP_Champion_S2C } from '#proxy/ChampionProto';
import { testCommand } from '#sandbox/common/testCommand';
import { goTo, towerInfo } from './tower';

/** Forwards and back: so many floors are passed then, and the challenges are back. */
testCommand('setChampionNum', (player, { num }: { num: number }) => {
  if (!(num >= 0 && num <= lastFloor())) return `荣耀之塔只有${lastFloor()}层`;
  goTo(player, num + 1);
  player.tell(ChampionInfoP_Champion_S2C, { info: towerInfo(player) });
  return undefined;
});
