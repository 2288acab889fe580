/*
 * Draws an item cell from the render data of an entity's loader. Setting `data` resolves the entry
 * to a loader, and setting `loader` stores it and calls `redraw`, which reads the render data once
 * and hands it to one `decorate…` method per element. While the cell is inactive nothing is drawn,
 * and `attach` catches up later. The `decorate…` methods accept null and then clear or hide their
 * element, so a reused cell keeps no trace of the previous entity.
 */
import type { EntityRecord } from '#config/schema/entities';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { HERO_RUNE_LEVEL } from '#define/Hero';
import { BaseItemType } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Prefab } from '#engine/layout/Prefab';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import type { GameSprite } from '#extension/component/GameSprite';
import type { MathLabel } from '#extension/component/MathLabel';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import { BaseItemRenderComponent } from './BaseItemRenderComponent';
import type { BaseItemRenderData } from './BaseItemRenderData';
import { EntityActionType, type ItemLoader, itemLoaderOf } from './entities';
import { HeroStarComponent } from './HeroStarComponent';

/**
 * Merges the class into the engine's interface, so that `ComponentTypes['BaseItem']` has its type.
 * This has no effect at runtime.
 */
declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    BaseItem: BaseItem;
  }
}

/**
 * Null stands for an empty cell: there is no loader, or its render data couldn't be read.
 */
type RenderData = BaseItemRenderData | null;

const NUM_OFFSET_FOR_STARS = 14;

/**
 * Cell with the icon of anything that a player can own. `data` is the entity's record or loader. Subclasses can change
 * how each element of the cell is drawn. Elements that a layout doesn't contain are skipped.
 */
@RefClass
export class BaseItem extends BaseItemRenderComponent<ItemLoader | EntityRecord | null> {
  icon: GameSprite | null = null;
  frame: GameSprite | null = null;
  num: Label | null = null;
  level: MathLabel | null = null;
  leftType: GameSprite | null = null;
  rightType: GameSprite | null = null;
  iconFrame: GameSprite | null = null;
  itemName: Label | null = null;
  nameBackground: GameSprite | null = null;
  runeLevel: Label | null = null;
  /** Prefab with a `HeroStarComponent`. It is instantiated for the first entity that has stars. */
  starPrefab: Prefab | null = null;
  starParent: Node | null = null;

  /**
   * Passed to the loader's `getItemRenderData`. Like `isShowType` and `isShowRuneLabel`, this is a
   * plain field: a change becomes visible only at the next redraw, so set it before the data.
   */
  itemType = BaseItemType.Normal;
  actionType = EntityActionType.Detial;
  isPlayEff = true;
  /** Delay of the appearance effect in seconds. */
  effDelayDuration = 0;
  isShowType = true;
  isShowRuneLabel = true;
  /** Names of the cell's children, from back to front. */
  renderOrders = [
    'bg',
    'frame',
    'iconFrame',
    'icon',
    'level',
    'type',
    'right_type',
    'heroStarBig',
    'stars',
    'star0',
    'star1',
    'star2',
    'star3',
    'star4',
    'star5',
    'seniorStar',
    'Sprite',
    'seniorLevel',
    'num',
    'runeLevel',
  ];

  private currentLoader: ItemLoader | null = null;
  /**
   * Created once and then kept; entities without stars only hide it.
   */
  private stars: HeroStarComponent | null = null;
  /**
   * Height of the count as laid out, remembered before it is first moved. Null until then.
   */
  private normalNumY: number | null = null;
  private isNumShown = true;
  private isNameShown = false;

  get loader(): ItemLoader | null {
    return this.currentLoader;
  }

  set loader(loader: ItemLoader | null) {
    // There is no check for an unchanged loader, so assigning the same one again redraws the cell.
    this.currentLoader = loader;
    this.redraw();
  }

  get isShowNumLabel(): boolean {
    return this.isNumShown;
  }

  set isShowNumLabel(on: boolean) {
    this.isNumShown = on;
    this.redraw();
  }

  get isShowNameLabel(): boolean {
    return this.isNameShown;
  }

  set isShowNameLabel(on: boolean) {
    this.isNameShown = on;
    this.redraw();
  }

  /** Path of the picture behind the name. */
  set itemNameBg(source: string) {
    if (this.nameBackground) this.nameBackground.source = source;
  }

  /**
   * Empties the cell through `loader`, so `data` still returns the last entry.
   */
  reset(): void {
    this.loader = null;
  }

  override dataChanged(): void {
    this.loader = itemLoaderOf(this.data);
  }

  override onTouch(): void {
    // An empty cell ignores the tap. The cell's rectangle lets a small panel open beside it.
    this.loader?.showDetails(this.actionType, this.node.worldRect());
  }

  /**
   * Sorts the children by their place in `renderOrders`, whatever order the layout has. "bg" gets
   * 0 and "icon" 3, while names not listed get 20, the length of the list, and end up in front.
   * The sort is stable, so those keep their order among themselves.
   */
  override onLoad(): void {
    const { renderOrders, node } = this;
    const orderOf = ({ name }: Node) =>
      renderOrders.includes(name) ? renderOrders.indexOf(name) : renderOrders.length;
    // Works on a copy, because changing `siblingIndex` in the loop may reorder the node's own list
    // of children.
    const sortedChildren = [...node.children].sort((a, b) => orderOf(a) - orderOf(b));
    for (const [siblingIndex, child] of sortedChildren.entries()) child.siblingIndex = siblingIndex;
  }

  protected override attach(): void {
    super.attach();
    // Shows what was assigned while the cell was inactive, when `redraw` returned early.
    this.redraw();
  }

  /** Redraws the cell. An inactive cell is drawn when it becomes active. */
  protected redraw(): void {
    if (!this.enabledInHierarchy) return;
    const renderData = this.readRenderData();
    this.decorateIcon(renderData);
    this.decorateFrame(renderData);
    this.decorateLeftType(renderData);
    this.decorateNum(renderData);
    this.decorateLevel(renderData);
    this.decorateStar(renderData);
    this.decorateRightType(renderData);
    this.decorateIconFrame(renderData);
    this.decorateName(renderData);
    this.decorateRuneLevel(renderData);
    this.playEffect(renderData);
  }

  decorateIcon(renderData: RenderData): void {
    if (!this.icon) return;
    this.icon.replace(renderData?.icon ?? '');
    // An empty cell keeps the old position, which doesn't matter without a picture.
    if (renderData) this.icon.node.setPosition(renderData.iconPos.x, renderData.iconPos.y);
  }

  decorateFrame(renderData: RenderData): void {
    this.frame?.replace(renderData?.frame ?? '');
  }

  decorateLeftType(renderData: RenderData): void {
    if (!this.leftType) return;
    this.leftType.replace(renderData?.leftType ?? '');
    this.leftType.node.active = this.isShowType;
  }

  decorateNum(renderData: RenderData): void {
    if (!this.num) return;
    // Only undefined hides the label; a count of 0 is still shown.
    const count = this.isShowNumLabel ? renderData?.num : undefined;
    this.num.node.active = count !== undefined;
    if (count !== undefined) this.num.string = NumberFormatUtils.formatNumStyle1(count);
  }

  decorateLevel(renderData: RenderData): void {
    const { level } = this;
    if (!level) return;
    level.node.active = !!renderData && renderData.level !== -1;
    if (!renderData) return;
    level.value = renderData.level;
    level.color = renderData.levelColor;
    level.node.setPosition(renderData.levelPos.x, renderData.levelPos.y);
  }

  decorateStar(renderData: RenderData): void {
    const info = renderData?.starInfo;
    // Must also run without stars, or the count of a reused cell would stay raised.
    this.moveNumUp(!!info);
    // The result is null if the layout has no prefab or parent for stars. The count has moved up
    // even then.
    if (info && !this.stars) this.stars = this.createStars();
    if (!this.stars) return;
    this.stars.node.active = !!info;
    if (!info) return;
    this.stars.data = info;
    // Only the height is taken from `starPos`; its x isn't used here.
    this.stars.node.y = renderData.starPos.y;
  }

  decorateRightType(renderData: RenderData): void {
    this.rightType?.replace(renderData?.rightType ?? '');
  }

  decorateIconFrame(renderData: RenderData): void {
    this.iconFrame?.replace(renderData?.iconFrame ?? '');
  }

  decorateName(renderData: RenderData): void {
    const { itemName } = this;
    if (!itemName) return;
    itemName.node.active = this.isShowNameLabel && !!renderData;
    if (!renderData) return;
    itemName.string = renderData.name;
    itemName.color = renderData.nameColor;
  }

  decorateRuneLevel(renderData: RenderData): void {
    if (!this.runeLevel) return;
    const isRune = this.loader?.type === EEntityType_Common_Enum.EEntityTypeRune;
    // Stays undefined for a level without an entry in the table, such as −1, which hides the label
    // in the same way as for an entity that isn't a rune.
    const numeral = renderData && isRune && this.isShowRuneLabel ? HERO_RUNE_LEVEL[renderData.runeLevel] : undefined;
    this.runeLevel.node.active = numeral !== undefined;
    this.runeLevel.string = numeral ?? '';
  }

  /** Plays an effect when the cell's content appears. Does nothing by default; subclasses override it. */
  playEffect(_look: RenderData): void {}

  /** Returns how the entity looks. If the entity is unknown, returns null, and the cell stays empty. */
  private readRenderData(): RenderData {
    // An error from the loader is logged and gives an empty cell, so it doesn't reach whoever set
    // the data.
    try {
      return this.loader?.getItemRenderData(this.itemType) ?? null;
    } catch (error) {
      this.logError("Can't show an item:", error);
      return null;
    }
  }

  /** Moves the count up to make space for stars, or back to its normal position if `on` is false. */
  private moveNumUp(on: boolean): void {
    if (!this.num) return;
    // The height is stored only the first time. Otherwise each redraw with stars would add the
    // offset again: a count at −30 goes to −16 and stays there, and returns to −30 without stars.
    this.normalNumY ??= this.num.node.y;
    this.num.node.y = this.normalNumY + (on ? NUM_OFFSET_FOR_STARS : 0);
  }

  private createStars(): HeroStarComponent | null {
    if (!this.starPrefab || !this.starParent) return null;
    const node = this.starPrefab.instantiate();
    this.starParent.addChild(node);
    return node.getComponent(HeroStarComponent);
  }
}
