import { ListView } from '#component/list/ListView';
import { toRecord } from '#config/schema/entities';
import { formatDateTime } from '#core/time/timeTexts';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { EBattleResult_Battle_Enum as Result } from '#proxy/BattleProto';
import type { GuildBaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { getMatchRewards } from '#rules/guildWar/rewards';
import { phaseStartOf } from '#rules/guildWar/schedule';
import { GuildBaseView } from '../../GuildBaseView';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarHead } from './GuildWarHead';

export interface GuildWarResultViewVo {
  /** Number of routes that the player's guild has won. */
  readonly breakRouteNum: number;
  readonly myGuild?: GuildBaseInfo_GameDef_S2C;
  /** Opponent of the player's guild. Undefined if there was no opponent. */
  readonly enemyGuild?: GuildBaseInfo_GameDef_S2C;
  readonly result: Result;
  /** Number of routes that the player's guild has won, and number of routes that it has lost. */
  readonly score: readonly [number, number];
}

/** Names of the nodes that are shown for each result. */
const RESULT_NODES = {
  [Result.EBattleResultWin]: ['win_eff', 'win_add_eff', 'blue_won'],
  [Result.EBattleResultLose]: ['lose_eff', 'red_won'],
  [Result.EBattleResultDraw]: ['draw_img', 'nobody_won'],
} as const;

const EFFECT_ANIMATIONS = {
  win_eff: 'ui_tiaozhanchenggong_01',
  win_add_eff: 'ui_tiaozhanchenggong_02',
  lose_eff: 'ui_tiaozhanshibai_1',
} as const;

/** Result of the match that the player's guild had in the round. */
@RefClass
export class GuildWarResultView extends GuildBaseView<GuildWarResultViewVo> {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_result_view';
  override isCelebration = true;
  override isOpaque = true;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  override addEvents(): void {
    this.onTap('black_bg_node', () => this.close(true));
  }

  override updateView({ myGuild, enemyGuild, result, score }: GuildWarResultViewVo): void {
    const shownNodes: readonly string[] = RESULT_NODES[result as keyof typeof RESULT_NODES];
    for (const name of Object.values(RESULT_NODES).flat()) this.node(name).active = shownNodes.includes(name);
    for (const [name, effect] of Object.entries(EFFECT_ANIMATIONS)) {
      if (shownNodes.includes(name)) this.component(name, GameSpine).play(effect, name === 'win_add_eff', true);
    }
    this.component('guild_l', GuildWarHead).data = { guild: myGuild };
    this.component('guild_r', GuildWarHead).data = { guild: enemyGuild, placeholder: '轮空' };
    this.label('score_lb_l').string = String(score[0]);
    this.label('score_lb_r').string = String(score[1]);
    this.showRewards(result);
    const isLost = result === Result.EBattleResultLose;
    AudioMgr.Ins.playSound(isLost ? AudioConfig.Battle_Fail : AudioConfig.Battle_Win);
  }

  /**
   * Shows the player's rewards for the match, which the server sends by mail. Players who haven't enrolled get none.
   */
  private showRewards(result: Result): void {
    const { curRoundPhaseTiemInfo, ownWins, self } = GuildWarModule.Ins;
    const rewards = self?.selfEnrolled ? getMatchRewards(result, ownWins) : [];
    this.node('rewards').active = rewards.length > 0;
    this.component('gp_reward', ListView).dataProvider = rewards.map(toRecord);
    if (!curRoundPhaseTiemInfo) return;
    const [, time] = formatDateTime(phaseStartOf(curRoundPhaseTiemInfo, Status.Account)).split(' ');
    this.label('reward_time_lb').string = `奖励在${time}通过邮件发放`;
  }
}
