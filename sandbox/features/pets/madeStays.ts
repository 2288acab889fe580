import { dayOf } from '#define/days';
import { playsPets } from '#rules/friend/pets';
import { madeIds } from '#sandbox/core/origins';
import type { Player } from '#sandbox/core/Player';
import type { World } from '#sandbox/core/World';

/** Of so many neighbours in the campaign, the first has the second as his pet. Each day the turn moves on. */
const GROUP = 4;

const orders = new WeakMap<World, readonly number[]>();

/** Made players who play with pets, by how far they have come. */
function orderOf(world: World): readonly number[] {
  const known = orders.get(world);
  if (known) return known;
  const stageOf = (id: number) => world.findPlayer(id).origin.stage;
  const order = madeIds.filter((id) => playsPets(stageOf(id))).sort((a, b) => stageOf(a) - stageOf(b));
  orders.set(world, order);
  return order;
}

/** All pairs of a day, by their ids. */
export const madePairs = (world: World, day: number): (readonly [master: number, pet: number])[] =>
  orderOf(world).flatMap((id, i, order) =>
    (i + day) % GROUP === 0 && i + 1 < order.length ? [[id, order[i + 1]] as const] : [],
  );

const partnerOf = ({ id, world, now }: Player, [own, other]: readonly [0 | 1, 0 | 1]): Player | undefined => {
  const pair = madePairs(world, dayOf(now)).find((each) => each[own] === id);
  return pair && world.findPlayer(pair[other]);
};

/** Who is whose pet among made players, while real ones have nothing to do with it. */
export const madeMasterOf = (pet: Player): Player | undefined => partnerOf(pet, [1, 0]);
export const madePetOf = (master: Player): Player | undefined => partnerOf(master, [0, 1]);
