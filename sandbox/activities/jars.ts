import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  drawJarContent,
  type Find,
  JARS,
  kindOf,
  leftOf,
  type Treasure,
  treasureFor,
  treasuresOn,
} from '#rules/activities/jars';
import type { ContentOf } from '#rules/activities/types';
import { grant, pay, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { type Args, activity, contentOf } from '#sandbox/features/activity/activity';
import { scaleFood } from '#sandbox/features/activity/prizes';

const CODE = Code.NanGuaDeng;

const someJar = (): number => Math.floor(JARS * Math.random());

/** Creates a floor. The treasure's position is drawn now; the treasure itself is fixed when it is found. */
const newFloor = (layerNum: number) => {
  const place = someJar();
  const [, , , , , hidden] = contentOf(CODE);
  const specials = new Set<number>();
  while (specials.size < hidden[kindOf(layerNum) - 1]) {
    const jar = someJar();
    if (jar !== place) specials.add(jar);
  }
  return { layerNum, place, specials: [...specials], zMap: Array.from({ length: JARS }, () => 0), isFound: false };
};

const begin = () => ({
  ...newFloor(1),
  /** Code of the treasure that the player chose for this floor, or 0. */
  wanted: 0,
  taken: {} as Record<number, number>,
  usual: {} as Record<number, number>,
});
type Cellar = ReturnType<typeof begin>;

/** Rows of the table, with the rewards scaled to the player's stage. */
function contentFor(player: Player): ContentOf<typeof CODE> {
  const worth = (reward: Triple): Triple => scaleFood(player, [reward])[0];
  const treasures = (list: readonly Treasure[]) =>
    list.map(([code, reward, most]): Treasure => [code, worth(reward), most]);
  const finds = (list: readonly Find[]) => list.map(([code, weight, reward]): Find => [code, weight, worth(reward)]);
  const [low, mid, high, usual, special, ...others] = contentOf(CODE);
  return [treasures(low), treasures(mid), treasures(high), finds(usual), finds(special), ...others];
}

const treasuresOf = (kind: number): readonly Treasure[] => treasuresOn(contentOf(CODE), kind);

/** Treasure of the current floor. It can't change after it was found. */
function treasureOf({ layerNum, place, zMap, isFound, wanted, taken, usual }: Cellar): Treasure {
  const kind = kindOf(layerNum);
  const found = isFound && treasuresOf(kind).find(([code]) => code === zMap[place]);
  return found || treasureFor(treasuresOf(kind), taken, wanted || usual[kind]);
}

function smash(player: Player, cellar: Cellar, index: number) {
  const { place, specials, zMap, taken } = cellar;
  if (zMap[index] !== 0) throw new RequestError(ActivityError.NoSuchEntry);
  const [, , , finds, rarities, , cost] = contentOf(CODE);
  const clientCost = pay(player, cost);
  const [code, reward] = index === place ? treasureOf(cellar) : find(specials.includes(index) ? rarities : finds);
  zMap[index] = code;
  if (index === place) {
    cellar.isFound = true;
    taken[code] = (taken[code] ?? 0) + 1;
  }
  return { clientCost, clientReward: grant(player, scaleFood(player, [reward])) };
}

const find = (finds: Parameters<typeof drawJarContent>[0]) => {
  const [code, , reward] = drawJarContent(finds, Math.random());
  return [code, reward] as const;
};

function choose(cellar: Cellar, { type, code, isUsual }: Args) {
  const kind = Number(type);
  const treasure = treasuresOf(kind).find(([each]) => each === code);
  if (!treasure || leftOf(treasure, cellar.taken) === 0) throw new RequestError(ActivityError.NoSuchEntry);
  const isHere = kind === kindOf(cellar.layerNum);
  if (isHere && cellar.isFound) throw new RequestError(ActivityError.Taken);
  if (isHere) cellar.wanted = treasure[0];
  if (isUsual || !isHere) cellar.usual[kind] = treasure[0];
  else delete cellar.usual[kind];
  return {};
}

/** Moves on to the next floor. The request names the floor, so a second tap has no effect. */
function descend(cellar: Cellar, next: unknown) {
  if (next === cellar.layerNum) return {};
  if (next !== cellar.layerNum + 1) throw new RequestError(ActivityError.NoSuchEntry);
  if (!cellar.isFound) throw new RequestError(ActivityError.NotReached);
  Object.assign(cellar, newFloor(next), { wanted: 0 });
  return {};
}

activity({
  code: CODE,
  content: contentFor,
  state: begin,
  dataOf(_player, { state }) {
    const { layerNum, zMap, isFound, taken, usual } = state;
    const bigReward = { code: treasureOf(state)[0], targeted: isFound ? (1 as const) : (0 as const) };
    const poollayerK = kindOf(layerNum);
    return { layerNum, poollayerK, zMap, bigReward, extra: { taken, usual } };
  },

  operate(player, { state }, { index, next, ...choice }) {
    if (next !== undefined) return descend(state, next);
    return typeof index === 'number' ? smash(player, state, index) : choose(state, choice);
  },
});
