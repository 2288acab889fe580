import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { RefClass } from '#engine/base/ClassUtils';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import type { RankTabConfig } from './RankConfig';
import { RankingPage } from './RankingPage';
import type { RankList } from './RankModule';
import { type RankRowData, RnakSubViewItem } from './RnakSubViewItem';
import { RnakSubViewTop3Item } from './RnakSubViewTop3Item';

/** Page with a ranking: the top three on seats, the others in a list, and the player's own row below. */
@RefClass
export class CommonRankSubView extends RankingPage {
  override readonly skinName = 'rank/prefabs/view/commonRankSubView';
  private shownRanking: number | undefined;

  protected override showRanking(tab: RankTabConfig, list: RankList | undefined): void {
    const { rankTypeTxt = '', getCustomInfo, ...style } = tab;
    // Hides the server numbers and the buttons in rankings that come from `getCustomInfo`.
    const rowStyle = getCustomInfo ? { ...style, showServerNum: false, showCheckFunc: undefined } : style;
    const toRow = (rankData: CommonRankItem_GameDef_S2C): RankRowData => ({
      ...rowStyle,
      rankData,
      keyString: rankTypeTxt,
    });
    const rows = Array.from(list?.ranks ?? [], toRow);
    for (const rank of [1, 2, 3]) {
      this.component(`rank${rank}`, RnakSubViewTop3Item).data = rows[rank - 1] ?? (list && null);
    }
    this.fillList(tab, list && rows.slice(3));
    this.component('selfRank', RnakSubViewItem).data = list?.selfRank && toRow(list.selfRank);
    this.node('selfRank').active = list?.selfRank !== undefined;
  }

  /** Fills the list. The rows play their entrance animation only if the ranking has changed. */
  private fillList({ rankType }: RankTabConfig, rows: readonly RankRowData[] | undefined): void {
    const content = this.component('content', ScrollerListComponent);
    if (rankType !== this.shownRanking) content.hasPlayAnimation = false;
    this.shownRanking = rankType;
    content.node.active = rows !== undefined;
    content.dataProvider = [...(rows ?? [])];
  }
}
