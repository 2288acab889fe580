import { BaseItemRenderData } from '#component/item/BaseItemRenderData';
import { EntityActionType, type ItemLoader } from '#component/item/entities';
import type { EntityRecord, OwnedEntity } from '#config/schema/entities';
import { JumpMgr } from '#core/jump/JumpMgr';
import { BaseItemType, COLOR_CONFIG, ITEM_COLOR_2_FRAME, ITEM_COLOR_2_FRAME_PLUS } from '#define/Quality';
import type { Concrete } from '#engine/base/ClassUtils';
import type { Rect } from '#engine/scene/BaseNode';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { keepers } from './keepers';

/** Columns that most tables of entities have; the loaders of the others say what stands for them. */
interface CommonColumns {
  readonly name: string;
  readonly desc: string;
  /** Under the external pictures. */
  readonly icon: string;
  readonly color: number;
}

/** Where the player gets something, with the words for it: a row of `WayLO`, or a place that an item names by itself. */
export interface Way {
  readonly name: string;
  readonly desc: string;
  readonly moduleId: number | string;
  /** What the place is opened with, as JSON or plain text. */
  readonly params?: string;
}

/** Describes one entity to whatever shows, counts or asks for it. There is a class for each type. */
export abstract class BaseEntityDataLoader<Row extends Partial<CommonColumns> = Partial<CommonColumns>>
  implements ItemLoader
{
  /** What it was made from. */
  entity: EntityRecord = { type: 0, code: 0 };
  /** The level to show instead of the owned one's. */
  showLevel = 0;
  /** The skin to show a hero in, 0 for its own look. */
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

  /** The owned thing that the entity names, if it names one. */
  get originData(): OwnedEntity | undefined {
    const { originData, uuid, playerId } = this.entity;
    return originData ?? (uuid ? keepers.get(this.type)?.find?.(uuid, playerId) : undefined);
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

  /** What sort of thing it is, in a word. */
  get kind(): string {
    return COLOR_CONFIG[this.color]?.qualityName ?? '';
  }

  /** Those that are collected bear the badge of their quality. */
  get hasBadge(): boolean {
    return false;
  }

  get greetingView(): string {
    return '';
  }

  /** Where the player gets it. */
  get ways(): readonly Way[] {
    return [];
  }

  /** Whether the player has an amount of it, rather than one or another. */
  get isCounted(): boolean {
    return keepers.get(this.type)?.count !== undefined;
  }

  /** How many the player has now. */
  get hasNum(): number {
    return keepers.get(this.type)?.count?.(this.code) ?? 0;
  }

  /** How many more the player can have: of each hero there is one. */
  get room(): number {
    return keepers.get(this.type)?.room?.(this.code) ?? Number.POSITIVE_INFINITY;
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
    const look = new BaseItemRenderData();
    look.icon = this.icon;
    look.frame = frames[this.color] ?? '';
    look.name = this.name;
    look.num = this.entity.num;
    return look;
  }

  showDetails(action: EntityActionType, opener?: Rect): void {
    const details = { data: this.entity, action, pos: opener };
    const isBrief = action === EntityActionType.Brief;
    const isOpen = isBrief
      ? JumpMgr.Ins.jumpTo(this.briefView, details)
      : JumpMgr.Ins.jumpTo(this.detailView, { ...details, ...this.detailData });
    // The view of a feature that is left out of a build is not there.
    if (!isOpen) JumpMgr.Ins.jumpTo('ItemDetailView', details);
  }

  /** Leads to where the player can buy more. */
  showBuyView(): void {}

  /** Why the entity can't be used now. */
  canUsedTips(): string {
    return '';
  }

  protected get briefView(): string {
    return 'ItemSimpleDetailView';
  }

  protected get detailView(): string {
    return this.briefView;
  }

  /** What the view of the details asks for besides the entity. */
  protected get detailData(): object {
    return {};
  }

  protected get missingRowText(): string {
    return `There is no row for code ${this.code} of entity type ${this.type}`;
  }
}

export const loaderClasses = new Map<number, Concrete<BaseEntityDataLoader>>();

/** Marks the loader class of an entity type. */
export const RegisterEntityLoader =
  (type: EEntityType_Common_Enum) =>
  (target: Concrete<BaseEntityDataLoader>): void => {
    loaderClasses.set(type, target);
  };
