/*
 * Draws one toy from the details it was opened with, and offers the actions that fit its state.
 * `initRunData` stores the details, `updateView` draws everything from them, and later events
 * redraw just the parts they affect. The details are replaced by a copy when the toy changes, so
 * the object that the caller passed in stays as it was. Changes of wearing, buying and upgrading
 * are handed to other modules and views, whose events then close or refresh this one.
 */
import { BaseItem } from '#component/item/BaseItem';
import { ColorCostBtnComponent } from '#component/widget/ColorCostBtnComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { COLOR_CONFIG } from '#define/Quality';
import { RefClass } from '#engine/base/ClassUtils';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import type { Hero_GameDef_S2C as Hero, HeroArtifact_GameDef_S2C as Toy } from '#proxy/GameDefProto';
import { heroLoaderOf } from '../common/hero/heroDisplay';
import { nameColor } from '../common/nameColor';
import { BattleFormationModule, BattleFormationModuleEventType } from '../formation/teams/BattleFormationModule';
import { HeroArtifactEventType, HeroArtifactModule } from '../gear/HeroArtifactModule';
import { watchCurrencies } from '../growth/watchCurrencies';
import { HeroModule } from '../hero/HeroModule';
import { showExclusiveProperties, showMainProperties } from './showProperty';
import { findOwnToy, type ToyDetails, toyRowOf, wearerOf } from './toyDetails';
import { putToyOn, takeToyOff } from './wearToy';

/** Shows the details of a toy, with buttons to wear, upgrade or buy it. */
@RefClass
export class ToyDetailView extends BasePanel<ToyDetails> {
  override readonly skinName = 'toyMain/prefabs/view/toyDetailView';
  private details: ToyDetails = {};

  override initRunData(details: ToyDetails): void {
    this.details = details;
  }

  /**
   * Changes of the toy list or the team are handled on the next frame. Currencies matter too,
   * because they decide about the red dot on the upgrade button.
   */
  override addEvents(): void {
    const toys = HeroArtifactModule.Ins;
    this.onTap('btn_close', this.close);
    this.onTap('wearBtn', this.onWearBtnTap);
    this.onTap('upStarBtn', this.onUpStarBtnTap);
    this.onTap('costBtn', this.buyToyInActview122);
    this.listen(toys, HeroArtifactEventType.ToyPutOnAndDown, this.toyPutOnAndDownCallback);
    this.listen(toys, HeroArtifactEventType.ToyUpStar, this.toyUpStarCallback);
    this.listen(toys, HeroArtifactEventType.ArtifactListUpdate, () => this.runOnNextFrame(this.refreshToy));
    this.listen(BattleFormationModule.Ins, BattleFormationModuleEventType.TeamUpdate, () =>
      this.runOnNextFrame(this.showActions),
    );
    watchCurrencies(this, this.showActions);
  }

  /**
   * Checks that the toy's config row exists before it draws. `updateBaseInfo` and `updateProperty`
   * rely on this and don't check again.
   */
  override updateView(): void {
    if (!toyRowOf(this.details)) {
      PopMgr.Ins.show('玩具不见了');
      this.close();
      return;
    }
    this.updateBaseInfo();
    this.updateProperty();
    this.showActions();
  }

  updateBaseInfo(): void {
    const { code, name, color, desc } = toyRowOf(this.details)!;
    this.label('toyName').string = name;
    this.label('toyName').color = nameColor(color);
    this.label('toyQuality').string = COLOR_CONFIG[color]?.qualityName ?? '';
    this.label('toyDesc').string = desc;
    this.component('base_item_plus', BaseItem).data = { type: Entity.EEntityTypeHeroArtifact, code };
  }

  updateProperty(): void {
    showMainProperties(this, toyRowOf(this.details)!);
    showExclusiveProperties(this, this.details);
  }

  /** Updates the toy, because another hero may have taken or returned it. */
  private refreshToy(): void {
    // Compares by identity: a different object for the same toy means new data. If the player
    // doesn't own the toy, the old details stay. The buttons are updated in either case, since the
    // wearer may have changed.
    const toyInfo = findOwnToy(this.details);
    if (toyInfo && toyInfo !== this.details.toyInfo) {
      this.details = { ...this.details, toyInfo };
      this.updateProperty();
    }
    this.showActions();
  }

  /** Hero that wears the toy. If the toy is shown for a battle team, only heroes of this team count. */
  private get wearer(): Hero | undefined {
    const uuid = wearerOf(this.details);
    const { otherPlayerHeroCode: code } = this.details;
    // Looks among the player's own heroes first. For a hero of another player there is just a
    // code, which is enough to find the icon, so a hero with nothing else in it stands in.
    return HeroModule.Ins.getHero(uuid) ?? (uuid && code ? { code } : undefined);
  }

  /**
   * If the view was opened for a certain hero, the toy has to be on that hero. Opened for hero A
   * while B wears the toy, this is false, and the button offers to put it on A. Without a certain
   * hero, any wearer counts.
   */
  private get isWornHere(): boolean {
    const { heroUUid } = this.details;
    const uuid = wearerOf(this.details);
    return uuid !== '' && (!heroUUid || uuid === heroUUid);
  }

  private showActions(): void {
    const { details, wearer, isWornHere } = this;
    const ownedToy = findOwnToy(details);
    this.node('heroNode').active = wearer !== undefined;
    if (wearer) this.sprite('heroIcon').replace(heroLoaderOf(wearer).icon);

    // In a battle team a toy can be worn or taken off, but not upgraded.
    const canUpgrade = ownedToy !== undefined && !details.teamId;
    const canAffordStar = canUpgrade && HeroArtifactModule.Ins.isArtifactCanUpStar(ownedToy);
    // The two buttons swap their colors, so that yellow marks the likelier next step: wearing a
    // toy that isn't worn here, upgrading one that is.
    this.showButton('wearBtn', ownedToy !== undefined, isWornHere ? BTN_COLOR.BLUE : BTN_COLOR.YELLOW);
    this.showButton('upStarBtn', canUpgrade, isWornHere ? BTN_COLOR.YELLOW : BTN_COLOR.BLUE);
    this.component('wearBtn', CommonButtonComponent).string = isWornHere ? '卸下' : '佩戴';
    this.node('upStarRed').active = canAffordStar;

    const { goods } = details;
    this.component('costBtn', ColorCostBtnComponent).cost = goods?.cost;
    this.node('costBtn').active = goods !== undefined;
    // Hides the whole group if the toy is neither owned nor for sale.
    this.node('buttons').active = ownedToy !== undefined || goods !== undefined;
  }

  private showButton(name: string, isShown: boolean, color: BTN_COLOR): void {
    const button = this.component(name, CommonButtonComponent);
    button.node.active = isShown;
    button.color = color;
  }

  onWearBtnTap(): void {
    const { heroUUid, teamId } = this.details;
    const uuid = findOwnToy(this.details)?.uuid;
    // The button is locked when this function is called, not when it is created. While the player
    // is still choosing a hero, it therefore stays free, and leaving the choice without a hero
    // doesn't block it.
    const putOn = (heroUuid = '') => putToyOn(uuid, { heroUuid, teamId }, this.lockButton('wearBtn'));
    // Takes the toy from the hero who wears it, who may be another than the one in the details if
    // none was given there.
    if (this.isWornHere) takeToyOff(uuid, { heroUuid: wearerOf(this.details), teamId }, this.lockButton('wearBtn'));
    else if (heroUUid) putOn(heroUUid);
    else JumpMgr.Ins.jumpTo('HeroSelectView', { onSelect: ({ uuid: hero }: Hero) => putOn(hero) });
  }

  onUpStarBtnTap(): void {
    JumpMgr.Ins.jumpTo('ToyUpStarView', { toyInfo: findOwnToy(this.details) });
  }

  /**
   * Just announces the id of the goods. The purchase itself is up to whoever listens to the event.
   */
  buyToyInActview122(): void {
    const { goods } = this.details;
    if (goods) HeroArtifactModule.Ins.dispatchEvent(HeroArtifactEventType.BuyToyInActView122, goods.id);
  }

  /**
   * Doesn't check which toy was put on or taken off: any such change closes the view.
   */
  toyPutOnAndDownCallback(): void {
    this.close();
  }

  /**
   * The event carries a list with the upgraded toy first. Without a toy nothing changes; otherwise
   * its new data replaces the old and the whole view is drawn again.
   */
  toyUpStarCallback(_event: HeroArtifactEventType, [toyInfo]: [Toy | undefined]): void {
    if (!toyInfo) return;
    this.details = { ...this.details, toyInfo };
    this.updateView();
  }
}
