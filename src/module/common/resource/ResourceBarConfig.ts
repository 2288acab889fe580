import { FOOD } from '#config/food';
import type { EntityTriple } from '#config/schema/entities';
import { ItemLO } from '#config/tables/item';
import { JumpMgr } from '#core/jump/JumpMgr';
import { NoticeType } from '#core/notice/NoticeType';
import { EEntityType_Common_Enum as Entity, MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { EPropertyType_Property_Enum as Money } from '#proxy/PropertyProto';
import { EPropType_Prop_Enum as Prop } from '#proxy/PropProto';
import { isPaymentAllowed } from '../offer/isPaymentAllowed';

/** Where the player gets more of a resource: a module to open, or a function that opens the right view. */
export type ResourceSource = Module | (() => void);

const resourceKeyOf = (type: number, code: number): string => `${type}/${code}`;

/** Where the player gets more of each resource. Features add and remove entries while the game runs. */
export const RESOURCE_BAR_WAY_CONFIG = new Map<string, ResourceSource>([
  [resourceKeyOf(Entity.EEntityTypeMoney, Money.EPropertyTypeDiamond), Module.Recharge],
  [resourceKeyOf(...FOOD), Module.TouchGoldHand],
]);

/** Sets where the player gets more of an entity. The returned function removes the entry. */
export function setResourceSource([type, code]: EntityTriple, source: ResourceSource): () => void {
  const key = resourceKeyOf(type, code);
  RESOURCE_BAR_WAY_CONFIG.set(key, source);
  return () => RESOURCE_BAR_WAY_CONFIG.delete(key);
}

/** Red dots that show that the player can get a resource for free, by the module that gives it. */
export const SOURCE_NOTICES: ReadonlyMap<ResourceSource, number> = new Map([
  [Module.TouchGoldHand, NoticeType.TouchGoldFree],
]);

/** Returns where the player gets more of an entity; undefined if there is no such place or the host blocks it. */
export function findResourceSource(type: number, code: number): ResourceSource | undefined {
  const isVoucher = type === Entity.EEntityTypeItem && ItemLO.get(code)?.type === Prop.EPropTypeRecharge;
  const source = RESOURCE_BAR_WAY_CONFIG.get(resourceKeyOf(type, code)) ?? (isVoucher ? Module.Recharge : undefined);
  if (typeof source !== 'number') return source;
  const isOpen = source !== Module.Recharge || isPaymentAllowed();
  return isOpen && JumpMgr.Ins.hasTarget(source) ? source : undefined;
}

export function openResourceSource(source: ResourceSource): void {
  if (typeof source !== 'number') source();
  else JumpMgr.Ins.jumpIfUnlocked(source);
}
