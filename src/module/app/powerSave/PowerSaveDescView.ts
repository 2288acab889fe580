import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { TouchEvent } from '#engine/input/Touch';
import { HangUpModule, HangUpModuleEventType } from '../../hangUp/HangUpModule';

const slowFrameRate = 10;

/** A dark screen with few frames, while the campaign goes on. A touch ends it. */
@RefClass
export class PowerSaveDescView extends BaseView {
  override skinName = 'powerSave/prefabs/view/powerSaveDescView';
  /** In few frames a slide would stutter. */
  override useDefaultAnimation = false;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;

  override addEvents(): void {
    const { frameRate } = engine;
    engine.frameRate = slowFrameRate;
    this.own(() => {
      engine.frameRate = frameRate;
    });
    this.listen(this.root!, TouchEvent.Start, this.close);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.updateView);
  }

  override updateView(): void {
    this.label('lb_progress').string = `极速推关中(${HangUpModule.Ins.challengeInfo?.sectionId ?? 1}关)...`;
  }
}
