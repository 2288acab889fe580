import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { HangUpLO } from '#config/tables/stage';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { bossOf, listStageRewards, listUpcomingBosses } from './bosses';

/** Shows the next bosses on wanted posters, with the rewards for beating them. */
@RefClass
export class HangupRewardPreviewView extends BasePanel {
  override readonly skinName = 'hangup/prefabs/view/hangupRewardPreviewView';
  private shownStage = 0;

  /** Only the wall takes part in the entrance animation. The title and the light have their own. */
  override get animatedNodes(): readonly Node[] {
    return super.animatedNodes.filter(({ name }) => name === 'wall');
  }

  override addEvents(): void {
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.showBosses);
  }

  override updateView(): void {
    this.shownStage = 0;
    this.component('sp_title', GameSpine).play('ui_jiangliyulan_1_01', false, true);
    this.showBosses();
  }

  /** Shows the next bosses again if the campaign has reached another stage while the view is open. */
  private showBosses(): void {
    const { sectionId = 1 } = HangUpModule.Ins.challengeInfo ?? {};
    if (sectionId === this.shownStage) return;
    this.shownStage = sectionId;
    const [next, ...laterBosses] = listUpcomingBosses(sectionId);
    this.node('next').active = next !== undefined;
    if (next) this.showNext(next, next.id - sectionId);
    this.component('bosses', ScrollerListComponent).dataProvider = laterBosses;
  }

  private showNext(stage: HangUpLO, stagesLeft: number): void {
    const { code, name } = bossOf(stage);
    this.component('boss', HeroDynamicModel).code = code;
    this.label('lb_stage').string = `第${stage.id}关`;
    this.label('lb_boss').string = name;
    this.label('lb_tip').string = stagesLeft > 0 ? `再闯${stagesLeft}关就能抓到它！` : '它就在眼前，拿下它！';
    this.component('bounty', ListView).dataProvider = listStageRewards(stage).map((entityLoader) => ({
      entityLoader,
    }));
  }
}
