import type { EntityTriple } from '#config/schema/entities';
import { ItemLO } from '#config/tables/item';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { takesMoney } from '../offer/takesMoney';

/** The module that a way leads to, or whatever opens it. */
export type ResourceWay = Module | (() => void);

const resourceKey = (type: number, code: number): string => `${type}/${code}`;

/** Where the player gets more of a resource. Features add ways of their own with `offerWay`. */
export const RESOURCE_BAR_WAY_CONFIG = new Map<string, ResourceWay>([
  [resourceKey(Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond), Module.Recharge],
  [resourceKey(Entity.EEntityTypeMoney, Money.EPropertyTypeGold), Module.TouchGoldHand],
]);

/** The result ends it. */
export function offerWay([type, code]: EntityTriple, way: ResourceWay): () => void {
  const key = resourceKey(type, code);
  RESOURCE_BAR_WAY_CONFIG.set(key, way);
  return () => RESOURCE_BAR_WAY_CONFIG.delete(key);
}

/** The red dots of ways on which something waits that costs nothing. */
export const WAY_NOTICES: ReadonlyMap<ResourceWay, number> = new Map([
  [Module.TouchGoldHand, NoticeType.TouchGoldFree],
]);

/** Nothing where no way leads on, or the host keeps it closed. */
export function findWay(type: number, code: number): ResourceWay | undefined {
  const isVoucher = type === Entity.EEntityTypeItem && ItemLO.get(code)?.type === Prop.EPropTypeRecharge;
  const way = RESOURCE_BAR_WAY_CONFIG.get(resourceKey(type, code)) ?? (isVoucher ? Module.Recharge : undefined);
  if (typeof way !== 'number') return way;
  const isOpen = way !== Module.Recharge || takesMoney();
  return isOpen && JumpMgr.Ins.hasTarget(way) ? way : undefined;
}

export function goThere(way: ResourceWay): void {
  if (typeof way !== 'number') way();
  else JumpMgr.Ins.enter(way);
}
