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
const FRESHNESS = 10;
const ON_PODIUM = 3;
const PODIUM_ROW = 108;

const GROUNDS: Readonly<Record<number, string>> = { 1: 'dymk', 2: 'dermk', 3: 'dsmk' };

const strengthOf = ({ guildBaseInfo }: CommonRankItem_GameDef_S2C): string =>
  NumberFormatUtils.formatNumStyle1(guildBaseInfo?.fightCap ?? 0);

const onPodium = (rankData: CommonRankItem_GameDef_S2C): RankRowData => ({
  rankData,
  keyString: '战力',
  showServerNum: false,
  decorateRichTextFunc: (entry) => `战力：${strengthOf(entry)}`,
  decorateValueFunc: (points) => `积分：${points}`,
  decorateItemBgFunc: ({ rank = 0 }) => (GROUNDS[rank] ? `guild_war/ui/ui_atlas/dfsq_img_${GROUNDS[rank]}` : ''),
});

const below = (rankData: CommonRankItem_GameDef_S2C): RankRowData => ({
  rankData,
  keyString: '积分',
  showServerNum: true,
  decorateRichTextFunc: (entry) => `<color=#542E2E>战力：${strengthOf(entry)}</color>`,
});

/** Ranking of the guilds in the upper zone. */
@RefClass
export class GuildWarPeakednessView extends GuildBasePanel {
  override skinName = 'guild_war/prefabs/view/guild_war_peakedness_view';

  override addEvents(): void {
    this.onTap('back_btn', this.close);
  }

  override initRunData(): void {
    this.showPodium([]);
    const show = this.whileShown(({ ranks }: RankList) => {
      // The server omits empty lists.
      const entries = [...(ranks ?? [])];
      this.showPodium(entries);
      this.component('rank_list', ScrollerListComponent).dataProvider = entries.slice(ON_PODIUM).map(below);
    });
    RankModule.Ins.getRankList(Ranking.RankingTypeGuildWarScorePeak, Sub.Zero, FRESHNESS, show);
  }

  private showPodium(entries: readonly CommonRankItem_GameDef_S2C[]): void {
    for (let place = 1; place <= ON_PODIUM; place++) {
      const row = this.component(`top_${place}_gp`, RnakSubViewItem);
      const entry = entries[place - 1];
      row.node.active = entry !== undefined;
      row.data = entry && onPodium(entry);
    }
    this.component('rank_list', Widget).top = PODIUM_ROW * Math.min(ON_PODIUM, entries.length);
  }
}
