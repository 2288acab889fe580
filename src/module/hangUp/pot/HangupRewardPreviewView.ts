import { ListView } from '#component/list/ListView';
import { ScrollerListComponent } from '#component/list/ScrollerListComponent';
import type { HangUpLO } from '#config/tables/stage';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { GameSpine } from '#extension/component/GameSpine';
import { HeroDynamicModel } from '../../common/hero/HeroDynamicModel';
import { HangUpModule, HangUpModuleEventType } from '../HangUpModule';
import { bossOf, bountyOf, comingBosses } from './bosses';

/** The bosses on the way are wanted, and this is what the player gets for each. */
@RefClass
export class HangupRewardPreviewView extends BasePanel {
  override skinName = 'hangup/prefabs/view/hangupRewardPreviewView';
  private shownStage = 0;

  /** Word and light have ways of their own to appear. */
  override get movingParts(): readonly Node[] {
    return super.movingParts.filter(({ name }) => name === 'wall');
  }

  override addEvents(): void {
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.showBosses);
  }

  override updateView(): void {
    this.shownStage = 0;
    this.component('sp_title', GameSpine).play('ui_jiangliyulan_1_01', false, true);
    this.showBosses();
  }

  /** The fights go on meanwhile. */
  private showBosses(): void {
    const { sectionId = 1 } = HangUpModule.Ins.challengeInfo ?? {};
    if (sectionId === this.shownStage) return;
    this.shownStage = sectionId;
    const [next, ...later] = comingBosses(sectionId);
    this.getElm('next')!.active = next !== undefined;
    if (next) this.showNext(next, next.id - sectionId);
    this.component('bosses', ScrollerListComponent).dataProvider = later;
  }

  private showNext(stage: HangUpLO, distance: number): void {
    const { code, name } = bossOf(stage);
    this.component('boss', HeroDynamicModel).code = code;
    this.label('lb_stage').string = `第${stage.id}关`;
    this.label('lb_boss').string = name;
    this.label('lb_tip').string = distance > 0 ? `再闯${distance}关就能抓到它！` : '它就在眼前，拿下它！';
    this.component('bounty', ListView).dataProvider = bountyOf(stage).map((entityLoader) => ({ entityLoader }));
  }
}
