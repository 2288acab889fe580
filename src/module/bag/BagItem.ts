import { BaseItem } from '#component/item/BaseItem';
import type { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import type { EntityRecord } from '#config/schema/entities';
import { BaseItemType, ITEM_COLOR_2_FRAME_PLUS } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { EItemUseType_Prop_Enum as Use } from '#proxy/PropProto';
import { keepers } from '../entity/keepers';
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

/** The entity that an entry of the bag stands for. */
export const recordOf = (info: BagInfo): EntityRecord =>
  info instanceof ItemVo
    ? { type: Entity.EEntityTypeItem, code: info.code, num: info.hasNum, originData: { expiredDt: info.expiredDt } }
    : info.entity;

/** Tells one thing in the bag from all others, also after the server has sent them anew. */
export const keyOf = (info: BagInfo): string =>
  info instanceof ItemVo ? `${info.code}:${info.expiredDt}` : (info.entity.uuid ?? '');

export const isUsable = (info: BagInfo): boolean => info instanceof ItemVo && info.usableTimes > 0;

/** Fragments that are enough for what they are parts of. */
export const isComplete = (info: BagInfo): boolean =>
  info instanceof ItemVo && info.config?.useType === Use.Compound && isUsable(info);

const isBagEntry = (data: object | null): data is BagEntry => data !== null && 'isChoose' in data;

/** The common ground shows through where a quality has no frame. */
export const getColorBg = (color: number): string => ITEM_COLOR_2_FRAME_PLUS[color] ?? '';

/** Something in the bag. */
@RefClass
export class BagItem extends BaseItem {
  override itemType = BaseItemType.Plus;
  /** Shown while the entry is chosen. */
  chooseSpine: Node | null = null;
  /** Shown on what a hero wears. */
  pos: Node | null = null;
  /** Shown on fragments that are enough, and on what can be raised. */
  redPoint: Node | null = null;

  override dataChanged(): void {
    super.dataChanged();
    const entry = isBagEntry(this.data) ? this.data : null;
    if (this.chooseSpine) this.chooseSpine.active = entry?.isChoose === true;
    const isRipe = entry?.originData && keepers.get(entry.type)?.isRipe?.(entry.originData);
    if (this.redPoint) this.redPoint.active = (entry && isComplete(entry.info)) || isRipe === true;
    this.updatePos(entry);
  }

  override decorateFrame(look: BaseItemRenderData | null): void {
    this.frame?.replace(look ? getColorBg(this.loader?.color ?? 0) : '');
  }

  updatePos(entry: BagEntry | null): void {
    const isWorn = entry?.itemType === BAG_ITEM_TYPE.RUNE && Boolean(entry.originData?.heroUuid);
    if (this.pos) this.pos.active = isWorn;
    // Its mark needs the room, and there is one of it anyway.
    if (isWorn && this.num) this.num.node.active = false;
  }
}
