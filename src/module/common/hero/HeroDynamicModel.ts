import { heroCodeOf } from '#config/tables/creep';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { type MODEL_QUALITY, ROLE_ACTION } from '#extension/component/modelEnums';
import { RoleSpine } from '#extension/component/RoleSpine';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { heroLoaderOf } from './heroDisplay';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    HeroDynamicModel: HeroDynamicModel;
  }
}

/** Actions that an idle hero performs in turn. */
const IDLE_ACTIONS = [ROLE_ACTION.QZ, ROLE_ACTION.GJ, ROLE_ACTION.JN];

/** Model of a hero who performs an action now and then, and reacts to taps. */
@RefClass
export class HeroDynamicModel extends BaseComponent {
  /** Width that layouts reserve for a model, in pixels. */
  static readonly MODEL_WIDTH = 220;

  /** Node that receives the taps on the hero. */
  touchRectNode: Node | null = null;
  enableClickReact = false;
  /** Whether the hero only stands there, without performing actions by itself. */
  isStatic = false;
  /** Seconds between two actions. */
  _actionChangeInterval = 6;
  private modelPath = '';
  private performedActionCount = 0;

  get spine(): RoleSpine {
    return this.getComponent(RoleSpine)!;
  }

  /** Code of a hero or of an enemy. */
  set code(code: number) {
    const loader = heroLoaderOf({ code: heroCodeOf(code) });
    this.model = loader.isKnown ? ResPathUtils.getCharacterPath(loader.model) : '';
  }

  get model(): string {
    return this.modelPath;
  }

  set model(path: string) {
    this.modelPath = path;
    this.spine.replace(path);
  }

  get qualityLevel(): MODEL_QUALITY {
    return this.spine.qualityLevel;
  }

  set qualityLevel(quality: MODEL_QUALITY) {
    this.spine.qualityLevel = quality;
  }

  override onEnable(): void {
    const button = this.enableClickReact ? this.touchRectNode?.getComponent(GameButton) : undefined;
    if (button) this.listen(button, BtnEventType.OnTouchTap, this.performNextAction);
    if (!this.isStatic) this.runEvery(this._actionChangeInterval, this.performNextAction);
  }

  setLoadCompletedHandle(handle: () => void): void {
    this.spine.setLoadCompletedHandle(handle);
  }

  removeLoadCompletedHandle(): void {
    this.spine.removeLoadCompletedHandle();
  }

  stopVoice(): void {
    AudioMgr.Ins.stopVoice();
  }

  /** Performs the next action for which the model has an animation. Enemies don't have all of them. */
  performNextAction(): void {
    const actions = IDLE_ACTIONS.filter((action) => this.spine.skeletonData?.animations.has(action));
    if (actions.length > 0) this.spine.playOnceAction(actions[this.performedActionCount++ % actions.length]);
  }

  cheer(): void {
    this.spine.playOnceAction(ROLE_ACTION.QZ);
  }
}
