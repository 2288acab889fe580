/*
 * Loads the tree of a story, runs it frame by frame and reports the end through onEnd. A new story
 * first resets the blackboard, the stage and the HUD, then waits for the tree to load. Until then
 * update does nothing. The end comes either from a finished tree or from the skip button.
 */
import { RefClass } from '#engine/base/ClassUtils';
import { BaseComponent } from '#extension/component/BaseComponent';
import { BtnEventType, type GameButton } from '#extension/component/GameButton';
import { ResourceManager } from '#extension/resource/ResourceManager';
import type { BehaviorTreePlayer } from '#rules/behaviorTree/BehaviorTreePlayer';
import { createParser } from '#rules/behaviorTree/defineNodeType';
import { StoryBlackboard } from './StoryBlackboard';
import { StoryBuilderMgr } from './StoryBuilderMgr';
import type { StoryHUD } from './StoryHUD';
import type { StoryStage } from './StoryStage';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    StoryMain: StoryMain;
  }
}

/** Plays the behaviour tree of a story on the stage. */
@RefClass
export class StoryMain extends BaseComponent {
  hud!: StoryHUD;
  stage!: StoryStage;
  btn_skip!: GameButton;
  /** Called when the story has ended or was skipped. */
  onEnd: () => void = () => {};
  blackboard!: StoryBlackboard;
  private loadId = 0;
  private isPlaying = false;

  get behaviorTree(): BehaviorTreePlayer {
    return this.blackboard.behaviorTree;
  }

  override onLoad(): void {
    this.blackboard = new StoryBlackboard(this.hud, this.stage);
  }

  override onEnable(): void {
    this.listen(this.btn_skip, BtnEventType.OnTouchTap, this.skip);
  }

  override update(dt: number): void {
    if (!this.isPlaying) return;
    this.behaviorTree.update(dt);
    if (this.behaviorTree.isDone) this.endStory();
  }

  /** Starts a story. If another one is still playing, it is stopped. */
  pushStoryID(storyId: number): void {
    // Has to run before the new load, because it stops the old one through loadId, which is
    // overwritten below.
    this.clear();
    this.stage.clear();
    this.hud.clear();
    this.loadId = StoryBuilderMgr.Ins.loadStoryTree(storyId, (tree) => {
      if (tree) this.behaviorTree.add(createParser(tree, this.blackboard));
      else this.logError(`Story ${storyId} doesn't exist or can't be loaded.`);
      // Set after a failed load too, because update ends the story only while this is true.
      // Otherwise onEnd would not be called until the player skips.
      this.isPlaying = true;
    });
  }

  clear(): void {
    ResourceManager.sInstance.stopLoad(this.loadId);
    this.isPlaying = false;
    this.blackboard.clear();
  }

  private skip(): void {
    this.blackboard.skip();
    this.endStory();
  }

  private endStory(): void {
    // Reset before onEnd, so that a story started inside the callback isn't switched off again
    // afterwards.
    this.isPlaying = false;
    this.onEnd();
  }
}
