/*
 * Shows a tab for each unlocked page and opens the page of the selected tab. Red dots on the tabs
 * tell where the player can do something; they are recalculated when the leader, the skins or the
 * currencies change.
 */
import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { UnlockMgr } from '#core/unlock/UnlockMgr';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { showTabRedDots } from '../growth/showRedDot';
import { watchCurrencies } from '../growth/watchCurrencies';
import { SummonerDestinySubView } from './destiny/SummonerDestinySubView';
import { SummonerModule, SummonerModuleEventType } from './SummonerModule';
import { SummonerSkinModule, SummonerSkinModuleEventType } from './SummonerSkinModule';
import { SummonerUpLevelSubView } from './SummonerUpLevelSubView';

/**
 * The values are also positions in `PAGES`, from which `updateTabDots` reads directly. A new tab
 * needs the same place in both lists.
 */
export enum SummonerTab {
  Info,
  Destiny,
}

const PAGES = [
  {
    index: SummonerTab.Info,
    text: '信 息',
    icon: 'summoner/ui/tab_info',
    module: Module.SummonerUpGrade,
    type: SummonerUpLevelSubView,
    isLit: () => SummonerModule.Ins.checkCanUpLevelOrUpSection() || SummonerSkinModule.Ins.skinCanActRedPoint(),
  },
  {
    index: SummonerTab.Destiny,
    text: '天 命',
    icon: 'summoner/ui/tab_destiny',
    module: Module.SummonerDestiny,
    type: SummonerDestinySubView,
    isLit: () => SummonerModule.Ins.checkDestinyActive(),
  },
];

/** Panel for upgrading the leader. */
@RefClass
export class SummonerMainPanel extends BasePanel<{ tab?: SummonerTab } | undefined> {
  override readonly skinName = 'summoner/prefabs/summonerMainPanel';

  private get tabs(): TabBarComponent {
    return this.component('tabs', TabBarComponent);
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.listen(SummonerModule.Ins, SummonerModuleEventType.SummonerInfoUpdate, () =>
      this.runOnNextFrame(this.updateTabDots),
    );
    // Skins count for the first tab, which is also lit when the player can afford a skin that they
    // haven't looked at.
    this.listen(SummonerSkinModule.Ins, SummonerSkinModuleEventType.SkinInfoUpdate, () =>
      this.runOnNextFrame(this.updateTabDots),
    );
    // Both dots depend on whether a price can be paid.
    watchCurrencies(this, this.updateTabDots);
  }

  override updateView(data?: { tab?: SummonerTab }): void {
    const { tabs } = this;
    const unlockedPages = PAGES.filter(({ module }) => UnlockMgr.Ins.checkPass(module).allow);
    // Set before `setIndex`, so that the first selection can open its page too.
    tabs.onItemSelectCallback = (index) => {
      // `index` is a `SummonerTab` value and not a position among the unlocked pages. If only the
      // destiny page is unlocked, it comes first but keeps index 1. A locked page isn't found, and
      // nothing opens.
      const page = unlockedPages.find((each) => each.index === index);
      if (page) this.component('pages', ViewStackComponent).open(page.type);
    };
    tabs.setData(unlockedPages.map(({ index, text, icon }) => ({ index, text, icon })));
    tabs.setIndex(data?.tab ?? SummonerTab.Info);
    this.updateTabDots();
  }

  private updateTabDots(): void {
    showTabRedDots(this.tabs, (index) => PAGES[index].isLit());
  }
}
