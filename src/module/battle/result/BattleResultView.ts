/*
 * Turns the record of a finished fight into the victory or defeat screen. `updateView` finds the
 * record by its uuid, lets `outcomeOf` reduce it to an `Outcome`, and hands that to three private
 * methods, which fill the nodes and switch groups on or off. Only then are the visible groups
 * arranged. The record stays in `battle`, where the handlers for statistics, log and replay find
 * it.
 */
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { AgentConfig } from '#core/agent/AgentConfig';
import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BaseView } from '#core/view/BaseView';
import { AudioConfig } from '#define/AudioConfig';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { DOUBLE_TAP_TIME } from '#engine/input/Touch';
import type { Node } from '#engine/scene/Node';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { LogMgr } from '#extension/event/LogMgr';
import { UILayerType } from '#extension/view/layers';
import type { BattleVo } from '#rules/battle/BattleVo';
import { PlayerHeadDataComponent } from '../../player/head/PlayerHeadDataComponent';
import { BattleMgr } from '../BattleMgr';
import { BattleModule } from '../BattleModule';
import { BattleStatisticsView } from './BattleStatisticsView';
import './BattleStrongWayItem';
import { arrangeResultGroups } from './arrangeResultGroups';
import { type Outcome, outcomeOf } from './outcomeOf';
import { ResultTeam } from './ResultTeam';
import { shakeOnImpact } from './shakeOnImpact';
import { modelsOf } from './statistics';

const GAIN_COLOR = 0x40e843;
const LOSS_COLOR = 0xf94b4b;

/** Shows the result of a fight. `BattleMgr` continues when the view has closed. */
@RefClass
export class BattleResultView extends BaseView<{ uuid: string }> {
  override readonly skinName = 'battle/prefabs/view/battle_result_view';
  override readonly isCelebration = true;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  /**
   * Stays undefined if no record has the requested uuid, so the handlers check it before they open
   * statistics or start a replay.
   */
  private battle: BattleVo | undefined;

  /** Empty, because the elements of this view have entrance animations of their own. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  /**
   * Seconds after opening in which taps are ignored, because they may be meant for the fight. Shorter if the fight
   * wasn't shown.
   */
  override get tapGraceSeconds(): number {
    return BattleMgr.Ins.hasOpenedScreen ? super.tapGraceSeconds : DOUBLE_TAP_TIME;
  }

  override init(root: Node): void {
    super.init(root);
    // Decided once, when the view is created. The log and the replay button share this switch,
    // while `gp_test` depends on the agent code.
    const hasTestButtons = SDKMgr.Ins.isSwitchOn(PerformType.OpenGM);
    this.node('lb_print').active = this.node('btn_replay').active = hasTestButtons;
  }

  override addEvents(): void {
    // The backdrop and `btn_again` do the same: they only close the view. Neither starts a new
    // fight itself.
    this.onTap('black_bg_node', this.endBattle);
    this.onTap('btn_again', this.endBattle);
    this.onTap('btn_statistics', this.showStatistics);
    this.onTap('lb_print', this.printlog);
    this.onTap('btn_replay', this.onReplay);
  }

  override updateView({ uuid }: { uuid: string }): void {
    this.battle = BattleModule.Ins.getBattleByUUID(uuid);
    // Without a record there is nothing to show, but the view still has to close, because
    // `BattleMgr` waits for that before it continues.
    if (!this.battle) {
      this.endBattle();
      return;
    }
    const outcome = outcomeOf(this.battle);
    this.showOutcome(outcome.isWon, modelsOf(this.battle));
    this.showPlayers(outcome);
    this.showOutcomeDetails(outcome);
    // Has to come after the three calls above, as they decide which groups are active.
    arrangeResultGroups(this);
    this.node('gp_test').active = AgentConfig.Ins.AGENT_CODE === 'test';
    this.label('lb_uuid').string = uuid;
  }

  override show(): void {
    shakeOnImpact(this);
  }

  endBattle(): void {
    this.close();
  }

  showStatistics(): void {
    if (this.battle) UIMgr.Ins.open(BattleStatisticsView, UILayerType.View, this.battle);
  }

  printlog(): void {
    LogMgr.log('战报', this.battle);
  }

  onReplay(): void {
    // The replay is requested before the view closes, because closing lets `BattleMgr` continue.
    if (this.battle) BattleMgr.Ins.replayBattle(this.battle.uuid);
    this.close();
  }

  /** Shows victory or defeat. A draw counts as a defeat. */
  private showOutcome(isWon: boolean, models: readonly string[]): void {
    // Each node is set for both outcomes, so nothing remains from a result shown earlier.
    this.node('win').active = this.node('win_backdrop').active = isWon;
    for (const name of ['lose', 'lose_backdrop', 'btn_again']) this.node(name).active = !isWon;
    // Only the team and the effects of the actual outcome are filled and started; those of the
    // other one are left as they are.
    this.component(isWon ? 'win_pack' : 'lose_pack', ResultTeam).models = models;
    for (const name of isWon ? ['win_eff', 'win_add_eff'] : ['lose_eff', 'lose_add_eff']) {
      const effect = this.component(name, GameSpine);
      effect.play(effect.defaultAnimation, name === 'win_add_eff', true);
    }
    AudioMgr.Ins.playSound(isWon ? AudioConfig.Battle_Win : AudioConfig.Battle_Fail);
  }

  /**
   * Index 0 of `players` and `points` belongs to the left side, index 1 to the right. The loop
   * also runs when both are empty and then clears the names.
   */
  private showPlayers({ players, points }: Outcome): void {
    this.node('player_head_gp').active = players.length > 0;
    this.node('season_arena_grade_gp').active = points.length > 0;
    for (const [i, side] of ['l', 'r'].entries()) {
      this.component(`playerHead_${side}`, PlayerHeadDataComponent).data = { baseInfo: players[i] };
      const name = this.label(`name_lb_${side}`);
      name.string = players[i]?.name ?? '';
      // The name moves up when a line with points has to fit below it.
      name.node.y = points.length > 0 ? 20 : 2;
      const pointsChange = points[i] ?? 0;
      const label = this.label(`grade_lb_${side}`);
      // A negative number brings its own sign, so only the others get a plus: 12 becomes "+12", 0
      // becomes "+0" and -8 stays "-8".
      label.string = `积分：${pointsChange < 0 ? '' : '+'}${pointsChange}`;
      label.color = pointsChange > 0 ? GAIN_COLOR : LOSS_COLOR;
    }
  }

  private showOutcomeDetails({ damage, rewards, ways }: Outcome): void {
    // Compares with `undefined` rather than testing for truth, so a fight with 0 damage still
    // shows the group. The fallback to 0 below only fills a hidden label.
    this.node('all_damage_gp').active = damage !== undefined;
    this.label('all_damage_lb').string = `本次累积输出伤害：${NumberFormatUtils.formatNumStyle1(damage ?? 0)}`;
    this.node('gp_reward').active = rewards.length > 0;
    // The list gets a copy, because the arrays of an `Outcome` are read-only. An empty array is
    // passed on as well, which removes older entries.
    this.component('ScrollView_reward', ScrollerListComponent).dataProvider = [...rewards];
    this.node('gp_strong').active = ways.length > 0;
    this.component('ScrollView_up', ScrollerListComponent).dataProvider = [...ways];
  }
}
