/*
 * Shows the result of a won boss fight: the team, the victory animations, the rewards and a
 * countdown that closes the view. `updateView` passes the victory to `updateInfo`, which keeps the
 * battle for the statistics button and starts everything else. Shortly afterwards the message that
 * the stage is passed opens as a view of its own, and `onClose` takes it away together with this
 * one.
 */
import { ListView } from '#component/list/ListView';
import { HangUpLO } from '#config/tables/stage';
import { UIMgr } from '#core/manager/UIMgr';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { UILayerType } from '#extension/view/layers';
import type { BattleVo } from '#rules/battle/BattleVo';
import { ResultTeam } from '../../battle/result/ResultTeam';
import { shakeOnImpact } from '../../battle/result/shakeOnImpact';
import { modelsOf } from '../../battle/result/statistics';
import { splitIntoRows } from '../../common/reward/RewardRow';
import { createFlyingRewards } from './HangupBattleResultRewardItem';
import { HangupSectionPassView } from './HangupSectionPassView';

/**
 * The view reads only `sectionID` and `battleVo`. Without a battle it fills in nothing and starts
 * no countdown.
 */
export interface BossVictory {
  readonly sectionID: number;
  readonly round: number;
  readonly uuid: string;
  readonly battleVo?: BattleVo;
}

/** Number at which the countdown begins. */
const COUNTDOWN_SECONDS = 2;
/** Seconds from the victory until the message that the stage is passed appears. */
const STAGE_PASSED_DELAY = 0.1;

/** Number of rewards per row. Only the rewards for the highest bosses fill two rows. */
const REWARDS_PER_ROW = 6;

/** Shows the victory over a boss, while the next fight already plays behind it. Any tap closes it. */
@RefClass
export class HangupBattleResultView extends BasePanel<BossVictory> {
  override readonly skinName = 'hangup/prefabs/view/hangup_battle_result_view';
  override readonly isCelebration = true;
  override openSound = AudioConfig.Battle_Win;
  override darkAlpha = 0;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  private battle: BattleVo | undefined;

  /** No common entrance animation, because the nodes have their own. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  override addEvents(): void {
    this.onTap('btn_statistics', this.showStatistics);
  }

  override updateView(victory: BossVictory): void {
    this.updateInfo(victory);
  }

  updateInfo({ battleVo, sectionID }: BossVictory): void {
    this.battle = battleVo;
    if (!battleVo) return;
    this.component('win_pack', ResultTeam).models = modelsOf(battleVo);
    this.component('img2', GameSpine).play('ui_shengli_1_01', false, true);
    this.component('img1', GameSpine).play('ui_shengli_1_02', true, true);
    this.showRewards(sectionID);
    this.startCountdown();
    const tip = `恭喜通关第${sectionID}关`;
    this.runLater(STAGE_PASSED_DELAY, () => UIMgr.Ins.open(HangupSectionPassView, UILayerType.View, { tip }));
  }

  override show(): void {
    shakeOnImpact(this);
  }

  override onClose(): void {
    // The message would close by itself only 3 seconds after it opened, so it has to be closed
    // here if the player taps earlier.
    UIMgr.Ins.close(HangupSectionPassView);
  }

  private showRewards(stage: number): void {
    // A stage without rewards gives an empty list, which hides the whole group below. The order is
    // assigned before the split, so it continues across rows: the seventh reward has order 6 and
    // starts 6 × 0.045 = 0.27 seconds after the first.
    const rewards = HangUpLO.get(stage)?.passRewards?.entites ?? [];
    this.component('ScrollView_reward', ListView).dataProvider = splitIntoRows(
      createFlyingRewards([...rewards]),
      REWARDS_PER_ROW,
    );
    this.node('gp_reward').active = rewards.length > 0;
  }

  private startCountdown(): void {
    const label = this.label('lb_cd');
    let seconds = COUNTDOWN_SECONDS;
    // Shows 2, 1 and 0 and closes on the next call, so the view stays open for about 3 seconds.
    const showSeconds = () => {
      if (seconds < 0) this.close();
      else label.string = `${seconds--}秒后自动关闭`;
    };
    // The first call is made directly, so that the label isn't empty until the timer first fires.
    showSeconds();
    this.runEvery(1, showSeconds);
  }

  private showStatistics(): void {
    // Takes the battle before closing, so that the statistics don't depend on what closing does to
    // this view.
    const { battle } = this;
    this.close();
    UIMgr.Ins.openByName('BattleStatisticsView', UILayerType.View, battle);
  }
}
