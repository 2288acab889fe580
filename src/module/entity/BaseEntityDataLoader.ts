import { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { EntityActionType, type ItemLoader } from '#component/item/entities';
import type { EntityRecord, OwnedEntity } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BaseItemType, COLOR_CONFIG, ITEM_COLOR_2_FRAME, ITEM_COLOR_2_FRAME_PLUS } from '#define/Quality';
import type { ConcreteClass } from '#engine/base/ClassUtils';
import type { Rect } from '#engine/scene/BaseNode';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { entityStores } from './entityStores';

/** Columns that most entity tables have. Loaders for other tables override the getters that use them. */
interface CommonColumns {
  readonly name: string;
  readonly desc: string;
  /** Path in the folder of external pictures. */
  readonly icon: string;
  readonly color: number;
}

/**
 * A place where the player can get an entity. The data comes from a row of `WayLO`, or from the item's own table row.
 */
export interface EntitySource {
  readonly name: string;
  readonly desc: string;
  readonly moduleId: number | string;
  /** Parameters for opening the place, as JSON or plain text. */
  readonly params?: string;
}

/** Provides the name, picture, amount and other data of one entity. Each entity type has a class of its own. */
export abstract class BaseEntityDataLoader<Row extends Partial<CommonColumns> = Partial<CommonColumns>>
  implements ItemLoader
{
  /** The record that the loader was created from. */
  entity: EntityRecord = { type: 0, code: 0 };
  /** Level to show instead of the hero's own level; 0 for the hero's own. */
  showLevel = 0;
  /** Skin in which to show a hero; 0 for the default look. */
  showAvatar = 0;

  protected abstract findRow(): Row | undefined;

  init(record: EntityRecord): void {
    this.entity = record;
  }

  get type(): number {
    return this.entity.type;
  }

  get code(): number {
    return this.entity.code;
  }

  get num(): number {
    return this.entity.num ?? 0;
  }

  get uuid(): string | undefined {
    return this.entity.uuid;
  }

  get playerId(): number | undefined {
    return this.entity.playerId;
  }

  get isKnown(): boolean {
    return this.findRow() !== undefined;
  }

  /** The entity's row in the table of its type. */
  get config(): Row {
    const row = this.findRow();
    if (!row) throw new Error(this.missingRowText);
    return row;
  }

  /** The owned object that the entity refers to, such as a hero with its level; undefined if there is none. */
  get originData(): OwnedEntity | undefined {
    const { originData, uuid, playerId } = this.entity;
    return originData ?? (uuid ? entityStores.get(this.type)?.find?.(uuid, playerId) : undefined);
  }

  get name(): string {
    return this.config.name ?? '';
  }

  get desc(): string {
    return this.config.desc ?? '';
  }

  get iconName(): string {
    return this.config.icon ?? '';
  }

  get icon(): string {
    return ResPathUtils.getShuzhiPath(this.iconName);
  }

  get color(): number {
    return this.config.color ?? 0;
  }

  /** Short name of the category; by default the name of the quality. */
  get categoryName(): string {
    return COLOR_CONFIG[this.color]?.qualityName ?? '';
  }

  /** Whether to show the badge of the quality. True for everything that players collect. */
  get hasQualityBadge(): boolean {
    return false;
  }

  get introductionView(): string {
    return '';
  }

  /** Places where the player can get the entity. */
  get sources(): readonly EntitySource[] {
    return [];
  }

  /**
   * Whether the player has a number of these entities, as with items. False if each piece has a record of its own, as
   * with heroes.
   */
  get isCountable(): boolean {
    return entityStores.get(this.type)?.count !== undefined;
  }

  /** Number that the player has. */
  get hasNum(): number {
    return entityStores.get(this.type)?.count?.(this.code) ?? 0;
  }

  /** Number that the player can still get. For example, 0 for a hero whom the player already has. */
  get remainingCapacity(): number {
    return entityStores.get(this.type)?.remainingCapacity?.(this.code) ?? Number.POSITIVE_INFINITY;
  }

  get level(): number {
    return this.originData?.level ?? 0;
  }

  get starLevel(): number {
    return this.originData?.starLevel ?? 0;
  }

  get expiredDt(): number {
    return this.originData?.expiredDt ?? 0;
  }

  get model(): string {
    return this.originModel;
  }

  get originModel(): string {
    return '';
  }

  getItemRenderData(itemType: BaseItemType): BaseItemRenderData {
    const frames = itemType === BaseItemType.Plus ? ITEM_COLOR_2_FRAME_PLUS : ITEM_COLOR_2_FRAME;
    const renderData = new BaseItemRenderData();
    renderData.icon = this.icon;
    renderData.frame = frames[this.color] ?? '';
    renderData.name = this.name;
    renderData.num = this.entity.num;
    return renderData;
  }

  showDetails(action: EntityActionType, openerRect?: Rect): void {
    const details = { data: this.entity, action, pos: openerRect };
    const isBrief = action === EntityActionType.Brief;
    const isOpen = isBrief
      ? JumpMgr.Ins.jumpTo(this.briefViewName, details)
      : JumpMgr.Ins.jumpTo(this.detailViewName, { ...details, ...this.detailData });
    // Opens the item details instead if the entity's own view belongs to a feature that isn't in this build.
    if (!isOpen) JumpMgr.Ins.jumpTo('ItemDetailView', details);
  }

  /** Opens the view where the player can buy more, if there is one. */
  showBuyView(): void {}

  /** Why the entity can't be used now; empty if it can. */
  canUsedTips(): string {
    return '';
  }

  protected get briefViewName(): string {
    return 'ItemSimpleDetailView';
  }

  protected get detailViewName(): string {
    return this.briefViewName;
  }

  /** Data for the detail view, in addition to the entity. */
  protected get detailData(): object {
    return {};
  }

  protected get missingRowText(): string {
    return `No table row for code ${this.code} of entity type ${this.type}`;
  }
}

export const loaderClasses = new Map<number, ConcreteClass<BaseEntityDataLoader>>();

/** Registers the loader class of an entity type. */
export const RegisterEntityLoader =
  (type: EEntityType_Common_Enum) =>
  (target: ConcreteClass<BaseEntityDataLoader>): void => {
    loaderClasses.set(type, target);
  };
