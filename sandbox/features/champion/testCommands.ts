import { ChampionLO } from '#config/tables/challenge';
import { getLastFloor } from '#config/towers';
import { SBattleInfoP_Battle_S2C, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { ChampionInfoP_Champion_S2C } from '#proxy/ChampionProto';
import { registerTestCommand } from '#sandbox/common/registerTestCommand';
import { simulateFloorFight } from './passRecords';
import { createTowerInfo, getTowerState, moveToFloor } from './savedTowerState';

/** Moves the player forwards or backwards in the tower. `num` is the number of floors passed. */
registerTestCommand('setChampionNum', (player, { num }: { num: number }) => {
  if (!(num >= 0 && num <= getLastFloor())) return `荣耀之塔只有${getLastFloor()}层`;
  moveToFloor(player, num + 1);
  player.push(ChampionInfoP_Champion_S2C, { info: createTowerInfo(player) });
  return undefined;
});

/** Shows a practice fight on the next floor, without rewards and costs. */
registerTestCommand('championTestBattle', (player) => {
  const floor = ChampionLO.get(getTowerState(player).id);
  if (!floor) return '荣耀之塔已经通关';
  player.push(SBattleInfoP_Battle_S2C, { ...simulateFloorFight(player, floor), battleType: Type.EBattleTypePvP });
  return undefined;
});
