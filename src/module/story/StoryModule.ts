/*
 * Leaving the game closes the story view and drops the waiting stories, whose callbacks StoryMgr
 * still calls, so their callers aren't left waiting.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { BaseModule } from '#extension/module/BaseModule';
import { MVCRegister } from '#extension/module/ModuleMgr';
import { StoryMgr } from './StoryMgr';

/** Stops all stories when the player leaves the game. */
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
