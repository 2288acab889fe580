/*
 * Shows the current rank, the next one, the attributes gained between them and the price, and
 * starts the advance when the button is tapped. Each `SummonerInfoUpdate` redraws the panel in the
 * next frame, and the panel closes itself as soon as the next growth step is no longer an advance
 * in rank. Changes of currency only redraw the price.
 */
import { ListView } from '#component/list/ListView';
import { BasePanel } from '#core/view/BasePanel';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { CommonModule } from '../common/CommonModule';
import { CommonModuleEventType } from '../common/CommonModuleEventType';
import { HeroDynamicModel } from '../common/hero/HeroDynamicModel';
import { GrowthButton } from '../growth/GrowthButton';
import { watchCurrencies } from '../growth/watchCurrencies';
import { getSectionChanges } from './getSectionChanges';
import { getSummonerSkinPath } from './getSummonerSkinPath';
import { advanceSummonerSection, getNextSummonerStep } from './growSummoner';
import { SummonerModule, SummonerModuleEventType } from './SummonerModule';
import '../growth/HeroUpgradeAttrItem';

/** Panel for advancing the leader to the next rank. */
@RefClass
export class SummonerUpSectionPanel extends BasePanel {
  override readonly skinName = 'summoner/prefabs/summonerUpSectionPanel';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('upSectionButton', this._onClickUpSecBtn);
    this.listen(CommonModule.Ins, CommonModuleEventType.ItemAccessJump, this.close);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () =>
      this.runOnNextFrame(this.updateView),
    );
    watchCurrencies(this, this.showPrice);
  }

  override updateView(): void {
    // This also closes a panel that was opened while no advance is due. While the button is busy,
    // the method schedules itself again for the next frame, so the panel closes on the first check
    // after the button has become free.
    if (getNextSummonerStep().kind !== 'section') {
      // Keeps the panel open until the server has answered the request, because the callback of the answer only runs
      // while the panel is open. The new rank can arrive before the answer.
      if (this.getButton('upSectionButton').isBusy) this.runOnNextFrame(this.updateView);
      else this.close();
      return;
    }
    // Missing info counts as rank 0, which has no seal. At rank 3 the labels read +3 and +4, and
    // the list shows the changes from 3 to 4.
    const section = SummonerModule.Ins.info?.sectionLevel ?? 0;
    this.component('model', HeroDynamicModel).model = getSummonerSkinPath();
    this.node('nowSection_seal').active = section > 0;
    this.label('nowSection').string = `+${section}`;
    this.label('nextSection').string = `+${section + 1}`;
    this.component('attrs', ListView).dataProvider = getSectionChanges(section, section + 1);
    this.showPrice();
  }

  _onClickUpSecBtn(): void {
    advanceSummonerSection(this, 'upSectionButton');
  }

  private showPrice(): void {
    const button = this.component('upSectionButton', GrowthButton);
    button.showStep(getNextSummonerStep(), () => '');
    // Comes after `showStep`, so that this colour and label are the last ones written. That is why
    // the callback above returns no text.
    button.setData({ color: BTN_COLOR.PURPLE, label: '突 破' });
  }
}
