import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { BasePanel } from '#core/view/BasePanel';
import type { BaseView } from '#core/view/BaseView';
import { type ConcreteClass, RefClass } from '#engine/base/ClassUtils';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { CommonRankRewardSubView } from './CommonRankRewardSubView';
import { CommonRankShowRewardView } from './CommonRankShowRewardView';
import { CommonRankSubView } from './CommonRankSubView';
import { RankConfig, type RankTabConfig } from './RankConfig';
import { CommonRankAndRewardPanelViewType as ViewType } from './RankEnumType';

const PAGE_CLASSES: Readonly<Record<ViewType, ConcreteClass<BaseView<RankTabConfig>>>> = {
  [ViewType.RANK]: CommonRankSubView,
  [ViewType.REWARD]: CommonRankRewardSubView,
  [ViewType.SHOW_REWARD]: CommonRankShowRewardView,
};

const DEFAULT_TITLE_PICTURE = ResPathUtils.getCommonTexturePath('window/title');

/** Panel for all rankings and their rewards. `configName` selects its tabs from `RankConfig`. */
@RefClass
export class CommonRankAndRewardPanel extends BasePanel<{ configName: string }> {
  override readonly skinName = 'rank/prefabs/view/commonRankAndRewardPanel';

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
  }

  override updateView({ configName }: { configName: string }): void {
    const configs = RankConfig[configName] ?? [];
    const tabs = this.component('tabs', TabBarComponent);
    tabs.onItemSelectCallback = (index) => {
      const config = configs[index];
      if (!config) return;
      const showTitle = () => this.showTitle(config);
      this.component('gp_content', ViewStackComponent).open(PAGE_CLASSES[config.viewType], config, showTitle);
    };
    // Shows the tab bar even if there is only one tab, because the tab contains the name of the ranking.
    tabs.setData(
      configs.map(({ tabbarData, tabTxt, titleStr, rankTypeTxt }, index) => ({
        index,
        text: tabTxt ?? titleStr ?? rankTypeTxt,
        ...tabbarData,
      })),
    );
    tabs.setIndex(0);
  }

  /**
   * Shows the panel's title. All reward pages have the same panel title, because each page shows the title of its tab
   * itself.
   */
  private showTitle({ viewType, titleStr = '排行榜', ...tab }: RankTabConfig): void {
    const isRanking = viewType === ViewType.RANK;
    this.label('titleLb').string = isRanking ? (tab.decorateRankTitleStr?.() ?? titleStr) : '奖 励';
    this.sprite('title_img').replace(tab.decorateRankTitleImg?.() ?? DEFAULT_TITLE_PICTURE);
  }
}
