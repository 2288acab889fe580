/*
 * Shows one toy choice in a list and lets the player act on it. Setting `data` stores the entry
 * and fills the nodes from it, while taps use the entry stored last. The details view receives
 * this same entry, so both work with the same hero and team. Nodes that a skin leaves out are
 * skipped, which lets different rows share the class.
 */
import type { BaseItem } from '#component/item/BaseItem';
import { TEXT_COLORS } from '#component/kit/basics';
import { UIMgr } from '#core/manager/UIMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { UILayerType } from '#extension/view/layers';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import { nameColor } from '../../common/nameColor';
import { HeroModule } from '../../hero/HeroModule';
import { ToyDetailView } from '../ToyDetailView';
import { putToyOn } from '../wearToy';
import type { ToyChoice } from './toyChoices';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ToyItemComp: ToyItemComp;
  }
}

/** List row with a toy. Its button gives the toy to the hero at once; a tap elsewhere shows the details. */
@RefClass
export class ToyItemComp extends Component {
  /**
   * Makes the node itself a button, which `onEnable` and `onDisable` take for granted.
   */
  static override readonly requires = [GameButton];

  index = 0;
  card: GameSprite | null = null;
  item: BaseItem | null = null;
  itemName: Label | null = null;
  /** Change of the hero's strength. */
  gain: Label | null = null;
  /** Shown if the toy was made for the hero. */
  friendMark: Node | null = null;
  /** The hero that wears the toy now and would lose it. */
  holder: Node | null = null;
  /**
   * Icon and name of the holder, filled while `holder` is visible.
   */
  heroIcon: GameSprite | null = null;
  heroName: Label | null = null;
  wearBtn: GameButton | null = null;
  private entry: ToyChoice | null = null;

  get data(): ToyChoice | null {
    return this.entry;
  }

  /** Entry that the cell shows. Setting null leaves the cell unchanged. */
  set data(entry: ToyChoice | null) {
    if (!entry) return;
    this.entry = entry;
    this.updateNode();
  }

  /**
   * Each listener added here is removed in `onDisable` with the same function and target. Change
   * both together, or a row that is enabled again would react twice.
   */
  override onEnable(): void {
    this.getComponent(GameButton)!.addListener(BtnEventType.OnTouchTap, this.openToyDetailView, this);
    this.wearBtn?.addListener(BtnEventType.OnTouchTap, this.wear, this);
  }

  override onDisable(): void {
    this.getComponent(GameButton)!.removeListener(BtnEventType.OnTouchTap, this.openToyDetailView, this);
    this.wearBtn?.removeListener(BtnEventType.OnTouchTap, this.wear, this);
  }

  updateNode(): void {
    if (!this.entry) return;
    const { baseItemData, name, color, strengthChange, isMadeForHero, isBest, wearerUuid } = this.entry;
    // The best toy of the list gets the texture "panel/card_chosen", the others "panel/card".
    this.card?.replace(ResPathUtils.getCommonTexturePath(`panel/card${isBest ? '_chosen' : ''}`));
    if (this.item) {
      this.item.isShowNameLabel = false;
      // A missing number counts as 1, and the label appears from 2 upwards.
      this.item.isShowNumLabel = (baseItemData.num ?? 1) > 1;
      this.item.data = baseItemData;
    }
    if (this.itemName) {
      this.itemName.string = name;
      this.itemName.color = nameColor(color);
    }
    if (this.gain) {
      // The sign is written separately from the formatted amount. A change of -300 gets a minus
      // and the warning color, while 0 counts as a gain and gets a plus.
      this.gain.string = `${strengthChange < 0 ? '−' : '+'}${NumberFormatUtils.formatNumStyle1(Math.abs(strengthChange))}`;
      this.gain.color = strengthChange < 0 ? TEXT_COLORS.warning : TEXT_COLORS.stress;
    }
    if (this.friendMark) this.friendMark.active = isMadeForHero;
    this.showHolder(wearerUuid);
  }

  openToyDetailView(): void {
    if (this.entry) UIMgr.Ins.open(ToyDetailView, UILayerType.View, this.entry);
  }

  private showHolder(uuid: string): void {
    // No hero is found if nobody wears the toy. The holder is then hidden, and its old icon and
    // name can stay because they aren't visible.
    const hero = HeroModule.Ins.getHero(uuid);
    if (this.holder) this.holder.active = hero !== undefined;
    if (!hero) return;
    const { icon, name } = heroLoaderOf(hero);
    this.heroIcon?.replace(icon);
    if (this.heroName) this.heroName.string = `${name}正抱着`;
  }

  /**
   * Gives the toy to the hero of the entry, without asking first, even if another hero wears it.
   * The button is locked once it is clear that there is an entry, and the lock is handed on to
   * `putToyOn`.
   */
  private wear(): void {
    if (!this.entry || !this.wearBtn) return;
    const { toyInfo, heroUUid: heroUuid, teamId } = this.entry;
    putToyOn(toyInfo.uuid, { heroUuid, teamId }, this.wearBtn.lock());
  }
}
