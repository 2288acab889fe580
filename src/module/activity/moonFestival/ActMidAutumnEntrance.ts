/*
 * Shows the entrance with one plate for the tree and one for the moon cakes, each with a red dot
 * and a line about its progress. Tapping a plate opens the view of its activity. Both progress
 * texts are computed anew from the module's data when the view updates, after each data update,
 * and at regular intervals.
 */
import { NoticeType } from '#core/notice/NoticeType';
import { RefClass } from '#engine/base/ClassUtils';
import { tween } from '#engine/tween/Tween';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getNextPresent } from '#rules/activities/moonCakes';
import { EntityDataLoader } from '../../entity/EntityDataLoader';
import { ActivityModule } from '../common/ActivityModule';
import { ActivityModuleEventType } from '../common/ActivityModuleEventType';
import { ActivityBaseView } from '../common/page/ActivityBaseView';
import { countHarvestableCakes } from './ActConfigMoon';

/**
 * The keys are parts of node names, such as btn_tree and dish_tree, so they have to match the
 * prefab.
 */
const ACTIVITIES = { tree: Code.CutDownTrees, cake: Code.MoonCakeEating } as const;

/**
 * Entrance to both activities of the moon festival: the tree and the moon cakes. It closes when the activity with the
 * tree ends.
 */
@RefClass
export class ActMidAutumnEntrance extends ActivityBaseView<Code.CutDownTrees> {
  override readonly skinName = 'activity/prefabs/views/ActMidAutumnEntrance';
  override code = Code.CutDownTrees as const;
  override isOpaque = true;

  override addEvents(): void {
    super.addEvents();
    this.onTap('btn_close', this.close);
    for (const [name, code] of Object.entries(ACTIVITIES)) {
      this.onTap(`btn_${name}`, () => this.openActivity(name, code));
      this.showNotice(NoticeType.makeActivityType(code), `btn_${name}`, { x: 140, y: 42 });
    }
    this.listen(ActivityModule.Ins, ActivityModuleEventType.DATA_UPDATE, () => this.runOnNextFrame(this.showProgress));
    // Cakes ripen with time alone, without any data update, so the texts also need a regular
    // refresh.
    this.runEvery(30, this.showProgress);
  }

  override updateView(): void {
    this.decorateTimer(this.label('lb_time'));
    this.showProgress();
  }

  /** Lifts the plate, then opens its activity. */
  private openActivity(name: string, code: Code): void {
    const plate = this.node(`dish_${name}`);
    const { y } = plate;
    tween(plate)
      .to(0.1, { y: y + 12 }, { easing: 'outQuad' })
      .call(() => ActivityModule.Ins.openViewByCode(code))
      .to(0.2, { y })
      .start();
  }

  private showProgress(): void {
    const harvestable = countHarvestableCakes();
    this.label('lb_tree').string = harvestable > 0 ? `可收获${harvestable}个月饼` : '月饼还在长';
    this.label('lb_cake').string = this.getNextRewardText();
  }

  private getNextRewardText(): string {
    const { Ins } = ActivityModule;
    const [content, data] = [Ins.getContent(ACTIVITIES.cake), Ins.getData(ACTIVITIES.cake)];
    const next = content && data && getNextPresent(content, data);
    if (!next) return '奖励已全部领取';
    const [, points, [[type, code]]] = next;
    const name = EntityDataLoader.Ins.getDataLoaderByTypeCode(type, code)?.name ?? '奖励';
    // With a threshold of 50 and a grade of 30, the text says that 20 points are missing. At
    // exactly 50 the reward counts as reached and is shown as ready to claim.
    return points > data.grade ? `还差${points - data.grade}积分得${name}` : `可领取${name}`;
  }
}
