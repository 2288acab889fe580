/*
 * Draws one match as two guilds with a status, a score and the points gained, and offers ways to
 * look further. Whether a result and a right side exist decides what most fields show. The buttons
 * for the best player only send an event through GuildWarModule, which the surrounding panel
 * answers, while the details are requested from the server and open a panel of their own once the
 * answer arrives.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { GetBattleDetailR_GuildWar_S2C, Match_GuildWar_S2C } from '#proxy/GuildWarProto';
import { GuildWarEventType } from '../GuildWarEventType';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarProxy } from '../GuildWarProxy';
import { GuildWarFightDetailView } from './GuildWarFightDetailView';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildWarFightInfoItem: GuildWarFightInfoItem;
  }
}

export interface GuildWarFightInfoItemVo {
  readonly info: Match_GuildWar_S2C;
  readonly round: number;
}

/**
 * The result counts from the left guild's side, so a loss means that the right guild has won.
 */
const RESULT_TEXTS: { readonly [result in Result]?: string } = {
  [Result.EBattleResultWin]: '左方获胜',
  [Result.EBattleResultLose]: '右方获胜',
  [Result.EBattleResultDraw]: '平局',
};

/** List row of a match between two guilds. `info.result` is missing until the battle is over. */
@RefClass
export class GuildWarFightInfoItem extends ListItemRenderComponent<GuildWarFightInfoItemVo> {
  flag_l() {
    return { data: this.guildOf('left') };
  }

  flag_r() {
    const guild = this.guildOf('right');
    return { active: guild !== undefined, data: guild };
  }

  wenhao_img_l() {
    return { active: false };
  }

  /**
   * Depends on whether the guild's info is found, whereas the status and the score depend on the
   * match entry itself.
   */
  wenhao_img_r() {
    return { active: this.guildOf('right') === undefined };
  }

  guild_name_lb_l() {
    return { string: this.guildOf('left')?.name ?? '' };
  }

  guild_name_lb_r() {
    return { string: this.guildOf('right')?.name ?? '轮空' };
  }

  status_lb() {
    const { result, right } = this.data.info;
    // Comes before the result, so a match without an opponent never reads as waiting or won.
    if (!right) return { string: '轮空' };
    return { string: result ? RESULT_TEXTS[result] : '等待比赛' };
  }

  score_lb() {
    const { left, right, result } = this.data.info;
    // A finished match with scores of 2 and 1 shows 2:1. Without a result or an opponent it shows
    // VS, and a missing score counts as 0.
    return { string: result && right ? `${left?.score ?? 0}:${right.score ?? 0}` : 'VS' };
  }

  add_score_lb_l() {
    return { string: this.getPointsText('left') };
  }

  add_score_lb_r() {
    return { string: this.getPointsText('right') };
  }

  mvp_btn_l() {
    return { active: this.data.info.left?.mvp !== undefined };
  }

  mvp_btn_r() {
    return { active: this.data.info.right?.mvp !== undefined };
  }

  detail_lb() {
    // Details are offered only for a finished match that had an opponent.
    return { active: Boolean(this.data.info.result && this.data.info.right) };
  }

  lookLeft(): void {
    this.requestMvpDisplay('left');
  }

  lookRight(): void {
    this.requestMvpDisplay('right');
  }

  private requestMvpDisplay(side: 'left' | 'right'): void {
    // Sends the id of the guild and draws nothing itself; the handler in GuildWarFightInfoView
    // switches the best player shown there.
    GuildWarModule.Ins.dispatchEvent(GuildWarEventType.LookMvpBtn, this.data.info[side]?.guildId ?? 0);
  }

  openDetails(): void {
    const { info, round } = this.data;
    const guildId = info.left?.guildId;
    // Opens nothing if the answer has no record. Since isNeedCal and isShowLeftNum are left out,
    // the panel doesn't refresh by timer and shows no numbers of remaining teams.
    const showDetails = ({ info: records }: GetBattleDetailR_GuildWar_S2C) => {
      if (records)
        UIMgr.Ins.open(GuildWarFightDetailView, UILayerType.View, {
          records: [...(records.routes ?? [])],
          leftGuildId: records.leftGuildId ?? 0,
          rightGuildId: records.rightGuildId ?? 0,
          round,
        });
    };
    // The round and the left guild's id are enough to name the match.
    GuildWarProxy.Ins.GetBattleDetailRequest(
      { guildId, round },
      [UIMgr.Ins.ifViewsUnchanged(showDetails)],
      this.lockButton('detail_lb'),
    );
  }

  private guildOf(side: 'left' | 'right') {
    return GuildWarModule.Ins.getGuildInfo(this.data.info[side]?.guildId ?? 0);
  }

  private getPointsText(side: 'left' | 'right'): string {
    const { info } = this.data;
    // Needs a result and an entry for this side, but not an opponent. Points that are missing are
    // shown as 0.
    return info.result && info[side] ? `积分+${info[side].points ?? 0}` : '';
  }
}
