/*
 * Edits a private copy of the price that the star page offers. Taps on the rows go through
 * `choose`, which changes the copy and redraws the list, and only the confirm button hands the
 * copy to `onChoose`. Closing the panel in another way leaves the price of the page as it was.
 * Relics that disappear meanwhile are taken out of the copy.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { MagicalModule, MagicalModuleEventType } from '../../gear/MagicalModule';
import { upgradeMaterialsFor } from '../magicalData';
import type { StarMaterial } from './MagicalUpStarItemSelectPanelItem';
import { canPay, pieceCountOf, type StarPrice } from './starUpgrades';
import './MagicalUpStarItemSelectPanelItem';

export interface StarPriceChoice {
  readonly target: Magical;
  readonly neededCount: number;
  readonly price: StarPrice;
  /**
   * Called on confirm only. The price can hold fewer pieces than `neededCount`, as nothing checks
   * the count here.
   */
  readonly onChoose: (price: StarPrice) => void;
}

/** Lets the player choose which relics to spend on a star. */
@RefClass
export class MagicalUpStarItemSelectPanel extends BasePanel<StarPriceChoice> {
  override readonly skinName = 'magical/prefabs/magicalUpStarItemSelectView';
  private choice: StarPriceChoice | undefined;
  private chosen = new Map<string, number>();

  override initRunData(choice: StarPriceChoice): void {
    this.choice = choice;
    // Copied, because the taps change it while `price` still belongs to the caller.
    this.chosen = new Map(choice.price);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_confirm', this.confirm);
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, this.removeMissing);
  }

  override updateView(): void {
    const { choice, chosen } = this;
    if (!choice) return;
    const choose = (material: StarMaterial) => this.choose(material);
    this.label('lb_chosen').string = `需放入神器：${pieceCountOf(chosen)}/${choice.neededCount}`;
    this.component('candidates', ScrollerListComponent).dataProvider = upgradeMaterialsFor(choice.target).map(
      (material): StarMaterial => ({
        ...material,
        choose,
        chooseNum: chosen.get(material.magicalInfo.uuid ?? '') ?? 0,
      }),
    );
  }

  /** Removes chosen relics that the player no longer has. The others stay chosen. */
  private removeMissing(): void {
    const materials = this.choice ? upgradeMaterialsFor(this.choice.target) : [];
    for (const [uuid, num] of this.chosen) {
      // Each entry is tested on its own, so that one missing relic does not condemn the others. A
      // Map allows the current entry to be deleted during the loop.
      if (!canPay(materials, new Map([[uuid, num]]))) this.chosen.delete(uuid);
    }
    this.updateView();
  }

  private choose({ magicalInfo: { uuid = '', num = 1 }, chooseNum }: StarMaterial): void {
    const { chosen, choice } = this;
    const isFull = pieceCountOf(chosen) >= (choice?.neededCount ?? 0);
    // With 3 pieces needed and a relic of 2, taps on it count 1, 2 and then 0 again. Once the
    // price is full, a tap on a chosen relic removes all its pieces, and a tap on another one only
    // shows the message.
    if (chooseNum > 0 && (isFull || chooseNum >= num)) chosen.delete(uuid);
    else if (isFull) PopMgr.Ins.showReason('已选满');
    else chosen.set(uuid, chooseNum + 1);
    this.updateView();
  }

  private confirm(): void {
    const { choice, chosen } = this;
    this.close();
    choice?.onChoose(chosen);
  }
}
