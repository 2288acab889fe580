/*
 * Turns the record of one route into a headline, a description and the two guild headers. Both
 * guilds are looked up by id in GuildWarModule whenever a field is drawn, and a right guild that
 * can't be found is treated as a round without an opponent. The result counts from the left
 * guild's side. While the fight is running, isOver keeps the result out of the headline and leaves
 * the description empty, which in turn hides the node around it.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { fillMarkup } from '#engine/text/markup';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { Route } from '#rules/guildWar/routeState';
import { ROUTE_NAMES } from '#rules/guildWar/routes';
import { GuildWarModule } from '../GuildWarModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildWarFightDetailResultItem: GuildWarFightDetailResultItem;
  }
}

export interface GuildWarFightDetailResultItemVo {
  readonly leftGuildId: number;
  readonly rightGuildId: number;
  readonly recordInfo: Route;
  /** Whether the last duel has taken place. The result stays hidden until then. */
  readonly isOver: boolean;
  /** Number of teams that each guild has left on the route. */
  readonly waiting?: readonly [left: number, right: number];
}

const outlinedText = (markup: string): string =>
  `<outline color=#000000 width=2><color=#55D5FF>${markup}</color></outline>`;

/** Text for a route that one guild has won. {0} is the losing guild, {1} the winning guild, and {2} the route. */
const WON_TEXT = outlinedText('<color=#fff261>{0}</color>{2}已无存活玩家\n<color=#fff261>{1}</color>{2}获得了胜利');
const NO_OPPONENT_TEXT = outlinedText('本轮轮空，<color=#fff261>{0}</color>联盟获得胜利');
const DRAW_TEXT = outlinedText('双方军团已无存活玩家');

/** List row with the result of the fight on a route. */
@RefClass
export class GuildWarFightDetailResultItem extends ListItemRenderComponent<GuildWarFightDetailResultItemVo> {
  flag_l() {
    return { data: this.leftGuild };
  }

  /**
   * The flag and the question mark on this side exclude each other: exactly one of them is active,
   * depending on whether the right guild is found.
   */
  flag_r() {
    return { active: this.rightGuild !== undefined, data: this.rightGuild };
  }

  wenhao_img_l() {
    return { active: false };
  }

  wenhao_img_r() {
    return { active: this.rightGuild === undefined };
  }

  guild_name_lb_l() {
    return { string: this.leftGuild?.name ?? '' };
  }

  guild_name_lb_r() {
    return { string: this.rightGuild?.name ?? '轮空' };
  }

  result_lb() {
    const { recordInfo, isOver } = this.data;
    // A record without an index is read as index 0.
    const route = ROUTE_NAMES[recordInfo.index ?? 0];
    // Has to come before the result is used, since the record may already hold the outcome of
    // duels that haven't been shown yet.
    if (!isOver) return { string: `${route}激战` };
    const isWon = recordInfo.result === Result.EBattleResultWin;
    if (!this.rightGuild || recordInfo.result === Result.EBattleResultDraw) return { string: `${route}平局` };
    return { string: route + (isWon ? '获胜' : '失败') };
  }

  result_desc_lb() {
    const { recordInfo, isOver } = this.data;
    const [left, right] = [this.leftGuild?.name ?? '', this.rightGuild?.name ?? ''];
    const route = ROUTE_NAMES[recordInfo.index ?? 0];
    // Checked before isOver, because without an opponent there is no fight to wait for and the
    // text can appear at once.
    if (!this.rightGuild) return { string: fillMarkup(NO_OPPONENT_TEXT, [left]) };
    if (!isOver) return { string: '' };
    if (recordInfo.result === Result.EBattleResultDraw) return { string: DRAW_TEXT };
    const isWon = recordInfo.result === Result.EBattleResultWin;
    // The losing guild goes first. If the left guild A loses to B, the values are A, B and the
    // route, so the text says that A has no players left and that B has won.
    return { string: isWon ? fillMarkup(WON_TEXT, [right, left, route]) : fillMarkup(WON_TEXT, [left, right, route]) };
  }

  words() {
    // Reuses the description itself as the condition, so the two can't disagree about when there
    // is something to show.
    return { active: this.result_desc_lb().string !== '' };
  }

  remain_team_lb_l() {
    return { string: this.getWaitingText(0) };
  }

  remain_team_lb_r() {
    return { string: this.getWaitingText(1) };
  }

  /**
   * Side 0 is the left guild and side 1 the right one. The text stays empty when the row was given
   * no counts.
   */
  private getWaitingText(side: 0 | 1): string {
    return this.data.waiting ? `待战队伍 （${this.data.waiting[side]}）` : '';
  }

  private get leftGuild() {
    return GuildWarModule.Ins.getGuildInfo(this.data.leftGuildId);
  }

  private get rightGuild() {
    return GuildWarModule.Ins.getGuildInfo(this.data.rightGuildId);
  }
}
