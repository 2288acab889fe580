/*
 * Fills one row of the duel list from a duel and the base info of its two players. The duel is
 * stored as challenger against challenged, while the row is drawn as left against right, and
 * isSwapped translates between the two. The names, heads, servers and strengths go through
 * players, and the result pictures go through getResultPicture, so both have to follow the same
 * swap or a picture would end up beside the wrong player.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { formatTimestamp } from '#core/time/timeTexts';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { RefClass } from '#engine/base/ClassUtils';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import type { Duel } from '#rules/guildWar/routeState';
import { BattleProxy } from '../../../../battle/BattleProxy';
import { GuildWarModule } from '../GuildWarModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildWarFightDetailInfoItem: GuildWarFightDetailInfoItem;
  }
}

export interface GuildWarFightDetailInfoItemVo {
  readonly info: Duel;
  readonly challengerBaseInfo?: BaseInfo_GameDef_S2C;
  readonly beChallengerBaseInfo?: BaseInfo_GameDef_S2C;
}

const picturePath = (name: string): string => `guild_war/ui/ui_atlas/gj_img_${name}`;
/**
 * The names on the right must keep the order of the constants on the left. The first one becomes
 * guild_war/ui/ui_atlas/gj_img_shengli.
 */
const [WON_PICTURE, LOST_PICTURE, DRAW_PICTURE] = ['shengli', 'shibai', 'ping'].map(picturePath);

/** List row of a duel. The member of the player's guild is on the left. The player can watch a replay of the duel. */
@RefClass
export class GuildWarFightDetailInfoItem extends ListItemRenderComponent<GuildWarFightDetailInfoItemVo> {
  playerHead_l_node() {
    return { data: { baseInfo: this.players[0] } };
  }

  playerHead_r_node() {
    return { data: { baseInfo: this.players[1] } };
  }

  name_lb_l() {
    return { string: this.players[0]?.name ?? '' };
  }

  name_lb_r() {
    return { string: this.players[1]?.name ?? '' };
  }

  server_lb_l() {
    return { string: serverText(this.players[0]) };
  }

  server_lb_r() {
    return { string: serverText(this.players[1]) };
  }

  fightcap_lb_l() {
    return { string: strengthText(this.players[0]) };
  }

  fightcap_lb_r() {
    return { string: strengthText(this.players[1]) };
  }

  /**
   * The left player is the challenger unless the sides are swapped; the right picture passes the
   * opposite value.
   */
  res_icon_l() {
    return { source: this.getResultPicture(!this.isSwapped) };
  }

  res_icon_r() {
    return { source: this.getResultPicture(this.isSwapped) };
  }

  /**
   * The time of the duel is in seconds and Date takes milliseconds, hence the factor of 1000.
   */
  date_lb() {
    return { string: formatTimestamp(new Date((this.data.info.battleDt ?? 0) * 1000)) };
  }

  watch(): void {
    const { battleUuid = '' } = this.data.info;
    BattleProxy.Ins.BattlePlayBackRequest({ uuids: [battleUuid] }, [], this.lockButton('detail_Btn'));
  }

  /**
   * Whether the two players have to swap sides, so that the member of the player's guild is on the left. True if only
   * the challenged player belongs to this guild.
   */
  private get isSwapped(): boolean {
    // If both players or neither belong to the guild, the sides stay as stored, with the
    // challenger on the left.
    const { challenger = 0, beChallenger = 0 } = this.data.info;
    return !GuildWarModule.Ins.isOwnMember(challenger) && GuildWarModule.Ins.isOwnMember(beChallenger);
  }

  private get players() {
    const { challengerBaseInfo, beChallengerBaseInfo } = this.data;
    // A new array for each call, so that the reversal in place doesn't touch the row's data.
    const players = [challengerBaseInfo, beChallengerBaseInfo];
    return this.isSwapped ? players.reverse() : players;
  }

  private getResultPicture(isChallenger: boolean): string {
    const { result } = this.data.info;
    // A missing result also ends here and gets the draw picture.
    if (result !== Result.EBattleResultWin && result !== Result.EBattleResultLose) return DRAW_PICTURE;
    // The result is stored from the challenger's side. If a challenged member of the own guild is
    // on the left and the result is a loss, the left call passes false, false equals false, and
    // the left side gets the picture for a win.
    return (result === Result.EBattleResultWin) === isChallenger ? WON_PICTURE : LOST_PICTURE;
  }
}

const serverText = (player: BaseInfo_GameDef_S2C | undefined): string => `【${player?.serverName ?? ''}】`;

const strengthText = (player: BaseInfo_GameDef_S2C | undefined): string =>
  `战力值：${NumberFormatUtils.formatNumStyle1(player?.fightCap ?? 0)}`;
