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
  /** Number that the player has of a code. Missing if the type has no amounts, as for heroes. */
  count?(code: number): number;
  /** The event that reports a change of the number, and its source. */
  changeEvent?(code: number): readonly [source: IListener, event: EventType] | undefined;
  /** Number that the player can still get of a code; unlimited if missing. */
  remainingCapacity?(code: number): number;
  /** Time at which the first pieces of a code expire, in epoch seconds; 0 if none expire. */
  expiryOf?(code: number): number;
  /** Returns the player's own piece with this ID. With `playerId`, returns the piece of that player. */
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
 * Registers the store of an entity type. Entities of the type then know what the player has, and rewards and costs
 * reach the store. Example:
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
