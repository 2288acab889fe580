import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { TabBarComponent } from '#component/tab/TabBarComponent';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { type RankList, RankModule } from '../../social/rank/RankModule';
import { getRewardTierRows } from '../../social/rank/rewardTiers';

const TABS = [
  { text: '里程榜', type: Ranking.RankingTypeActivity23Player },
  { text: '荣耀榜', type: Ranking.RankingTypeActivity23Guild },
];

const tabPicture = (name: string): string => ResPathUtils.getCommonTexturePath(`common/common_img_${name}`);

/** Rewards by rank, for both rankings of the race. */
@RefClass
export class ActView23RankRewardSubView extends BasePanel {
  override readonly skinName = 'activity/prefabs/views/ActView23RankRewardSubView';
  private index = 0;

  private get tabbar(): TabBarComponent {
    return this.component('tabbar', TabBarComponent);
  }

  override init(root: Node): void {
    super.init(root);
    this.tabbar.onItemSelectCallback = (index) => this._updateTab(index);
  }

  override initRunData(): void {
    this.index = 0;
  }

  override addEvents(): void {
    this.onTap('btn_close', this.close);
  }

  override updateView(): void {
    const pictures = { icon: tabPicture('weixuan'), iconSelect: tabPicture('xuanzhong') };
    this.tabbar.currentIndex = this.index;
    this.tabbar.setData(
      TABS.map(({ text }, index) => ({ text, index, isSelected: index === this.index, ...pictures })),
    );
    this.redraw();
  }

  _updateTab(index: number): void {
    if (index === this.index) return;
    this.index = index;
    this.redraw();
  }

  private redraw(): void {
    const { type } = TABS[this.index];
    this.label('top_title_lb').string = '';
    this.component('content', ScrollerListComponent).dataProvider = getRewardTierRows(type);
    const show = this.whileShown((list: RankList) => {
      if (type === TABS[this.index].type) this.onCommonRankDataGet(list);
    });
    RankModule.Ins.getRankList(type, Code.ResourceRanking, undefined, show);
  }

  private onCommonRankDataGet({ selfRank }: RankList): void {
    const { text } = TABS[this.index];
    this.label('top_title_lb').string = selfRank?.rank ? `${text}：第${selfRank.rank}名` : `${text}：未上榜`;
  }
}
