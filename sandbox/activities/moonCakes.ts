/*
 * Lets players eat cakes for random prizes and points, and claim presents once they have enough
 * points. Eating raises `grade`, and claiming adds the present's id to `targeted`, so each present
 * is paid out once. Settling hands out the presents that were reached but not claimed.
 */
import { drawByWeight } from '#config/drawByWeight';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { countCakesToEat, getNextPresent, isPresentReached, MoonCakeOperation } from '#rules/activities/moonCakes';
import { amountOf, type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { contentOf, type PlayerRun, registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { scaleFood } from '#sandbox/features/activity/scaleFood';

interface MoonCakesState {
  grade: number;
  readonly targeted: number[];
}

const CODE = Code.MoonCakeEating;

const drawPrize = (): readonly EntityTriple[] => {
  // If nothing is drawn, the result is an empty list, so that cake simply adds no prize.
  const [prize] = drawByWeight(rowsOf(CODE), ([, weight]) => weight, Math.random()) ?? [];
  return prize ? [prize] : [];
};

function eatCakes(player: Player, { state }: PlayerRun<MoonCakesState>, code: unknown, num: unknown) {
  const [item, pointsPerCake] = contentOf(CODE)[0].find((cake) => cake[0] === code) ?? [];
  if (!item || !pointsPerCake) throw new RequestError(ActivityError.NoSuchEntry);
  // The server works out the count from the cakes that the player holds, and the client's number
  // must match it exactly. If 10 is the count, a request for 3 is refused.
  const count = countCakesToEat(amountOf(player, Entity.EEntityTypeItem, item));
  if (num !== count) throw new RequestError(ActivityError.Damaged);
  // Payment comes before the points and prizes, so an error thrown here leaves both unchanged.
  const clientCost = pay(player, [[Entity.EEntityTypeItem, item, count]]);
  state.grade += pointsPerCake * count;
  const bingo = scaleFood(player, Array.from({ length: count }, drawPrize).flat());
  return { clientCost, clientReward: grant(player, bingo), info: { bingo } };
}

function claimPresent(player: Player, { state }: PlayerRun<MoonCakesState>, id: unknown) {
  // Presents can only be claimed in turn. An id other than the next one fails as taken, even if it
  // belongs to a later present.
  const present = getNextPresent(contentOf(CODE), state);
  if (!present || present[0] !== id) throw new RequestError(ActivityError.Taken);
  if (!isPresentReached(present, state)) throw new RequestError(ActivityError.NotReached);
  state.targeted.push(present[0]);
  return { clientReward: grant(player, present[2]) };
}

registerActivity({
  code: CODE,
  state: (): MoonCakesState => ({ grade: 0, targeted: [] }),
  dataOf: (_player, { state }) => state,
  // Every operation type other than taking a present is handled as eating.
  operate: (player, run, { operType, code, num, id }) =>
    operType === MoonCakeOperation.TakePresent ? claimPresent(player, run, id) : eatCakes(player, run, code, num),
  settle: (_player, { state }) =>
    contentOf(CODE)[1]
      .filter((present) => !state.targeted.includes(present[0]) && isPresentReached(present, state))
      .flatMap(([, , rewards]) => rewards),
});
