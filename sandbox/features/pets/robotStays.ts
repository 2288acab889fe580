import { dayOf } from '#define/days';
import { hasUnlockedPets } from '#rules/friend/pets';
import type { Player } from '#sandbox/core/Player';
import { robotIds } from '#sandbox/core/robots';
import type { World } from '#sandbox/core/World';

/** Among robots sorted by stage, every fourth one has the next one as its pet. The pairs shift by one each day. */
const GROUP = 4;

const orders = new WeakMap<World, readonly number[]>();

/** Ids of the robots that take part in catching pets, sorted by stage. */
function orderOf(world: World): readonly number[] {
  const known = orders.get(world);
  if (known) return known;
  const stageOf = (id: number) => world.findPlayer(id).initialState.stage;
  const order = robotIds.filter((id) => hasUnlockedPets(stageOf(id))).sort((a, b) => stageOf(a) - stageOf(b));
  orders.set(world, order);
  return order;
}

/** All pairs of robots on a day, by player id. */
export const madePairs = (world: World, day: number): (readonly [master: number, pet: number])[] =>
  orderOf(world).flatMap((id, i, order) =>
    (i + day) % GROUP === 0 && i + 1 < order.length ? [[id, order[i + 1]] as const] : [],
  );

const partnerOf = ({ id, world, now }: Player, [own, other]: readonly [0 | 1, 0 | 1]): Player | undefined => {
  const pair = madePairs(world, dayOf(now)).find((each) => each[own] === id);
  return pair && world.findPlayer(pair[other]);
};

/** Today's master of a robot, and today's pet of a robot. They count only while no real player is involved. */
export const madeMasterOf = (pet: Player): Player | undefined => partnerOf(pet, [1, 0]);
export const madePetOf = (master: Player): Player | undefined => partnerOf(master, [0, 1]);
