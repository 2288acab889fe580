/*
 * Shows the result of the last fight, which it reads from the boss module named in its parameters.
 * updateView fills in the boss, the rewards and the effects, and schedules the steps of the damage
 * bar. Closing stops the animations, then ends the fight and clears the fight data, so everything
 * shown has to be read before that.
 */
import { ListView } from '#component/list/ListView';
import { commonProgressBar } from '#component/widget/commonProgressBar';
import { type BossModuleId, bossHeroOf, type TargetRow } from '#config/challenges/bosses';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { bossModuleOf } from '../bossModules';
import { ServerBossModule } from '../ServerBossModule';
import { TrialBossModule } from '../TrialBossModule';

export interface TrialBossChallSuccViewVo {
  readonly module: BossModuleId;
}

/**
 * Order matters: _playEff takes the first entry as the title effect and holds the others back
 * until it completes.
 */
const EFFECTS = ['eff_01', 'eff_02', 'eff_03'] as const;

/** Result of a fight: the damage, and the rewards for it. */
@RefClass
export class TrialBossChallSuccView extends BasePanel<TrialBossChallSuccViewVo> {
  /** Seconds that the bar takes to become empty after each reward. */
  static readonly PRO_BAR_ROLLBACK_DT = 0.2;
  static readonly PRO_BAR_DO_DT = 0.4;

  override readonly skinName = 'trial_boss/prefabs/view/trial_boss_chall_succ_view';
  override readonly isCelebration = true;
  override isClickMaskerToClose = false;
  private _params!: TrialBossChallSuccViewVo;
  /**
   * Set once a close has ended the fight. initRunData resets it, so the view can be opened again.
   */
  private _isClose = false;
  private _boxTw: Tween | null = null;

  override get animatedNodes(): readonly Node[] {
    return super.animatedNodes.filter(({ name }) => name !== 'backdrop');
  }

  private get bar(): commonProgressBar {
    return this.component('damage_pro_bar', commonProgressBar);
  }

  override initRunData(params: TrialBossChallSuccViewVo): void {
    this._params = params;
    this._isClose = false;
  }

  override addEvents(): void {
    this.onTap('confirm_btn', this.close);
  }

  override updateView({ module }: TrialBossChallSuccViewVo): void {
    const { battle, foughtBoss, foughtBossTargets } = bossModuleOf(module);
    this.bar.init(0, 0);
    // Without a fight there is nothing to show. The close still goes through onClose, so endFight
    // and clearFight run in this case, too.
    if (!battle || !foughtBoss) {
      this.close();
      return;
    }
    AudioMgr.Ins.playSound(AudioConfig.Battle_Win);
    this.component('model', HeroDynamicModel).code = bossHeroOf(foughtBoss)?.code ?? 0;
    this.label('box_num_lb').string = '0';
    this._playProBarAni(battle.hurt, foughtBossTargets);
    const rewards = EntityDataParser.Ins.getRewardFromSClientReward(battle.clientReward)?.rewardList.entites ?? [];
    this.node('reward_list').active = rewards.length > 0;
    this.node('tip_lb').active = rewards.length === 0;
    this.component('reward_list', ListView).dataProvider = [...rewards];
    this._playEff();
  }

  override onClose(): void {
    this._boxTw?.stop();
    this._boxTw = null;
    for (const name of EFFECTS) {
      const effect = this.component(name, GameSpine);
      // Removed so that a title animation completing late can't switch the other effects on again.
      effect.setCompleteListener(null);
      effect.node.active = false;
    }
    // The animation cleanup above may run repeatedly, but the fight must end only once per
    // opening.
    if (this._isClose) return;
    this._isClose = true;
    bossModuleOf(this._params.module).endFight();
    // Clears both modules, whichever boss was fought, and only after endFight.
    for (const module of [TrialBossModule.Ins, ServerBossModule.Ins]) module.clearFight();
  }

  /** Plays the title's animation first, then the other effects. */
  _playEff(): void {
    const [titleEffect, ...otherEffects] = EFFECTS.map((name) => this.component(name, GameSpine));
    titleEffect.node.active = true;
    for (const effect of otherEffects) effect.node.active = false;
    titleEffect.setCompleteListener(() => {
      for (const effect of otherEffects) {
        effect.node.active = true;
        effect.play(effect.defaultAnimation, true, true);
      }
    });
    titleEffect.play(titleEffect.defaultAnimation, false, true);
  }

  /** Fills the bar once for each reward reached, then up to the damage that counts towards the next reward. */
  private _playProBarAni(hurt: number, targets: readonly TargetRow[]): void {
    const { PRO_BAR_DO_DT, PRO_BAR_ROLLBACK_DT } = TrialBossChallSuccView;
    // A target equal to the damage counts as reached. The index lookup below relies on targets
    // being sorted by rising damage.
    const reachedTargets = targets.filter((target) => target.hurt <= hurt);
    // With targets 100, 300 and 600 and damage 450, two are reached and the next is 600. Past the
    // last target, its damage stays the maximum, so 700 is shown against 600. With no targets, the
    // damage is its own maximum.
    const nextTargetDamage = (targets[reachedTargets.length] ?? targets[targets.length - 1])?.hurt ?? hurt;
    const { bar } = this;
    const fillBar = (value: number, maxValue: number) => {
      bar.init(0, maxValue);
      bar.aniDuration = PRO_BAR_DO_DT;
      bar.curValue = value;
    };
    // Each reward takes 0.6 seconds: 0.4 to fill, then 0.2 before the next step. For two rewards,
    // fills start at 0 and 0.6, the count changes at 0.4 and 1.0, and the last fill, 450 of 600,
    // starts at 1.2.
    reachedTargets.forEach((target, i) => {
      const start = i * (PRO_BAR_DO_DT + PRO_BAR_ROLLBACK_DT);
      this.runLater(start, () => fillBar(target.hurt, target.hurt));
      this.runLater(start + PRO_BAR_DO_DT, () => this.showBoxCount(i + 1));
    });
    this.runLater(reachedTargets.length * (PRO_BAR_DO_DT + PRO_BAR_ROLLBACK_DT), () => fillBar(hurt, nextTargetDamage));
  }

  private showBoxCount(count: number): void {
    this.label('box_num_lb').string = String(count);
    const rewardBox = this.node('box_img');
    // Stops the previous tween, so that two never scale the box at once.
    this._boxTw?.stop();
    rewardBox.setScale(1.4, 1.4);
    this._boxTw = tween(rewardBox).to(0.2, { scaleX: 1, scaleY: 1 }, { easing: 'outBack' }).start();
  }
}
