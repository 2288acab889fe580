import type { ChampionLO } from '#config/tables/challenge';
import { waveEnemies } from '#config/waveEnemies';
import { EBattleResult_Battle_Enum as Result, EBattleType_Battle_Enum as Type } from '#proxy/BattleProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { Player } from '#sandbox/core/Player';
import { records } from '#sandbox/core/records';
import { robotIds } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';
import { type FightRecord, releaseFight, simulateTeamFight, storeFight } from '../battle/fights';
import { createEnemyTeam, teamOf } from '../battle/teams';
import { baseInfoOf } from '../player/baseInfo';
import { countPassedFloors } from './savedTowerState';

/** Maximum number of players listed for a floor. */
const MAX_LISTED = 3;

/** Record of a player who has passed a floor. */
interface PassRecord {
  playerId: number;
  /** Strength of the player in the fight for this floor. */
  fightCap: number;
  uuid: string;
}

const floorRecords = records('championPass', () => ({
  best: [] as PassRecord[],
  /** Whether the robots' results have been computed. This is done when the list is first requested. */
  isSearched: false,
}));

export const simulateFloorFight = (player: Player, floor: ChampionLO): FightRecord =>
  simulateTeamFight(player.world, Type.EBattleTypeChampion, [
    teamOf(player, Module.Champion),
    createEnemyTeam(waveEnemies(floor)),
  ]);

export const isWon = ({ result }: FightRecord): boolean => result === Result.EBattleResultWin;

/** Returns the weakest players who have passed the floor. */
export function findWeakestPasses(world: World, floor: ChampionLO): readonly PassRecord[] {
  if (!floorRecords.find(world, floor.id)?.isSearched) {
    for (const [player, wonFight] of findWeakestRobots(world, floor)) recordPass(player, floor.id, wonFight);
    recordOf(world, floor.id).isSearched = true;
  }
  return recordOf(world, floor.id).best;
}

/** Stores the fight if the player is among the three weakest who have passed this floor. */
export function recordPass(player: Player, floorId: number, wonFight: FightRecord): void {
  const { world } = player;
  const record = recordOf(world, floorId);
  const newRecord: PassRecord = { playerId: player.id, fightCap: strengthIn(wonFight), uuid: wonFight.uuid ?? '' };
  const others = record.best.filter(({ playerId }) => playerId !== player.id);
  const best = [...others, newRecord].sort((a, b) => a.fightCap - b.fightCap).slice(0, MAX_LISTED);
  if (best.includes(newRecord)) storeFight(world, wonFight);
  for (const { uuid } of record.best) if (!best.some((each) => each.uuid === uuid)) releaseFight(world, uuid);
  record.best = best;
}

const recordOf = (world: World, floorId: number) =>
  floorRecords.find(world, floorId) ?? floorRecords.put(world, floorId);

const strengthIn = ({ teams }: FightRecord): number => teams?.[0]?.baseInfo?.fightCap ?? 0;

/**
 * Returns the weakest robots who can beat the floor. Finds them with a binary search, because all stronger robots
 * usually win, too.
 */
function findWeakestRobots(world: World, floor: ChampionLO): [Player, FightRecord][] {
  const candidates = robotIds
    .map((id) => world.findPlayer(id))
    .filter((player) => countPassedFloors(player) >= floor.id)
    .map((player) => ({ player, fightCap: baseInfoOf(player, Module.Champion).fightCap ?? 0 }))
    .sort((a, b) => a.fightCap - b.fightCap);
  const fights = new Map<Player, FightRecord>();
  const canPassFloor = ({ player }: (typeof candidates)[number]) => {
    const floorFight = fights.get(player) ?? simulateFloorFight(player, floor);
    fights.set(player, floorFight);
    return isWon(floorFight);
  };
  let [from, to] = [0, candidates.length];
  while (from < to) {
    const middle = (from + to) >> 1;
    if (canPassFloor(candidates[middle])) to = middle;
    else from = middle + 1;
  }
  return candidates
    .slice(from, from + MAX_LISTED)
    .filter(canPassFloor)
    .map(({ player }) => [player, fights.get(player)!]);
}
