import { ChampionLO } from '#config/tables/challenge';
import { presentTower } from '#config/towers';
import { ChampionAchievement_Champion_C2S, ChampionChallenge_Champion_C2S } from '#proxy/ChampionProto';
import { towerState } from '#sandbox/features/champion/tower';
import type { SimulatedPlayer } from '../SimulatedPlayer';

/** Climbs until the first defeat or the last floor, and opens the chest on top of each tower. */
export default ({ player, ask }: SimulatedPlayer): void => {
  const own = towerState(player);
  for (let floor = 0; floor < own.id && ChampionLO.get(own.id); ) {
    floor = own.id;
    ask(ChampionChallenge_Champion_C2S, { id: floor });
    const [, top] = presentTower(own.rewardedId);
    if (own.id > top && own.rewardedId < top) ask(ChampionAchievement_Champion_C2S, { id: top });
  }
};
