import { type BossModuleId, bossHeroOf } from '#config/challenges/bosses';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { ROLE_ACTION } from '#extension/component/modelEnums';
import { TimeMgr } from '#extension/time/TimeMgr';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { CheeringTeam } from '../../growth/parcel/CheeringTeam';
import { bossModuleOf } from '../bossModules';
import { showBossModel } from '../showBossModel';

export interface TrialBossNewRecordViewVo {
  readonly module: BossModuleId;
}

/** Shown when the player has done more damage to a boss than ever before. */
@RefClass
export class TrialBossNewRecordView extends BasePanel<TrialBossNewRecordViewVo> {
  override readonly skinName = 'trial_boss/prefabs/view/trial_boss_new_record_view';
  override readonly isCelebration = true;
  override openSound = AudioConfig.LevelUp;
  private module!: BossModuleId;

  override get animatedNodes(): readonly Node[] {
    return super.animatedNodes.filter(({ name }) => name !== 'backdrop');
  }

  override initRunData({ module }: TrialBossNewRecordViewVo): void {
    this.module = module;
  }

  override addEvents(): void {
    this.onTap('touch_layer', this.close);
  }

  override updateView({ module }: TrialBossNewRecordViewVo): void {
    const { battle, foughtBoss } = bossModuleOf(module);
    const boss = bossHeroOf(foughtBoss);
    const model = this.component('model', HeroDynamicModel);
    if (boss) showBossModel(model, boss, 1.1);
    // The boss plays its defeat animation.
    model.spine.playOnceAction(ROLE_ACTION.SW, null, false);
    this.component('pack', CheeringTeam).showTeam();
    this.label('damage_lb').string = NumberFormatUtils.formatNumStyle1(battle?.hurt ?? 0);
  }

  /**
   * Opens the result whenever this view closes. Waits a frame, because an action that closes all views would close the
   * result, too.
   */
  override onClose(): void {
    const { module } = this;
    TimeMgr.Ins.callFew(() => bossModuleOf(module).showRewardView());
  }
}
