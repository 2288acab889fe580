import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import type { Triple } from './trade';

/** What every new player gets. */
export const startingEntities: readonly Triple[] = [
  [Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond, 1000],
  [Entity.EEntityTypeMoney, Money.EPropertyTypeGold, 20000],
  // Bones, calls for recruits, a torch
  [Entity.EEntityTypeItem, 30000101, 20],
  [Entity.EEntityTypeItem, 30000116, 10],
  [Entity.EEntityTypeItem, 30000131, 1],
  [Entity.EEntityTypeHero, 41000101, 1],
  [Entity.EEntityTypeHero, 41000201, 1],
  [Entity.EEntityTypeHero, 41000301, 1],
];

/** A hero of level 1: attack, life, defence and speed. */
export const startingAttributes: readonly [type: number, value: number][] = [
  [1, 120],
  [2, 1500],
  [3, 60],
  [4, 100],
];

export const startingSection = 1;
/** So long does the idle campaign accumulate, in seconds. */
export const startingHangUpLimit = 8 * 3600;
