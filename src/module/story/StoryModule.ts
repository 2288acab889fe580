import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { StoryMgr } from './StoryMgr';

/** No story outlives the stay in the game. */
@MVCRegister
@RefClass
export class StoryModule extends BaseModule {
  static get Ins(): StoryModule {
    return singleton(StoryModule);
  }

  override onExitGame(): void {
    StoryMgr.Ins.stop();
  }
}
