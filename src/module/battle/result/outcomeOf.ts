import type { IEntityDataLoader } from '#config/schema/entities';
import type { WayLO } from '#config/tables/module';
import {
  EBattleResult_Battle_Enum as Result,
  EBattleSide_Battle_Enum as Side,
  EBattleType_Battle_Enum as Type,
} from '#proxy/BattleProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { ResultHooks } from './ResultHooks';
import { getStrongWay } from './strongWays';
import { resultForViewer } from './viewerSide';

/** Data that the result view shows. */
export interface Outcome {
  isWon: boolean;
  /** Attacker and defender in arena fights; otherwise empty. */
  players: readonly (BaseInfo_GameDef_S2C | undefined)[];
  /** Changes of the points of both players in the season arena; otherwise empty. */
  points: readonly number[];
  /** Damage to a guild boss; undefined in other fights. */
  damage: number | undefined;
  rewards: readonly IEntityDataLoader[];
  ways: readonly WayLO[];
}

const ARENA_TYPES = [Type.EBattleTypeSeasonArena, Type.EBattleTypeServerArena];

export function outcomeOf(battle: BattleVo): Outcome {
  const { battleType, teams, clientReward } = battle;
  const result = resultForViewer(battle);
  const points = battleType === Type.EBattleTypeSeasonArena ? ResultHooks.Ins.seasonPoints(battle.uuid) : undefined;
  return {
    isWon: result === Result.EBattleResultWin,
    players: ARENA_TYPES.includes(battleType) ? teams.map(({ baseInfo }) => baseInfo) : [],
    points: points ? [points.grade, points.tGrade] : [],
    damage: battleType === Type.EBattleTypeGuildTranscript ? damageOf(battle) : undefined,
    rewards: EntityDataParser.Ins.getRewardFromSClientReward(clientReward)?.rewardList.entites ?? [],
    ways: result === Result.EBattleResultLose ? getStrongWay() : [],
  };
}

/** Returns the damage to the defenders: their life at the start minus what they have left. */
function damageOf({ teams, entityResults }: BattleVo): number {
  const defendingTeam = teams.find(({ camp }) => camp === Side.EBattleSideDefence);
  const isDefender = (entityId = 0) => BattleUtils.GetCampByID(entityId) === Side.EBattleSideDefence;
  const initialLife = (defendingTeam?.entities ?? []).reduce((sum, { life }) => sum + life, 0);
  return entityResults.reduce((sum, { entityId, life = 0 }) => (isDefender(entityId) ? sum - life : sum), initialLife);
}
