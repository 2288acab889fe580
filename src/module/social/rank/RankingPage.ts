import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { BaseView } from '#core/view/BaseView';
import type { RankTabConfig } from './RankConfig';
import { type RankList, RankModule } from './RankModule';

/** Base class of pages that show a ranking. Answers for a tab that is no longer selected are ignored. */
export abstract class RankingPage extends BaseView<RankTabConfig> {
  private tab: RankTabConfig | undefined;

  override addEvents(): void {
    // Requests the ranking again after a reconnect, because the last answer may have been lost with the old connection.
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.requestRanking);
  }

  override updateView(tab: RankTabConfig): void {
    this.tab = tab;
    this.showRanking(tab, tab.rankType === undefined ? undefined : RankModule.Ins.getLocalRankList(tab.rankType));
    this.requestRanking();
  }

  override onClose(): void {
    this.tab = undefined;
  }

  /** Shows the ranking. `list` is undefined until the ranking has loaded, and has no entries after an error. */
  protected abstract showRanking(tab: RankTabConfig, list: RankList | undefined): void;

  private requestRanking(): void {
    const { tab } = this;
    if (!tab) return;
    const onLoaded = (list: RankList) => {
      if (this.tab === tab) this.showRanking(tab, list);
    };
    const { getCustomInfo, rankType, rankSubType, cacheTime } = tab;
    if (getCustomInfo) getCustomInfo(onLoaded);
    else if (rankType !== undefined) RankModule.Ins.getRankList(rankType, rankSubType, cacheTime, onLoaded);
  }
}
