import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import { TouchEvent } from '#engine/input/Touch';
import { tween } from '#engine/tween/Tween';
import { HangUpModule, HangUpModuleEventType } from '../../hangUp/HangUpModule';

const SLOW_FRAME_RATE = 10;
/** Seconds between two breaths of the sleeping pup. */
const BREATH_INTERVAL = 4;

/** Power-saving screen: dark, at a low frame rate. Shows a bone for each stage passed meanwhile. Closes on a touch. */
@RefClass
export class PowerSaveDescView extends BaseView {
  override readonly skinName = 'powerSave/prefabs/view/powerSaveDescView';
  override usesFadeAnimation = true;
  override ignoreWidgetTopAdjust = true;
  override ignoreWidgetBottomAdjust = true;
  private stageAtStart = 0;

  override initRunData(): void {
    this.stageAtStart = this.stage;
  }

  override addEvents(): void {
    this.runEvery(BREATH_INTERVAL, this.animateBreath);
    this.listen(this.root!, TouchEvent.Start, this.close);
    this.listen(HangUpModule.Ins, HangUpModuleEventType.ChallengeInfoUpdate, this.updateView);
  }

  /** Lowers the frame rate only now, as the view would fade in jerkily otherwise. */
  override onOpenAnimationCompleted(): void {
    const { frameRate } = engine;
    engine.frameRate = SLOW_FRAME_RATE;
    this.addCleanup(() => {
      engine.frameRate = frameRate;
    });
  }

  override updateView(): void {
    const { stage } = this;
    this.label('lb_progress').string = `极速推关中(${stage}关)...`;
    for (const [i, bone] of this.node('bones').children.entries()) bone.active = i < stage - this.stageAtStart;
  }

  private get stage(): number {
    return HangUpModule.Ins.challengeInfo?.sectionId ?? 1;
  }

  private animateBreath(): void {
    tween(this.node('sleeper')).to(0.5, { scaleY: 0.84 }).to(0.5, { scaleY: 0.8 }).start();
  }
}
