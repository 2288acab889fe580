import { HeroLO } from '#config/tables/hero';
import { AvatarLO, ItemLO, PropertyColorLO } from '#config/tables/item';
import { MagicalLO, RuneLO } from '#config/tables/magical';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

export interface EntityConfig {
  readonly name: string;
  /** Under the external pictures. */
  readonly icon: string;
}

type Find = (code: number) => EntityConfig | undefined;

const property =
  (type: Entity): Find =>
  (code) =>
    PropertyColorLO.store.find((row) => row.type === type && row.code === code);

const finders = new Map<number, Find>([
  [Entity.EEntityTypeMoney, property(Entity.EEntityTypeMoney)],
  [Entity.EEntityTypeExp, property(Entity.EEntityTypeExp)],
  [Entity.EEntityTypeItem, (code) => ItemLO.get(code)],
  [Entity.EEntityTypeHero, hero],
  [Entity.EEntityTypeHeroArtifact, (code) => HeroArtifactLO.get(code)],
  [Entity.EEntityTypeMagical, (code) => MagicalLO.get(code)],
  [Entity.EEntityTypeRune, (code) => RuneLO.get(code)],
]);

export const entityConfig = (type: number, code: number): EntityConfig | undefined => finders.get(type)?.(code);

function hero(code: number): EntityConfig | undefined {
  const art = AvatarLO.get(HeroLO.get(code)?.avatarCode ?? 0);
  return art && { name: art.name, icon: art.avatar };
}
