import type { OwnedEntity } from '#config/schema/entities';
import type { EventType } from '#engine/base/Emitter';
import type { IListener } from '#extension/event/withEvents';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SClientCost_GameDef_S2C as Cost, SClientReward_GameDef_S2C as Reward } from '#proxy/GameDefProto';
import type { ENTITY_LISTS } from './entityLists';

type ListsOfType<T> = Extract<(typeof ENTITY_LISTS)[number], { type: T }>;
type ElementOf<List> = List extends readonly (infer R)[] ? R : never;

/** Stores what the player has of one entity type. For example, the bag stores the items. */
export interface EntityStore<Gain = unknown, Loss = unknown> {
  /** Returns how many entities with this code the player has. Missing if the type has no amounts, as for heroes. */
  count?(code: number): number;
  /** Returns the event that reports a change of the player's amount, and the object that sends the event. */
  changeEvent?(code: number): readonly [source: IListener, event: EventType] | undefined;
  /** Returns how many more entities with this code the player can get. Missing if there is no limit. */
  remainingCapacity?(code: number): number;
  /** Returns the time at which the first pieces with this code expire, in epoch seconds; 0 if none expire. */
  expiryOf?(code: number): number;
  /** Returns the piece with this ID: the player's own, or that of another player if `playerId` is set. */
  find?(uuid: string, playerId?: number): OwnedEntity | undefined;
  /** Everything of this type that the bag shows. */
  all?(): readonly OwnedEntity[];
  /** Whether the bag marks a piece with a red dot, because the player can do something with it. */
  hasPendingAction?(owned: OwnedEntity): boolean;
  /** Whether the player hasn't seen this kind of entity yet. */
  isNewKind?(code: number): boolean;
  add(gains: readonly Gain[]): void;
  remove(losses: readonly Loss[]): void;
}

export const entityStores = new Map<number, EntityStore>();

/**
 * Registers the store of an entity type. The store tells how much the player has, and gets the rewards and costs of the
 * type. Example:
 * `registerStore(Entity.EEntityTypeHero, { add: (heroes) => …, remove: (uuids) => … })`
 */
export function registerStore<T extends Entity>(
  type: T,
  store: EntityStore<
    ElementOf<NonNullable<Reward[ListsOfType<T>['gained']]>>,
    ElementOf<NonNullable<Cost[ListsOfType<T>['paid']]>>
  >,
): void {
  entityStores.set(type, store);
}

/** Calls `handler` whenever the player's amount of an entity changes. The returned function removes the listener. */
export function watchAmount(type: number, code: number, handler: () => void): () => void {
  const [source, event] = entityStores.get(type)?.changeEvent?.(code) ?? [];
  if (!source || event === undefined) return () => {};
  const owner = {};
  source.addListener(event, handler, owner);
  return () => source.removeListener(event, handler, owner);
}
