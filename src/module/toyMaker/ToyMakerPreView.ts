import { ListView } from '#component/list/ListView';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { BasePanel } from '#core/view/BasePanel';
import { ToyMachineType } from '#define/ToyMaker';
import { RefClass } from '#engine/base/ClassUtils';
import { ScrollView } from '#engine/scroll/ScrollView';
import { prizePreviewOf } from './prizes';
import './ToyMakerPreGroupComp';
import './ToyOtherShowItemComp';

const TABS = [
  { index: ToyMachineType.Senior, text: '高级抓取' },
  { index: ToyMachineType.Common, text: '普通抓取' },
];

/** Prizes of the machines with their chances. */
@RefClass
export class ToyMakerPreView extends BasePanel {
  override readonly skinName = 'toyMaker/prefabs/view/toyMakerPreView';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView(): void {
    const tabs = this.component('tabs', TabBarComponent);
    tabs.onItemSelectCallback = (machine) => this.showMachine(machine);
    tabs.setData(TABS);
    tabs.setIndex(TABS[0].index);
  }

  private showMachine(machine: ToyMachineType): void {
    const { groups, others } = prizePreviewOf(machine);
    this.component('groups', ListView).dataProvider = groups;
    this.component('others', ListView).dataProvider = others;
    this.component('prizes', ScrollView).scrollToTop();
  }
}
