/*
 * Runs a game of floors full of jars, in which the player pays to smash jars until the floor's
 * treasure turns up and the way to the next floor opens. Each floor is laid out in advance, and
 * the player's state holds this layout together with the treasures taken and chosen so far. One
 * request handler serves three actions: smashing a jar, choosing a treasure and moving on. Prizes
 * are kept unscaled in the table and scaled to the player both when they are shown and when they
 * are granted.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import {
  chooseTreasure,
  countTreasuresLeft,
  drawJarContent,
  floorKindOf,
  JARS_PER_FLOOR,
  type JarContent,
  type Treasure,
  treasuresOfKind,
} from '#rules/activities/jars';
import type { ContentOf } from '#rules/activities/types';
import { type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { RequestError } from '#sandbox/core/RequestError';
import { ActivityError } from '#sandbox/errors/activity';
import { contentOf, type RequestArgs, registerActivity } from '#sandbox/features/activity/registerActivity';
import { scaleFood } from '#sandbox/features/activity/scaleFood';

const CODE = Code.NanGuaDeng;

const drawJarIndex = (): number => Math.floor(JARS_PER_FLOOR * Math.random());

/**
 * Creates a floor and hides its treasure in a random jar. The player can choose the kind of treasure until this jar is
 * smashed.
 */
const createFloor = (layerNum: number) => {
  const treasureIndex = drawJarIndex();
  const [, , , , , specialJarCounts] = contentOf(CODE);
  const specials = new Set<number>();
  // The set ignores an index that is drawn twice, so the loop runs until enough different jars are
  // found. The count must stay below JARS_PER_FLOOR, because the treasure's jar is left out and
  // the loop would otherwise never end. Kinds of floors count from 1, hence the - 1.
  while (specials.size < specialJarCounts[floorKindOf(layerNum) - 1]) {
    const jarIndex = drawJarIndex();
    if (jarIndex !== treasureIndex) specials.add(jarIndex);
  }
  // In `zMap`, 0 marks a whole jar, and a smashed jar holds the code of what was in it. A content
  // code of 0 would therefore make a jar smashable again.
  return {
    layerNum,
    place: treasureIndex,
    specials: [...specials],
    zMap: Array.from({ length: JARS_PER_FLOOR }, () => 0),
    isFound: false,
  };
};

/**
 * `taken` counts the treasures by code, and `usual` holds the default choice for each kind of
 * floor. Both outlast a floor, while the other fields are replaced on the way to the next one.
 */
const createState = () => ({
  ...createFloor(1),
  /** Code of the treasure that the player chose for this floor, or 0. */
  wanted: 0,
  taken: {} as Record<number, number>,
  usual: {} as Record<number, number>,
});
type JarsState = ReturnType<typeof createState>;

/** The activity's prizes, with amounts of food scaled to the player's stage. */
function createScaledContent(player: Player): ContentOf<typeof CODE> {
  const scaleReward = (reward: EntityTriple): EntityTriple => scaleFood(player, [reward])[0];
  const scaleTreasures = (list: readonly Treasure[]) =>
    list.map(([code, reward, maxCount]): Treasure => [code, scaleReward(reward), maxCount]);
  const scaleContents = (list: readonly JarContent[]) =>
    list.map(([code, weight, reward]): JarContent => [code, weight, scaleReward(reward)]);
  // The order of the parts has to match the table, because readers take them apart by position.
  // The parts in `others` are passed on unchanged.
  const [low, mid, high, normalContents, specialContents, ...others] = contentOf(CODE);
  return [
    scaleTreasures(low),
    scaleTreasures(mid),
    scaleTreasures(high),
    scaleContents(normalContents),
    scaleContents(specialContents),
    ...others,
  ];
}

const availableTreasures = (kind: number): readonly Treasure[] => treasuresOfKind(contentOf(CODE), kind);

/** Treasure of the current floor. It can't change after it was found. */
function getCurrentTreasure({
  layerNum,
  place: treasureIndex,
  zMap,
  isFound,
  wanted,
  taken,
  usual: defaultTreasures,
}: JarsState): Treasure {
  const kind = floorKindOf(layerNum);
  // After the find, the code in the smashed jar decides. Choosing again could give a different
  // treasure, since the find has raised its count in `taken`. Before that, the choice for this
  // floor comes first, then the default for this kind of floor.
  const found = isFound && availableTreasures(kind).find(([code]) => code === zMap[treasureIndex]);
  return found || chooseTreasure(availableTreasures(kind), taken, wanted || defaultTreasures[kind]);
}

function smashJar(player: Player, state: JarsState, index: number) {
  const { place: treasureIndex, specials, zMap, taken } = state;
  // This also refuses an index outside the floor, where `zMap` gives undefined. It has to come
  // before the payment, so that such a request costs nothing.
  if (zMap[index] !== 0) throw new RequestError(ActivityError.NoSuchEntry);
  const [, , , normalContents, specialContents, , cost] = contentOf(CODE);
  const clientCost = pay(player, cost);
  // The treasure has to be determined before `zMap`, `isFound` and `taken` change below, because
  // they influence the choice.
  const [code, reward] =
    index === treasureIndex
      ? getCurrentTreasure(state)
      : drawContent(specials.includes(index) ? specialContents : normalContents);
  zMap[index] = code;
  if (index === treasureIndex) {
    state.isFound = true;
    taken[code] = (taken[code] ?? 0) + 1;
  }
  return { clientCost, clientReward: grant(player, scaleFood(player, [reward])) };
}

const drawContent = (finds: Parameters<typeof drawJarContent>[0]) => {
  const [code, , reward] = drawJarContent(finds, Math.random());
  return [code, reward] as const;
};

/**
 * Sets the treasure for the current floor, the default for a kind of floor, or both. On a floor of
 * kind 1, choosing a treasure of kind 2 only sets the default for kind 2. Choosing one of kind 1
 * applies to this floor, and becomes the default if `isUsual` is set; otherwise the old default
 * for kind 1 is deleted.
 */
function setWantedTreasure(state: JarsState, { type, code, isUsual }: RequestArgs) {
  const kind = Number(type);
  const treasure = availableTreasures(kind).find(([each]) => each === code);
  if (!treasure || countTreasuresLeft(treasure, state.taken) === 0) throw new RequestError(ActivityError.NoSuchEntry);
  const isCurrentFloorKind = kind === floorKindOf(state.layerNum);
  // Once the treasure is found, choices for this kind of floor are refused, but defaults for the
  // other kinds can still be set.
  if (isCurrentFloorKind && state.isFound) throw new RequestError(ActivityError.Taken);
  if (isCurrentFloorKind) state.wanted = treasure[0];
  if (isUsual || !isCurrentFloorKind) state.usual[kind] = treasure[0];
  else delete state.usual[kind];
  return {};
}

/** Moves on to the next floor. The request names the floor, so a second tap has no effect. */
function goToNextFloor(state: JarsState, next: unknown) {
  // On floor 3, a request for floor 3 succeeds without a change, 4 moves on if the treasure was
  // found, and 5 is refused.
  if (next === state.layerNum) return {};
  if (next !== state.layerNum + 1) throw new RequestError(ActivityError.NoSuchEntry);
  if (!state.isFound) throw new RequestError(ActivityError.NotReached);
  Object.assign(state, createFloor(next), { wanted: 0 });
  return {};
}

registerActivity({
  code: CODE,
  content: createScaledContent,
  state: createState,
  // The positions of the treasure and of the special jars are left out of this data.
  dataOf(_player, { state }) {
    const { layerNum, zMap, isFound, taken, usual } = state;
    const bigReward = { code: getCurrentTreasure(state)[0], targeted: isFound ? (1 as const) : (0 as const) };
    const poollayerK = floorKindOf(layerNum);
    return { layerNum, poollayerK, zMap, bigReward, extra: { taken, usual } };
  },

  operate(player, { state }, { index, next, ...choice }) {
    // `next` is checked first, then a numeric `index`. Any other request counts as the choice of a
    // treasure.
    if (next !== undefined) return goToNextFloor(state, next);
    return typeof index === 'number' ? smashJar(player, state, index) : setWantedTreasure(state, choice);
  },
});
