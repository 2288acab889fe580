import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { FriendPetIdentity_Friend_Enum as Role } from '#proxy/FriendProto';
import { isOnline } from '#sandbox/common/presence';
import type { Player } from '#sandbox/core/Player';
import { playerState } from '#sandbox/core/State';
import { robotsByStageDistance } from '../friends/robotsByStageDistance';
import { strengthOfTeam } from '../heroes/strength';
import { baseInfoOf } from '../player/baseInfo';
import { fightersFor } from '../teams/fighters';
import { findTargetObstacle } from './fights';
import { masterOf, petsOf, roleOf } from './petStays';

/** Maximum number of real players in the list. */
const MAX_REAL_PLAYERS = 3;
/**
 * Strengths of the robots in the list, relative to the player's. The first is easily beaten, the last is stronger than
 * the player.
 */
const ROBOT_STRENGTH_RATIOS = [0.7, 0.77, 0.85, 0.95, 1.15];
/**
 * Penalty for choosing a robot that doesn't have the wanted role. It is added to the difference between the robot's
 * relative strength and the wanted one.
 */
const OTHER_ROLE_PENALTY = 0.15;
const ROLES = [Role.Tourist, Role.Pet, Role.Master];
/** Number of robots at a similar stage from which the list is drawn. */
const ROBOT_POOL_SIZE = 60;
/** Number of draws after which the same robots can appear again. */
const DRAWS_BEFORE_REPEAT = 3;

const candidateStateOf = playerState('petCandidates', () => ({ page: 0, ids: [] as number[] }));

/** Strength of the player's team for catching pets. */
export const petTeamStrengthOf = (player: Player): number => strengthOfTeam(fightersFor(player, Module.FriendPet));

/**
 * Returns the strength that the player must beat to catch `target`, divided by the player's own strength. If `target`
 * has a master, the master defends.
 */
const strengthRatioOf = (player: Player, target: Player): number =>
  petTeamStrengthOf(masterOf(target) ?? target) / petTeamStrengthOf(player);

/**
 * Draws a new list of players who can be caught as pets: some real players, and robots of all roles. The list differs
 * from the last one if possible.
 */
export function drawCandidates(player: Player): void {
  const { page: drawCount } = candidateStateOf(player);
  const realPlayers = rotateList(catchableRealPlayers(player), drawCount * MAX_REAL_PLAYERS).slice(0, MAX_REAL_PLAYERS);
  const candidates = robotsByStageDistance(player)
    .slice(0, ROBOT_POOL_SIZE)
    .filter((target) => !findTargetObstacle(player, target))
    .map((target) => ({ guest: target, role: roleOf(target), strengthRatio: strengthRatioOf(player, target) }));
  const ids = realPlayers.map(({ id }) => id);
  for (const [index, targetRatio] of ROBOT_STRENGTH_RATIOS.entries()) {
    // Each real player replaces a robot, but never the weakest one.
    if (index > 0 && index <= realPlayers.length) continue;
    const role = ROLES[(index + drawCount) % ROLES.length];
    const mismatchOf = (each: (typeof candidates)[number]) =>
      Math.abs(each.strengthRatio - targetRatio) + (each.role === role ? 0 : OTHER_ROLE_PENALTY);
    const pool = candidates
      .filter(({ guest: target }) => !ids.includes(target.id))
      .sort((a, b) => mismatchOf(a) - mismatchOf(b));
    const chosenRobot = pool[drawCount % DRAWS_BEFORE_REPEAT] ?? pool[0];
    if (chosenRobot) ids.push(chosenRobot.guest.id);
  }
  Object.assign(candidateStateOf(player), { page: drawCount + 1, ids });
}

function catchableRealPlayers(player: Player): Player[] {
  const { world } = player;
  const registeredPlayers = world.accounts.playerIds.map((id) => world.findPlayer(id));
  const candidates = registeredPlayers.filter((target) => !findTargetObstacle(player, target));
  return [...candidates.filter(isOnline), ...candidates.filter((target) => !isOnline(target))];
}

const rotateList = <T>(list: readonly T[], offset: number): T[] => {
  const firstIndex = list.length ? offset % list.length : 0;
  return [...list.slice(firstIndex), ...list.slice(0, firstIndex)];
};

/** The players in the current list, with their present data. */
export function candidatesOf(player: Player) {
  return candidateStateOf(player).ids.map((id) => {
    const target = player.world.findPlayer(id);
    const master = masterOf(target);
    return {
      playerInfo: baseInfoOf(target, Module.FriendPet),
      identity: roleOf(target),
      masterInfo: master && baseInfoOf(master, Module.FriendPet),
      petNum: petsOf(target).length,
    };
  });
}
