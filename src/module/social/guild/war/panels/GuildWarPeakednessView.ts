import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { Widget } from '#engine/arrange/Widget';
import { RefClass } from '#engine/base/ClassUtils';
import type { CommonRankItem_GameDef_S2C } from '#proxy/GameDefProto';
import { RankingType_Ranking_Enum as Ranking, RankingSubType_Ranking_Enum as Sub } from '#proxy/RankingProto';
import { type RankList, RankModule } from '../../../rank/RankModule';
import { type RankRowData, RnakSubViewItem } from '../../../rank/RnakSubViewItem';
import { GuildBasePanel } from '../../GuildBasePanel';

/** Maximum age of the cached ranking, in seconds. */
const MAX_CACHE_AGE = 10;
const PODIUM_SIZE = 3;
const PODIUM_ROW_HEIGHT = 108;

const PODIUM_BACKGROUNDS: Readonly<Record<number, string>> = { 1: 'dymk', 2: 'dermk', 3: 'dsmk' };

const strengthText = ({ guildBaseInfo }: CommonRankItem_GameDef_S2C): string =>
  NumberFormatUtils.formatNumStyle1(guildBaseInfo?.fightCap ?? 0);

const podiumRow = (rankData: CommonRankItem_GameDef_S2C): RankRowData => ({
  rankData,
  keyString: '战力',
  showServerNum: false,
  decorateRichTextFunc: (entry) => `战力：${strengthText(entry)}`,
  decorateValueFunc: (points) => `积分：${points}`,
  decorateItemBgFunc: ({ rank = 0 }) =>
    PODIUM_BACKGROUNDS[rank] ? `guild_war/ui/ui_atlas/dfsq_img_${PODIUM_BACKGROUNDS[rank]}` : '',
});

const listRow = (rankData: CommonRankItem_GameDef_S2C): RankRowData => ({
  rankData,
  keyString: '积分',
  showServerNum: true,
  decorateRichTextFunc: (entry) => `<color=#542E2E>战力：${strengthText(entry)}</color>`,
});

/** Ranking of the guilds in the upper of the league's two zones. */
@RefClass
export class GuildWarPeakednessView extends GuildBasePanel {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_peakedness_view';

  override addEvents(): void {
    this.onTap('back_btn', this.close);
  }

  override initRunData(): void {
    this.showPodium([]);
    const showRanking = this.whileShown(({ ranks }: RankList) => {
      // `ranks` is missing if the ranking is empty, because the server omits empty lists.
      const entries = [...(ranks ?? [])];
      this.showPodium(entries);
      this.component('rank_list', ScrollerListComponent).dataProvider = entries.slice(PODIUM_SIZE).map(listRow);
    });
    RankModule.Ins.getRankList(Ranking.RankingTypeGuildWarScorePeak, Sub.Zero, MAX_CACHE_AGE, showRanking);
  }

  private showPodium(entries: readonly CommonRankItem_GameDef_S2C[]): void {
    for (let position = 1; position <= PODIUM_SIZE; position++) {
      const row = this.component(`top_${position}_gp`, RnakSubViewItem);
      const entry = entries[position - 1];
      row.node.active = entry !== undefined;
      row.data = entry && podiumRow(entry);
    }
    this.component('rank_list', Widget).top = PODIUM_ROW_HEIGHT * Math.min(PODIUM_SIZE, entries.length);
  }
}
