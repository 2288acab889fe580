import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';

export const ENTITY_2_NAME: Readonly<Record<number, string>> = {
  [Entity.EEntityTypeHero]: '英雄',
  [Entity.EEntityTypeEquip]: '装备',
  [Entity.EEntityTypeHeroArtifact]: '圣物',
  [Entity.EEntityTypeItem]: '道具',
};
