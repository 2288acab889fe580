import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { AudioMgr } from '#extension/audio/AudioMgr';
import type { DealOfflineHangUpR_HangUpSystem_S2C } from '#proxy/HangUpSystemProto';
import { splitIntoRows } from '../../common/reward/RewardRow';
import { EntityDataParser } from '../../entity/EntityDataParser';
import { HangUpModule } from '../HangUpModule';
import { createFlyingRewards } from '../result/HangupBattleResultRewardItem';
import { SOLDIER_COUNT } from './MarchCreeps';
import { MarchRide } from './MarchRide';

export interface AbsenceReport {
  readonly s2c: DealOfflineHangUpR_HangUpSystem_S2C;
  /** Stage that the campaign has reached. Defaults to the current one. */
  readonly stage?: number;
}

/** Shows how far the campaign went on while the player was away, and the rewards for it. */
@RefClass
export class HangupBattleOfflineRewardView extends BasePanel<AbsenceReport> {
  override readonly skinName = 'hangup/prefabs/view/hangupBattleOfflineRewardView';
  override isOpaque = true;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  private rewards: DealOfflineHangUpR_HangUpSystem_S2C['clientReward'];
  private readonly marchRide = new MarchRide(this, {
    onMount: () => this.setNodesActive(true, 'gp_top', 'gp_mid'),
    onSoldierHit: (soldierIndex) => this.showProgress(soldierIndex),
    onArrive: () => this.showRewards(),
  });

  /** The view has no common entrance animation, because it begins with the marshal's ride. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  override addEvents(): void {
    this.onTap('skip', () => this.marchRide.skip());
    this.onTap('blueButton', this.close);
  }

  override updateView({ s2c, stage = HangUpModule.Ins.challengeInfo?.sectionId ?? 0 }: AbsenceReport): void {
    const { sectionId: passedStages = 0, clientReward } = s2c;
    this.rewards = clientReward;
    this.label('lb_level1').string = `第${stage - passedStages}关`;
    this.label('lb_level2').string = `第${stage}关`;
    this.label('lb_desc2').string = `闯关进度：${passedStages}`;
    this.setNodesActive(false, 'gp_top', 'gp_mid', 'gp_reward', 'gp_bottom');
    this.setNodesActive(true, 'hint');
    this.showProgress(-1);
    this.marchRide.startRide();
  }

  private setNodesActive(on: boolean, ...names: string[]): void {
    for (const name of names) this.node(name).active = on;
  }

  /**
   * Lights the paw prints that lead to the new stage, in proportion to the number of soldiers hit. `soldierIndex` is
   * the index of the soldier that was hit last.
   */
  private showProgress(soldierIndex: number): void {
    const { children: pawPrints } = this.node('poList');
    const litCount = Math.ceil(((soldierIndex + 1) / SOLDIER_COUNT) * pawPrints.length);
    for (const [i, pawPrint] of pawPrints.entries()) {
      this.sprite(pawPrint.name).source = `hangup/ui/lxcg_img_gqdian${i < litCount ? '2' : ''}`;
    }
  }

  private showRewards(): void {
    const loaders = EntityDataParser.Ins.getRewardFromSClientReward(this.rewards)?.rewardList.entites ?? [];
    this.showProgress(SOLDIER_COUNT - 1);
    this.setNodesActive(true, 'gp_top', 'gp_mid', 'gp_bottom');
    this.setNodesActive(false, 'hint');
    this.setNodesActive(loaders.length > 0, 'gp_reward');
    this.component('ScrollView_reward', ScrollerListComponent).dataProvider = splitIntoRows(
      createFlyingRewards(loaders),
    );
    AudioMgr.Ins.playSound(AudioConfig.Reward);
  }
}
