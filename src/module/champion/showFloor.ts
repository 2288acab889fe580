import { toRecord } from '#config/schema/entities';
import type { ChampionLO } from '#config/tables/challenge';
import { waveEnemies } from '#config/waveEnemies';
import { UIMgr } from '#core/manager/UIMgr';
import { Json } from '#extension/collection/Json';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { CommonStageInfoView } from '../common/stage/CommonStageInfoView';
import { ChampionModule } from './ChampionModule';
import { ChampionPassInfoView } from './ChampionPassInfoView';

/** Shows the enemies of the current floor, or the players who have passed any other floor. */
export function showFloor(floor: ChampionLO): void {
  const openPassedPlayers = () => UIMgr.Ins.open(ChampionPassInfoView, UILayerType.View, floor);
  if (floor.id !== ChampionModule.Ins.floorId) {
    openPassedPlayers();
    return;
  }
  UIMgr.Ins.open(CommonStageInfoView, UILayerType.View, {
    enemies: waveEnemies(floor).map(([code, level]) => ({ code, level })),
    fightCap: floor.fightCapacity,
    rewards: (Json.parse(floor.passReward) ?? []).map(toRecord),
    challenge: () => ChampionModule.Ins.challenge(),
    openList: openPassedPlayers,
    moduleId: Module.Champion,
  });
}
