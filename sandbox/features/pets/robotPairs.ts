import { dayOf } from '#define/days';
import { hasUnlockedPets } from '#rules/friend/petCount';
import type { Player } from '#sandbox/core/Player';
import { robotIds } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';

/**
 * Distance between two masters in the list of robots, which is sorted by stage. Each master has the next robot in the
 * list as a pet. The pairs shift by one place each day.
 */
const PAIR_INTERVAL = 4;

const sortedIdsByWorld = new WeakMap<World, readonly number[]>();

/** Ids of the robots that take part in catching pets, sorted by stage. */
function sortedRobotIds(world: World): readonly number[] {
  const cachedIds = sortedIdsByWorld.get(world);
  if (cachedIds) return cachedIds;
  const stageOf = (id: number) => world.findPlayer(id).initialState.stage;
  const sortedIds = robotIds.filter((id) => hasUnlockedPets(stageOf(id))).sort((a, b) => stageOf(a) - stageOf(b));
  sortedIdsByWorld.set(world, sortedIds);
  return sortedIds;
}

/** All pairs of robots on a day, by player id. */
export const getRobotPairsOn = (world: World, day: number): (readonly [master: number, pet: number])[] =>
  sortedRobotIds(world).flatMap((id, i, sortedIds) =>
    (i + day) % PAIR_INTERVAL === 0 && i + 1 < sortedIds.length ? [[id, sortedIds[i + 1]] as const] : [],
  );

const partnerOf = (
  { id, world, now }: Player,
  [ownIndex, partnerIndex]: readonly [0 | 1, 0 | 1],
): Player | undefined => {
  const pair = getRobotPairsOn(world, dayOf(now)).find((each) => each[ownIndex] === id);
  return pair && world.findPlayer(pair[partnerIndex]);
};

/**
 * Returns the robot that is planned as this robot's master today. Changes by real players are ignored here; `petStayOf`
 * checks them first.
 */
export const robotMasterOf = (pet: Player): Player | undefined => partnerOf(pet, [1, 0]);
export const robotPetOf = (master: Player): Player | undefined => partnerOf(master, [0, 1]);
