import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { rankMapToImg } from '#define/Ranking';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import type { GetPassBattleR_Champion_S2C, PassRecord_Champion_S2C } from '#proxy/ChampionProto';
import { BattleVo } from '#rules/battle/BattleVo';
import { BattleStatisticsView } from '../battle/result/BattleStatisticsView';
import { ChampionProxy } from './ChampionProxy';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    ChampionPassInfoItemComp: ChampionPassInfoItemComp;
  }
}

/** List row of a player who has passed a floor. */
@RefClass
export class ChampionPassInfoItemComp extends ListItemRenderComponent<PassRecord_Champion_S2C> {
  rank_img() {
    return { source: rankMapToImg[this.rank] ?? '' };
  }

  rank_lb() {
    return { string: rankMapToImg[this.rank] ? '' : `${this.rank}` };
  }

  playerHead_node() {
    return { data: { baseInfo: this.data.baseInfo } };
  }

  nameLb() {
    return { string: this.data.baseInfo?.name ?? '' };
  }

  fightCapLb() {
    return { string: `战力：${NumberFormatUtils.formatNumStyle1(this.data.baseInfo?.fightCap ?? 0)}` };
  }

  /** Shows the statistics of the fight in which the player passed the floor. */
  showStatistics(): undefined {
    const openStatistics = ({ battle }: GetPassBattleR_Champion_S2C) => {
      if (battle) UIMgr.Ins.open(BattleStatisticsView, UILayerType.View, new BattleVo(battle));
    };
    ChampionProxy.Ins.GetPassBattleRequest(
      { uuid: this.data.uuid },
      [UIMgr.Ins.ifViewsUnchanged(openStatistics)],
      this.lockButton('statistics_btn'),
    );
  }

  private get rank(): number {
    return this.index + 1;
  }
}
