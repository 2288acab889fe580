import { BaseItem } from '#component/item/BaseItem';
import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import type { EntityRecord } from '#config/schema/entities';
import { BaseItemType, ITEM_COLOR_2_FRAME_PLUS } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { entityStores } from '../entity/entityStores';
import { BAG_ITEM_TYPE, type BagInfo } from './BagSelecter';
import { ItemVo } from './ItemVo';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BagItem: BagItem;
  }
}

export interface BagEntry extends EntityRecord {
  info: BagInfo;
  isChoose: boolean;
  itemType: BAG_ITEM_TYPE;
}

/** Converts an entry of the bag to an `EntityRecord`, because item cells need that type. */
export const entryRecordOf = (info: BagInfo): EntityRecord =>
  info instanceof ItemVo
    ? { type: Entity.EEntityTypeItem, code: info.code, num: info.hasNum, originData: { expiredDt: info.expiredDt } }
    : info.entity;

/** Returns a key that identifies an entry, even after the server has sent the whole bag again. */
export const entryKeyOf = (info: BagInfo): string =>
  info instanceof ItemVo ? `${info.code}:${info.expiredDt}` : (info.entity.uuid ?? '');

export const isUsable = (info: BagInfo): boolean => info instanceof ItemVo && info.usableTimes > 0;

/** Whether there are enough fragments to combine them. */
export const canCombineFragments = (info: BagInfo): boolean =>
  info instanceof ItemVo && info.config?.useType === Use.Compound && isUsable(info);

const isBagEntry = (data: object | null): data is BagEntry => data !== null && 'isChoose' in data;

/** Returns the background picture for a quality. Qualities without a picture of their own use the common background. */
export const getColorBg = (color: number): string => ITEM_COLOR_2_FRAME_PLUS[color] ?? '';

/** Cell of an entry in the bag. */
@RefClass
export class BagItem extends BaseItem {
  override itemType = BaseItemType.Plus;
  /** Shown while the entry is chosen. */
  chooseSpine: Node | null = null;
  /** Mark that is shown on runes that a hero wears. */
  pos: Node | null = null;
  /** Shown on fragments that can be combined, and on owned things that the player can improve. */
  redPoint: Node | null = null;

  override dataChanged(): void {
    super.dataChanged();
    const entry = isBagEntry(this.data) ? this.data : null;
    if (this.chooseSpine) this.chooseSpine.active = entry?.isChoose === true;
    const canBeImproved = entry?.originData && entityStores.get(entry.type)?.hasPendingAction?.(entry.originData);
    if (this.redPoint) this.redPoint.active = (entry && canCombineFragments(entry.info)) || canBeImproved === true;
    this.updatePos(entry);
  }

  override decorateFrame(renderData: BaseItemRenderData | null): void {
    this.frame?.replace(renderData ? getColorBg(this.loader?.color ?? 0) : '');
  }

  updatePos(entry: BagEntry | null): void {
    const isWorn = entry?.itemType === BAG_ITEM_TYPE.RUNE && Boolean(entry.originData?.heroUuid);
    if (this.pos) this.pos.active = isWorn;
    // Hides the amount of a rune that a hero wears. The amount is always 1, and the mark for worn runes needs the
    // space.
    if (isWorn && this.num) this.num.node.active = false;
  }
}
