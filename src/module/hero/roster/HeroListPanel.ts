import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { HeroLO } from '#config/tables/hero';
import { BasePanel } from '#core/view/BasePanel';
import { PROFESSION_CONFIG } from '#define/Profession';
import { EHeroEventType } from '../EHeroEventType';
import { HeroModule } from '../HeroModule';
import { type HeroBagEntry, heroCodeOf } from './HeroBagViewItem';

const ALL_PROFESSIONS = 0;

/** Panel with a list of heroes, which tabs filter by profession. */
export abstract class HeroListPanel<D = unknown> extends BasePanel<D> {
  private profession = ALL_PROFESSIONS;

  /** Returns the entries of all professions, in the order of the list. */
  protected abstract findEntries(): HeroBagEntry[];

  override addEvents(): void {
    this.onTap('btn_close', this._onClickCancelBtn);
    this.listen(HeroModule.Ins, EHeroEventType.HeroListUpdate, this.updateSoon);
  }

  override updateView(_data: D): void {
    const tabs = this.component('tabs', TabBarComponent);
    tabs.onItemSelectCallback = (profession) => this._updateTab(profession);
    tabs.setData(
      Object.entries(PROFESSION_CONFIG).map(([key, { name }]) => ({ index: Number(key), text: name || '全部' })),
    );
    tabs.setIndex(ALL_PROFESSIONS);
  }

  _updateTab(index: number): void {
    this.profession = index;
    this.list.scrollToIndex(0);
    this.updateList();
  }

  _onClickCancelBtn(): void {
    this.close();
  }

  protected updateSoon(): void {
    this.runOnNextFrame(this.updateList);
  }

  private get list(): ScrollerListComponent {
    return this.component('heroes', ScrollerListComponent);
  }

  private updateList(): void {
    const { profession } = this;
    const isShown = (entry: HeroBagEntry) =>
      profession === ALL_PROFESSIONS || HeroLO.get(heroCodeOf(entry))?.profession === profession;
    this.list.dataProvider = this.findEntries().filter(isShown);
  }
}
