import type { EntityRecord, OwnedEntity } from '#config/schema/entities';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

type ToEntity = (record: OwnedEntity) => Omit<EntityRecord, 'type'>;

const toAmount: ToEntity = ({ code = 0, num = 0, expiredDt }) => ({
  code,
  num,
  originData: expiredDt ? { expiredDt } : undefined,
});

/** Converts a record of an entity that has its own ID. Keeps the whole record in `originData`. */
const toUniqueEntity: ToEntity = (record) => {
  const { uuid, code = 0, num = 1 } = record;
  return { uuid, code, num, originData: record };
};

/** Converts a record of an entity that has no amount, such as a skin. */
const toSkin: ToEntity = ({ code = 0 }) => ({ code, num: 1 });

/**
 * Entity types, in the order in which rewards are shown. `gained` and `paid` name the lists that contain the type in
 * the server's rewards and costs. `entityOf` converts a record to an entity. If types share a list, the codes determine
 * the type.
 */
export const ENTITY_LISTS = [
  { type: Entity.EEntityTypeMoney, gained: 'money', paid: 'money', entityOf: toAmount },
  { type: Entity.EEntityTypeExp, gained: 'exp', paid: 'exp', entityOf: toAmount },
  { type: Entity.EEntityTypeItem, gained: 'items', paid: 'items', entityOf: toAmount },
  { type: Entity.EEntityTypeHero, gained: 'heros', paid: 'heroUuids', entityOf: toUniqueEntity },
  { type: Entity.EEntityTypeEquip, gained: 'equips', paid: 'equips', entityOf: toUniqueEntity },
  { type: Entity.EEntityTypeHeroArtifact, gained: 'heroArtifacts', paid: 'heroArtifacts', entityOf: toUniqueEntity },
  { type: Entity.EEntityTypeRune, gained: 'runes', paid: 'runes', entityOf: toUniqueEntity },
  { type: Entity.EEntityTypeMagical, gained: 'magicals', paid: 'magicals', entityOf: toUniqueEntity },
  { type: Entity.EEntityTypeDerma, gained: 'heroDermas', paid: 'heroDermas', entityOf: toSkin },
  { type: Entity.EEntityTypeSummonerDerma, gained: 'summonerDermas', paid: 'summonerDermas', entityOf: toSkin },
  { type: Entity.EEntityTypeGuildIcon, gained: 'summonerDermas', paid: 'summonerDermas', entityOf: toSkin },
  { type: Entity.EEntityTypeGuildAvatar, gained: 'summonerDermas', paid: 'summonerDermas', entityOf: toSkin },
] as const;
