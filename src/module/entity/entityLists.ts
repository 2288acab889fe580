import type { EntityRecord, OwnedEntity } from '#config/schema/entities';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

type ToEntity = (record: OwnedEntity) => Omit<EntityRecord, 'type'>;

const amount: ToEntity = ({ code = 0, num = 0, expiredDt }) => ({
  code,
  num,
  originData: expiredDt ? { expiredDt } : undefined,
});

/** For entities with an ID of their own: keeps the whole record. */
const thing: ToEntity = (record) => {
  const { uuid, code = 0, num = 1 } = record;
  return { uuid, code, num, originData: record };
};

/** For entities without an amount, such as skins. */
const look: ToEntity = ({ code = 0 }) => ({ code, num: 1 });

/**
 * The lists of the server's rewards and costs by entity type, in the order in which rewards are shown. `entityOf`
 * converts a record to an entity. If types share a list, the codes determine the type.
 */
export const ENTITY_LISTS = [
  { type: Entity.EEntityTypeMoney, gained: 'money', paid: 'money', entityOf: amount },
  { type: Entity.EEntityTypeExp, gained: 'exp', paid: 'exp', entityOf: amount },
  { type: Entity.EEntityTypeItem, gained: 'items', paid: 'items', entityOf: amount },
  { type: Entity.EEntityTypeHero, gained: 'heros', paid: 'heroUuids', entityOf: thing },
  { type: Entity.EEntityTypeEquip, gained: 'equips', paid: 'equips', entityOf: thing },
  { type: Entity.EEntityTypeHeroArtifact, gained: 'heroArtifacts', paid: 'heroArtifacts', entityOf: thing },
  { type: Entity.EEntityTypeRune, gained: 'runes', paid: 'runes', entityOf: thing },
  { type: Entity.EEntityTypeMagical, gained: 'magicals', paid: 'magicals', entityOf: thing },
  { type: Entity.EEntityTypeDerma, gained: 'heroDermas', paid: 'heroDermas', entityOf: look },
  { type: Entity.EEntityTypeSummonerDerma, gained: 'summonerDermas', paid: 'summonerDermas', entityOf: look },
  { type: Entity.EEntityTypeGuildIcon, gained: 'summonerDermas', paid: 'summonerDermas', entityOf: look },
  { type: Entity.EEntityTypeGuildAvatar, gained: 'summonerDermas', paid: 'summonerDermas', entityOf: look },
] as const;
