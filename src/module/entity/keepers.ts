import type { OwnedEntity } from '#config/schema/entities';
import type { EventType } from '#engine/base/Emitter';
import type { IListener } from '#extension/event/withEvents';
import type { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SClientCost_GameDef_S2C as Cost, SClientReward_GameDef_S2C as Reward } from '#proxy/GameDefProto';
import type { ENTITY_LISTS } from './entityLists';

type Lists<T> = Extract<(typeof ENTITY_LISTS)[number], { type: T }>;
type RecordIn<List> = List extends readonly (infer R)[] ? R : never;

/** Whoever keeps what the player has of one type of entity, as the bag keeps the items. */
export interface Keeper<Gain = unknown, Loss = unknown> {
  /** How many of a code the player has. Heroes and the like are no amounts: their keepers leave it out. */
  count?(code: number): number;
  /** Who tells when that changes, and by which event. */
  news?(code: number): readonly [source: IListener, event: EventType] | undefined;
  /** How many more of a code the player can have; without it there is no limit. */
  room?(code: number): number;
  /** When the first of a code expire, in epoch seconds; 0 if none do. */
  expiryOf?(code: number): number;
  /** An owned one by its id; another player's, when an id of one is given. */
  find?(uuid: string, playerId?: number): OwnedEntity | undefined;
  /** All that the player has, for what the bag shows. */
  all?(): readonly OwnedEntity[];
  /** Whether the bag marks an owned one, since the player can do something with it. */
  isRipe?(owned: OwnedEntity): boolean;
  /** Whether a code is the first of its kind, and the player hasn't seen it yet. */
  isNewKind?(code: number): boolean;
  add(gains: readonly Gain[]): void;
  take(losses: readonly Loss[]): void;
}

export const keepers = new Map<number, Keeper>();

/**
 * A feature offers its store here; from then on entities of the type know what the player has, and rewards and costs
 * reach it:
 *
 *     keep(Entity.EEntityTypeHero, { add: (heroes) => heroes.forEach((hero) => HeroModule.Ins.addHero(hero)), … });
 */
export function keep<T extends Entity>(
  type: T,
  keeper: Keeper<RecordIn<NonNullable<Reward[Lists<T>['gained']]>>, RecordIn<NonNullable<Cost[Lists<T>['paid']]>>>,
): void {
  keepers.set(type, keeper);
}

/** Calls the handler whenever the player's amount of an entity changes, until the result is called. */
export function watchAmount(type: number, code: number, handler: () => void): () => void {
  const [source, event] = keepers.get(type)?.news?.(code) ?? [];
  if (!source || event === undefined) return () => {};
  const owner = {};
  source.addListener(event, handler, owner);
  return () => source.removeListener(event, handler, owner);
}
