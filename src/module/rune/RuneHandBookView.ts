import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { RuneLO, RuneSuitLO } from '#config/tables/magical';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { RuneModule } from '../gear/RuneModule';
import { ALL_COLOURS, initTabBarColor } from './colorFilter';
import { initScreeningNode, openScreeningView } from './levelFilter';
import type { HandBookEntry } from './RuneHandBookItemComp';
import './RuneHandBookItemComp';

enum HandBookSection {
  Suits,
  Runes,
}

/** Handbook of all runes and suits. */
@RefClass
export class RuneHandBookView extends BasePanel {
  override readonly skinName = 'rune/prefabs/runeHandBookView';
  private _curIndex_entrance = HandBookSection.Suits;
  /** Index of the selected level. The handbook opens at the highest one. */
  private levelIndex = 4;
  private color = ALL_COLOURS;

  override initRunData(): void {
    this._curIndex_entrance = HandBookSection.Suits;
    this.levelIndex = 4;
    this.color = ALL_COLOURS;
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('filterBtn', this.openScreeningView);
  }

  override updateView(): void {
    const sections = this.component('sections', TabBarComponent);
    sections.onItemSelectCallback = (section) => this.showSection(section);
    sections.setData([
      { index: HandBookSection.Suits, text: '套装' },
      { index: HandBookSection.Runes, text: '符文' },
    ]);
    initTabBarColor(this, this.color, (color) => this.updateTapColor(color));
    sections.setIndex(this._curIndex_entrance);
  }

  private showSection(section: HandBookSection): void {
    this._curIndex_entrance = section;
    this.node('color_filter').active = section === HandBookSection.Runes;
    this.initTabBarNode2_Level();
    this.updateRuneList();
  }

  private initTabBarNode2_Level(): void {
    const { runeColorArray } = RuneModule.Ins;
    const suitLevels = [...new Set([...RuneSuitLO.store].map(({ level }) => level))];
    const levels = (this._curIndex_entrance === HandBookSection.Suits ? suitLevels : runeColorArray).sort(
      (a, b) => a - b,
    );
    initScreeningNode(this, levels, this.levelIndex, (index) => this.updateTapLevel(index));
  }

  private openScreeningView(): void {
    openScreeningView(this);
  }

  private updateTapLevel(index: number): void {
    this.levelIndex = index;
    this.updateRuneList();
  }

  private updateTapColor(color: number): void {
    if (color === this.color) return;
    this.color = color;
    this.updateRuneList();
  }

  private filterLevelFunc(level: number): boolean {
    return level === this.levelIndex + 1;
  }

  private updateRuneList(): void {
    this.component('filterBtn', CommonButtonComponent).string = `等级 ${this.levelIndex + 1}`;
    const list = this.component('bookList', ScrollerListComponent);
    list.scrollToIndex(0);
    list.dataProvider = this._curIndex_entrance === HandBookSection.Suits ? this.suits : this.runes;
  }

  private get suits(): HandBookEntry[] {
    const shownSuits = [...RuneSuitLO.store].filter(({ level }) => this.filterLevelFunc(level));
    return shownSuits.map((skillData) => ({ itemType: 0, skillData }));
  }

  private get runes(): HandBookEntry[] {
    const isShown = ({ level, type }: RuneLO) =>
      this.filterLevelFunc(level) && [ALL_COLOURS, type].includes(this.color);
    return [...RuneLO.store.getValues()].filter(isShown).map((runeData) => ({ itemType: 1, runeData }));
  }
}
