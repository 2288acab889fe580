import { ChampionLO } from '#config/tables/challenge';
import { getCurrentTower } from '#config/towers';
import { ChampionAchievement_Champion_C2S, ChampionChallenge_Champion_C2S } from '#proxy/ChampionProto';
import { getTowerState } from '#sandbox/features/champion/savedTowerState';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Climbs until the first defeat or the last floor, and opens the chest on top of each tower. */
export default ({ player, ask }: SimulatedPlayer): void => {
  const tower = getTowerState(player);
  for (let floor = 0; floor < tower.id && ChampionLO.get(tower.id); ) {
    floor = tower.id;
    ask(ChampionChallenge_Champion_C2S, { id: floor });
    const [, topFloor] = getCurrentTower(tower.rewardedId);
    if (tower.id > topFloor && tower.rewardedId < topFloor) ask(ChampionAchievement_Champion_C2S, { id: topFloor });
  }
};
