import { ViewStackComponent } from '#component/stack/ViewStackComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { BasePanel } from '#core/view/BasePanel';
import type { BaseView } from '#core/view/BaseView';
import { type Concrete, RefClass } from '#engine/base/ClassUtils';
import { CommonRankRewardSubView } from './CommonRankRewardSubView';
import { CommonRankShowRewardView } from './CommonRankShowRewardView';
import { CommonRankSubView } from './CommonRankSubView';
import { RankConfig, type RankTabConfig } from './RankConfig';
import { CommonRankAndRewardPanelViewType as ViewType } from './RankEnumType';

const PAGES: Readonly<Record<ViewType, Concrete<BaseView<RankTabConfig>>>> = {
  [ViewType.RANK]: CommonRankSubView,
  [ViewType.REWARD]: CommonRankRewardSubView,
  [ViewType.SHOW_REWARD]: CommonRankShowRewardView,
};

/** All rankings of the game, and what they pay; `configName` says which. */
@RefClass
export class CommonRankAndRewardPanel extends BasePanel<{ configName: string }> {
  override skinName = 'rank/prefabs/view/commonRankAndRewardPanel';

  override addEvents(): void {
    this.onTap('closeBtn', this.close);
  }

  override updateView({ configName }: { configName: string }): void {
    const configs = RankConfig[configName] ?? [];
    this.label('title').string = configs.some(({ viewType }) => viewType === ViewType.RANK) ? '排行榜' : '奖 励';
    const tabs = this.part('tabs', TabBarComponent);
    tabs.onItemSelectCallback = (index) => {
      const config = configs[index];
      if (config) this.part('gp_content', ViewStackComponent).open(PAGES[config.viewType], config);
    };
    // A single one says what the ranking is about.
    tabs.setData(
      configs.map(({ tabbarData, tabTxt, titleStr, rankTypeTxt }, index) => ({
        ...{ index, text: tabTxt ?? titleStr ?? rankTypeTxt },
        ...tabbarData,
      })),
    );
    tabs.setIndex(0);
  }
}
