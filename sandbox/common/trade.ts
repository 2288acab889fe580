import { sumTriples } from '#config/growth/costs';
import type { MessageOut } from '#extension/socket/ProtoModule';
import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import type { SClientCost_GameDef_S2C, SClientReward_GameDef_S2C } from '#proxy/GameDefProto';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';

export type EntityTriple = readonly [type: EEntityType_Common_Enum, code: number, num: number];

/** Reward or cost message whose lists can still be extended. */
type MutableLists<M> = { -readonly [K in keyof M]: M[K] extends ArrayLike<infer T> | undefined ? T[] : never };

export type Reward = MutableLists<MessageOut<typeof SClientReward_GameDef_S2C>>;
export type Cost = MutableLists<MessageOut<typeof SClientCost_GameDef_S2C>>;

/** Stores the entities of one type for all players. */
export interface EntityStore {
  count(player: Player, code: number): number;
  /** Gives the entities to the player, and adds them to the reward message. */
  add(player: Player, code: number, num: number, reward: Reward): void;
  take(player: Player, code: number, num: number, cost: Cost): void;
}

const entityStores = new Map<EEntityType_Common_Enum, EntityStore>();

export function registerStore(type: EEntityType_Common_Enum, store: EntityStore): void {
  entityStores.set(type, store);
}

export const hasEntityStore = (type: EEntityType_Common_Enum): boolean => entityStores.has(type);

/** Gives entities to the player. Returns the content of the answer's `clientReward`. */
export function grant(player: Player, entities: readonly EntityTriple[], reward: Reward = {}): Reward {
  for (const [type, code, num] of sumTriples(entities)) entityStoreOf(type).add(player, code, num, reward);
  return reward;
}

/**
 * Takes entities from the player. Returns the content of the answer's `clientCost`, or throws if the player has too
 * few.
 */
export function pay(player: Player, entities: readonly EntityTriple[]): Cost {
  const cost: Cost = {};
  for (const [type, code, num] of sumTriples(entities)) {
    const store = entityStoreOf(type);
    if (store.count(player, code) < num) throw new RequestError(ErrorCode.NotEnough);
    store.take(player, code, num, cost);
  }
  return cost;
}

export const amountOf = (player: Player, type: EEntityType_Common_Enum, code: number): number =>
  entityStoreOf(type).count(player, code);

export const canPay = (player: Player, entities: readonly EntityTriple[]): boolean =>
  sumTriples(entities).every(([type, code, num]) => entityStoreOf(type).count(player, code) >= num);

/** Converts entities to the format of protocol messages. */
export const toEntityRecords = (entities: readonly EntityTriple[]) =>
  entities.map(([type, code, num]) => ({ type, code, num }));

/** Fields of an answer that shows a refund before the player confirms it. */
export const createRefundPreview = (entities: readonly EntityTriple[]) => ({
  rewardPreview: { rewards: toEntityRecords(entities) },
});

function entityStoreOf(type: EEntityType_Common_Enum): EntityStore {
  const store = entityStores.get(type);
  if (!store) throw new Error(`No feature stores entities of type ${type}`);
  return store;
}

/** Number of entities that a player owns, by entity code. */
export type Amounts = Record<number, number>;

/**
 * Registers a store for entities of which a player only has an amount, such as money. `field` is the list for these
 * entities in reward and cost messages. `onGain` is called after each gain.
 */
export function registerAmounts(
  type: EEntityType_Common_Enum,
  field: 'money' | 'exp' | 'items',
  amountsOf: (player: Player) => Amounts,
  onGain?: (player: Player, code: number, num: number) => void,
): void {
  const changeAmount = (player: Player, code: number, num: number, record: Pick<Reward & Cost, typeof field>) => {
    const amounts = amountsOf(player);
    amounts[code] = (amounts[code] ?? 0) + num;
    record[field] ??= [];
    record[field].push({ type, code, num: Math.abs(num) });
  };
  registerStore(type, {
    count: (player, code) => amountsOf(player)[code] ?? 0,
    add(player, code, num, reward) {
      changeAmount(player, code, num, reward);
      onGain?.(player, code, num);
    },
    take: (player, code, num, cost) => changeAmount(player, code, -num, cost),
  });
}
