import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { PopMgr } from '#core/tip/PopMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { MagicalModule, MagicalModuleEventType } from '../../gear/MagicalModule';
import { upgradeMaterialsFor } from '../treasure';
import type { StarFood } from './MagicalUpStarItemSelectPanelItem';
import { canPay, countOf, type StarPrice } from './starSteps';
import './MagicalUpStarItemSelectPanelItem';

export interface StarPriceChoice {
  readonly eater: Magical;
  readonly need: number;
  readonly price: StarPrice;
  readonly onChoose: (price: StarPrice) => void;
}

/** Lets the player choose which 神器 to spend on a star. */
@RefClass
export class MagicalUpStarItemSelectPanel extends BasePanel<StarPriceChoice> {
  override skinName = 'magical/prefabs/magicalUpStarItemSelectView';
  private choice: StarPriceChoice | undefined;
  private chosen = new Map<string, number>();

  override initRunData(choice: StarPriceChoice): void {
    this.choice = choice;
    this.chosen = new Map(choice.price);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_confirm', this.confirm);
    this.listen(MagicalModule.Ins, MagicalModuleEventType.MagicalListUpdate, this.dropMissing);
  }

  override updateView(): void {
    const { choice, chosen } = this;
    if (!choice) return;
    const choose = (material: StarFood) => this.choose(material);
    this.label('lb_chosen').string = `需放入神器：${countOf(chosen)}/${choice.need}`;
    this.component('candidates', ScrollerListComponent).dataProvider = upgradeMaterialsFor(choice.eater).map(
      (material): StarFood => ({ ...material, choose, chooseNum: chosen.get(material.magicalInfo.uuid ?? '') ?? 0 }),
    );
  }

  /** Removes chosen 神器 that the player no longer has. The others stay chosen. */
  private dropMissing(): void {
    const materials = this.choice ? upgradeMaterialsFor(this.choice.eater) : [];
    for (const [uuid, num] of this.chosen) {
      if (!canPay(materials, new Map([[uuid, num]]))) this.chosen.delete(uuid);
    }
    this.updateView();
  }

  private choose({ magicalInfo: { uuid = '', num = 1 }, chooseNum }: StarFood): void {
    const { chosen, choice } = this;
    const isFull = countOf(chosen) >= (choice?.need ?? 0);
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
