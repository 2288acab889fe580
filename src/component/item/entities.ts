import { type EntityRecord, findEntityLoader, type IEntityDataLoader } from '#config/schema/entities';
import type { BaseItemType } from '#define/Quality';
import type { Rect } from '#engine/scene/BaseNode';
import type { BaseItemRenderData } from './BaseItemRenderData';

/** What happens when the player taps the cell of an entity. */
export enum EntityActionType {
  /** Shows the entity's details. */
  Detial = 0,
  /** Shows a small panel with a description, without buttons to use the entity. */
  Brief = 1,
}

/** Entity loader that can also draw cells and show details. */
export interface ItemLoader extends IEntityDataLoader {
  getItemRenderData(itemType: BaseItemType): BaseItemRenderData;
  /** Shows the entity's details. `opener` is the tapped area in world space; small panels open beside it. */
  showDetails(action: EntityActionType, opener?: Rect): void;
}

const isItemLoader = (entity: object): entity is ItemLoader => 'getItemRenderData' in entity;

/** Returns the entity loader for the data of a cell. The data can be a loader already, or an entity's record. */
export function itemLoaderOf(entity: ItemLoader | EntityRecord | null | undefined): ItemLoader | null {
  if (!entity) return null;
  const loader = isItemLoader(entity) ? entity : findEntityLoader(entity);
  return loader && isItemLoader(loader) ? loader : null;
}
