import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import { BasePanel } from '#core/view/BasePanel';
import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { GameSpine } from '#extension/component/GameSpine';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { ResultTeam } from '../../battle/result/ResultTeam';
import { shakeOnImpact } from '../../battle/result/shakeOnImpact';
import { heroLoaderOf } from '../../common/hero/heroDisplay';
import { TeamFormationModule } from '../../formation/teams/TeamFormationModule';
import { type CanyonBattleResultViewVo, CanyonModule } from '../CanyonModule';

/** Maximum number of rewards in one row. */
const MAX_REWARDS_PER_ROW = 6;
/** Height of the background for one row of rewards, and for two rows. */
const [ONE_ROW_HEIGHT, TWO_ROW_HEIGHT] = [176, 276];

/** Shows how many waves a run has won, and its rewards. */
@RefClass
export class CanyonBattleResultView extends BasePanel<CanyonBattleResultViewVo> {
  override readonly skinName = 'canyon/prefabs/view/canyon_battle_result_view';
  override readonly isCelebration = true;
  override darkAlpha = 0;
  override isClickMaskerToClose = false;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  /** Empty, because the elements of this view have entrance animations of their own. */
  override get animatedNodes(): readonly Node[] {
    return [];
  }

  override addEvents(): void {
    this.onTap('comfirm_btn', this.leave);
  }

  override updateView(result: CanyonBattleResultViewVo): void {
    this.updateInfo(result);
  }

  override show(): void {
    shakeOnImpact(this);
  }

  updateInfo({ stageId, reward }: CanyonBattleResultViewVo): void {
    this.component('win_pack', ResultTeam).models = TeamFormationModule.Ins.getHeroes(Module.Canyon).map(
      (hero) => heroLoaderOf(hero).model,
    );
    this.component('img2', GameSpine).play('ui_shengli_1_01', false, true);
    this.component('img1', GameSpine).play('ui_shengli_1_02', true, true);
    this.component('ScrollView_reward', ScrollerListComponent).dataProvider = [...(reward ?? [])];
    this.node('gp_reward').active = (reward?.length ?? 0) > 0;
    this.node('reward_bg').height = (reward?.length ?? 0) > MAX_REWARDS_PER_ROW ? TWO_ROW_HEIGHT : ONE_ROW_HEIGHT;
    // A run that was lost in its first wave isn't a victory.
    const hasWon = stageId > 0;
    for (const name of ['img1', 'img2', 'trophy']) this.node(name).renderable = hasWon;
    this.label('pass_stage_tip_lb').string = hasWon ? `恭喜你本轮通关${stageId}波` : '没守住第一波，换个阵容再来吧';
    AudioMgr.Ins.playSound(hasWon ? AudioConfig.Battle_Win : AudioConfig.Battle_Fail);
  }

  /** Returns to the main screen of the canyon. */
  private leave(): void {
    this.close();
    CanyonModule.Ins.openCanyonMainView();
  }
}
