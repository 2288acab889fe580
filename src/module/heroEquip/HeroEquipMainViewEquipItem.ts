import { BaseItemRenderComponent } from '#component/item/BaseItemRenderComponent';
import { EntityActionType } from '#component/item/entities';
import { HeroStarComponent } from '#component/item/HeroStarComponent';
import type { ListView } from '#component/list/ListView';
import { BTN_COLOR } from '#define/Button';
import { ITEM_COLOR_2_FRAME } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { BtnEventType } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import type { MathLabel } from '#extension/component/MathLabel';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EColorType_Common_Enum as Color } from '#proxy/CommonProto';
import type { Equip_GameDef_S2C as Equip } from '#proxy/GameDefProto';
import { nameColor } from '../common/nameColor';
import type { GrowthButton } from '../growth/GrowthButton';
import {
  type GearSlot,
  pieceLoaderOf,
  type SlotAppearance,
  slotAppearanceOf,
  treasureKindOf,
  treasureOf,
} from './gearSlots';
import { growEquip, showEquipUpgrade } from './growEquip';
import { PieceNumbers } from './PieceNumbers';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroEquipMainViewEquipItem: HeroEquipMainViewEquipItem;
  }
}

/** Colour of green names on this page. It is lighter than the green of names on other pages. */
const GREEN_NAME_COLOR = 0xe7ec74;
const DEFAULT_BACKGROUND = ResPathUtils.getCommonTexturePath('item_frame/common_img_wppzk_0');

/** Slot of a hero for one of the four pieces of equipment, a toy or a relic. The slot may be empty. */
@RefClass
export class HeroEquipMainViewEquipItem extends BaseItemRenderComponent<GearSlot> {
  itemBg: GameSprite | null = null;
  emptyImg: GameSprite | null = null;
  itemIcon: GameSprite | null = null;
  startNode: Node | null = null;
  operateBtn: GrowthButton | null = null;
  itemLevel: MathLabel | null = null;
  /** Attributes of a piece of equipment. Slots for toys and relics have none. */
  attrList: ListView | null = null;
  emptyTips: Label | null = null;
  equipName: Label | null = null;
  /** Shown on slots that aren't available yet. */
  lock: Node | null = null;
  /** Red dot that shows that the hero can put something on. */
  redImg1: GameSprite | null = null;
  /** Red dot that shows that the worn item can be upgraded. */
  redImg2: GameSprite | null = null;

  private piece: Equip | undefined;
  private numbers: PieceNumbers | null = null;

  override onEnable(): void {
    this.listen(this.operateBtn!, BtnEventType.OnTouchTap, this.onOperateTap);
  }

  override onDestroy(): void {
    this.numbers?.stop();
  }

  override dataChanged(): void {
    const { data } = this;
    const { euqipInfo } = data;
    this.touchEnable = Boolean(euqipInfo ?? treasureOf(data) ?? data.onClickPutOnBtn);
    this._updateByItemStyle(slotAppearanceOf(data));
    if (euqipInfo) this.showPiece(euqipInfo);
    else this.showTreasure();
    this._updateRed();
  }

  override onTouch(): void {
    const { heroUuid, euqipInfo, onClickPutOnBtn } = this.data;
    const worn = treasureOf(this.data);
    const opener = this.itemBg!.node.worldRect();
    if (euqipInfo) pieceLoaderOf(euqipInfo).showDetails(EntityActionType.Detial, opener);
    else if (worn) treasureKindOf(this.data)?.showDetails(worn, { heroUuid }, opener);
    else onClickPutOnBtn?.();
  }

  private _updateByItemStyle({
    color,
    name,
    icon,
    emptyImg,
    emptyTip,
    isLocked,
    stars,
    level = 0,
  }: SlotAppearance): void {
    this.itemBg!.replace(ITEM_COLOR_2_FRAME[color] || DEFAULT_BACKGROUND);
    this.itemIcon!.replace(icon ?? '');
    this.emptyImg!.replace(emptyImg ?? '');
    this.equipName!.node.active = name !== undefined;
    this.emptyTips!.node.active = emptyTip !== undefined;
    if (this.lock) this.lock.active = isLocked === true;
    this.equipName!.string = name ?? '';
    this.equipName!.color = color === Color.EColorTypeGreen ? GREEN_NAME_COLOR : nameColor(color);
    this.emptyTips!.string = emptyTip ?? '';
    this.startNode!.active = stars !== undefined;
    if (stars) this.startNode!.getComponent(HeroStarComponent)!.data = stars;
    this.itemLevel!.node.active = level > 0;
    // Shows the level of a toy or relic. For a piece of equipment, `PieceNumbers` shows the level and lets it count up.
    if (!this.data.euqipInfo) this.itemLevel!.value = level;
  }

  private showPiece(piece: Equip): void {
    const previous = this.piece;
    this.piece = piece;
    this.numbers ??= new PieceNumbers(this.attrList!, this.itemLevel!);
    this.numbers.show(piece);
    if (piece.uuid === previous?.uuid && (piece.sectionLevel ?? 0) > (previous?.sectionLevel ?? 0))
      this.animateNewSection();
    showEquipUpgrade(this.operateBtn!, piece);
  }

  private showTreasure(): void {
    const { operateBtn: button, data } = this;
    const kind = treasureKindOf(data);
    button!.node.active = kind !== undefined;
    button!.cost = null;
    if (treasureOf(data)) button!.setData({ color: BTN_COLOR.GREEN, label: '卸下' });
    else if (kind) button!.setData({ color: BTN_COLOR.YELLOW, label: kind.buttonCaption });
  }

  private _updateRed(): void {
    const { heroUuid } = this.data;
    const kind = treasureKindOf(this.data);
    this.redImg1!.node.active = kind?.hasCandidate(heroUuid) === true;
    this.redImg2!.node.active = kind?.canUpgrade(heroUuid) === true;
  }

  /** Animates a piece that has reached a new rank. */
  private animateNewSection(): void {
    const { node } = this.itemIcon!;
    tween(node).set({ scale: 1.5 }).to(0.35, { scale: 1 }, { easing: 'outBack' }).start();
  }

  private onOperateTap(): void {
    const { data, operateBtn } = this;
    const worn = treasureOf(data);
    if (data.euqipInfo) growEquip(data.euqipInfo, operateBtn!);
    else if (worn) data.onClickPutDownBtn?.(worn, operateBtn!);
    else data.onClickPutOnBtn?.();
  }
}
