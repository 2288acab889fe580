/*
 * Shows the round number on a banner that grows to full size in half a second, while two effects
 * play. A timer started in `addEvents` closes the view after `GuildWarStartViewShowTime` seconds,
 * so it needs no input.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { type Tween, tween } from '#engine/tween/Tween';
import { GameSpine } from '#extension/component/GameSpine';
import { GuildBaseView } from '../../GuildBaseView';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarStartViewShowTime } from '../GuildWarType';

/** Banner that announces the start of the battle and closes by itself. */
@RefClass
export class GuildWarBattleStartView extends GuildBaseView {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_battle_start_view';
  override useDefaultAnimation = false;
  private scaleTween: Tween | null = null;

  override initRunData(): void {
    const banner = this.node('root_node');
    // Falls back to round 1 if there is no information on the current round.
    this.label('round_lb').string = `第${GuildWarModule.Ins.curRoundPhaseTiemInfo?.roundNum ?? 1}轮`;
    banner.setScale(0.2, 0.2);
    // Stops a tween left from an earlier run, so that two don't scale the banner at once.
    this.scaleTween?.stop();
    this.scaleTween = tween(banner).to(0.5, { scaleX: 1, scaleY: 1 }, { easing: 'inOutBack' }).start();
    this.component('eff_node_01', GameSpine).play('ui_bisaikaishi_01', false, true);
    // The first effect plays once, this one repeats until the view closes.
    this.component('eff_node_02', GameSpine).play('ui_bisaikaishi_02', true, true);
  }

  override addEvents(): void {
    this.runLater(GuildWarStartViewShowTime, () => this.close(true));
  }

  override onClose(): void {
    // The view may close before the tween has ended.
    this.scaleTween?.stop();
  }
}
