import type { OwnedEntity } from '#config/schema/entities';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { SClientCost_GameDef_S2C as Cost, SClientReward_GameDef_S2C as Reward } from '#proxy/GameDefProto';

/**
 * The lists in which the server tells what the player got and paid of each type, in the order in which rewards are shown.
 * Skins of the summoner, icons and avatars of guilds share one.
 */
export const ENTITY_LISTS = [
  { type: Entity.EEntityTypeMoney, gained: 'money', paid: 'money' },
  { type: Entity.EEntityTypeExp, gained: 'exp', paid: 'exp' },
  { type: Entity.EEntityTypeItem, gained: 'items', paid: 'items' },
  { type: Entity.EEntityTypeHero, gained: 'heros', paid: 'heroUuids' },
  { type: Entity.EEntityTypeEquip, gained: 'equips', paid: 'equips' },
  { type: Entity.EEntityTypeHeroArtifact, gained: 'heroArtifacts', paid: 'heroArtifacts' },
  { type: Entity.EEntityTypeRune, gained: 'runes', paid: 'runes' },
  { type: Entity.EEntityTypeMagical, gained: 'magicals', paid: 'magicals' },
  { type: Entity.EEntityTypeDerma, gained: 'heroDermas', paid: 'heroDermas' },
  { type: Entity.EEntityTypeSummonerDerma, gained: 'summonerDermas', paid: 'summonerDermas' },
  { type: Entity.EEntityTypeGuildIcon, gained: 'summonerDermas', paid: 'summonerDermas' },
  { type: Entity.EEntityTypeGuildAvatar, gained: 'summonerDermas', paid: 'summonerDermas' },
] as const;

type Lists<T> = Extract<(typeof ENTITY_LISTS)[number], { type: T }>;
type RecordIn<List> = List extends readonly (infer R)[] ? R : never;

/** Whoever keeps what the player has of one type of entity, as the bag keeps the items. */
export interface Keeper<Gain = unknown, Loss = unknown> {
  /** How many of a code the player has. Heroes and the like are no amounts: their keepers leave it out. */
  count?(code: number): number;
  /** An owned one by its id; another player's, when an id of one is given. */
  find?(uuid: string, playerId?: number): OwnedEntity | undefined;
  /** All that the player has, for what the bag shows. */
  all?(): readonly OwnedEntity[];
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
