import { UIMgr } from '#core/manager/UIMgr';
import { SDKMgr } from '#core/sdk/SDKMgr';
import { BasePopView } from '#core/tip/BasePopView';
import { PerformType } from '#define/PerformType';
import { RefClass } from '#engine/base/ClassUtils';
import { clock } from '#engine/frame/Clock';
import { EngineEvent, engine } from '#engine/frame/Engine';
import { pointer } from '#engine/input/Pointer';
import type { Node } from '#engine/scene/Node';
import { UILayerType } from '#extension/view/layers';
import { SettingModule } from '../setting/SettingModule';
import { PowerSaveDescView } from './PowerSaveDescView';

/** Invisible view that starts power saving when the screen hasn't been touched for a while. */
@RefClass
export class PowerSavePanel extends BasePopView {
  override readonly skinName = 'powerSave/prefabs/view/powerSavePanel';
  /** Time at which the game was opened or last came back to the foreground, in milliseconds. */
  private lastShownTime = 0;

  override init(root: Node, isWindow = true): void {
    super.init(root, isWindow);
    this.isBlockInputEvents = false;
  }

  override addEvents(): void {
    this.resetIdleTime();
    this.listen(engine.events, EngineEvent.Show, this.resetIdleTime);
    this.runEvery(1, this.checkIdle);
  }

  private resetIdleTime(): void {
    this.lastShownTime = clock.now();
  }

  private checkIdle(): void {
    const seconds = Number(SDKMgr.Ins.getPerformConfig(PerformType.PowerSaveTime, SettingModule.Ins.powerSaveIdleTime));
    const idleMilliseconds = clock.now() - Math.max(this.lastShownTime, pointer.lastDownTime);
    if (seconds > 0 && idleMilliseconds >= seconds * 1000) UIMgr.Ins.open(PowerSaveDescView, UILayerType.SideCover);
  }
}
