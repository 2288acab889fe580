import { type EntityRecord, findEntityLoader, type IEntityDataLoader } from '#config/schema/entities';
import type { BaseItemType } from '#define/Quality';
import type { Rect } from '#engine/scene/BaseNode';
import type { BaseItemRenderData } from './BaseItemRenderData';

/** What a tap on an entity's cell does. */
export enum EntityActionType {
  /** Shows its details. */
  Detial = 0,
  /** Shows in a small panel what it is, and nothing to do with it. */
  Brief = 1,
}

/** What cells need of an entity's loader. */
export interface ItemLoader extends IEntityDataLoader {
  getItemRenderData(itemType: BaseItemType): BaseItemRenderData;
  /** `opener`, in world space, is what a small panel stands beside. */
  showDetails(action: EntityActionType, opener?: Rect): void;
}

const isItemLoader = (entity: object): entity is ItemLoader => 'getItemRenderData' in entity;

/** Takes what lists hold for cells: a loader, or the record of an entity. */
export function itemLoaderOf(entity: ItemLoader | EntityRecord | null | undefined): ItemLoader | null {
  if (!entity) return null;
  const loader = isItemLoader(entity) ? entity : findEntityLoader(entity);
  return loader && isItemLoader(loader) ? loader : null;
}
