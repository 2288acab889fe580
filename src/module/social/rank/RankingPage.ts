import { AgentEventType } from '#core/agent/AgentEventType';
import { AgentMgr } from '#core/agent/AgentMgr';
import { BaseView } from '#core/view/BaseView';
import type { RankTabConfig } from './RankConfig';
import { type RankList, RankModule } from './RankModule';

/** A page that shows a ranking, whichever was asked for last. */
export abstract class RankingPage extends BaseView<RankTabConfig> {
  private tab: RankTabConfig | undefined;

  override addEvents(): void {
    // The answer may have been on a line that is gone.
    this.listen(AgentMgr.Ins, AgentEventType.LoginGameSuccess, this.ask);
  }

  override updateView(tab: RankTabConfig): void {
    this.tab = tab;
    this.draw(tab, tab.rankType === undefined ? undefined : RankModule.Ins.getLocalRankList(tab.rankType));
    this.ask();
  }

  override onClose(): void {
    this.tab = undefined;
  }

  /** Without a list as long as it is on its way. A refusal is one without entries. */
  protected abstract draw(tab: RankTabConfig, list: RankList | undefined): void;

  private ask(): void {
    const { tab } = this;
    if (!tab) return;
    const take = (list: RankList) => {
      if (this.tab === tab) this.draw(tab, list);
    };
    const { getCustomInfo, rankType, rankSubType, cacheTime } = tab;
    if (getCustomInfo) getCustomInfo(take);
    else if (rankType !== undefined) RankModule.Ins.getRankList(rankType, rankSubType, cacheTime, take);
  }
}
