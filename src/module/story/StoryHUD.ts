import { StorySubLO } from '#config/tables/notice';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import { ResourceManager } from '#extension/resource/ResourceManager';
import type { StoryDialogue } from './StoryDialogue';
import type { StoryStage } from './StoryStage';
import type { StoryTitle } from './StoryTitle';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    StoryHUD: StoryHUD;
  }
}

/** Seconds after which the stage is shown even if some resources are still loading. */
const MAX_LOADING_SECONDS = 4;

/** Everything in front of the stage: the black mask, the black bars, the chapter title and the dialogue box. */
@RefClass
export class StoryHUD extends BaseComponent {
  stage!: StoryStage;
  masker!: Node;
  top_black!: Node;
  bottom_black!: Node;
  chapter!: StoryTitle;
  dialogue!: StoryDialogue;

  override onEnable(): void {
    this.clear();
  }

  /** Restores the black screen with which each story begins. */
  clear(): void {
    this.dialogue.clear();
    this.stage.node.renderable = false;
    this.masker.opacity = 255;
    this.chapter.node.opacity = this.top_black.opacity = this.bottom_black.opacity = 0;
  }

  /** Makes the stage visible once its resources have loaded. The black mask may still cover it. */
  playStage(done: () => void): void {
    let waitedSeconds = 0;
    const timer = this.runEvery(0.1, () => {
      waitedSeconds += 0.1;
      if (ResourceManager.sInstance.pendingCount > 0 && waitedSeconds < MAX_LOADING_SECONDS) return;
      this.stopTimer(timer);
      this.stage.node.renderable = true;
      done();
    });
  }

  playDialogue(lineId: number, choices: readonly number[], action: string, onAnswer: (line: number) => void): void {
    this.dialogue.show(lineId, choices, action, onAnswer);
  }

  setFullBlackOpacity(from: number, to: number, seconds: number): void {
    this.fade(this.masker, from, to, seconds);
  }

  setBlackOpacity(from: number, to: number, seconds: number): void {
    this.fade(this.top_black, from, to, seconds);
    this.fade(this.bottom_black, from, to, seconds);
  }

  setChapterNameOpacity(lineId: number, to: number, seconds: number): void {
    const row = StorySubLO.get(lineId);
    const { node } = this.chapter;
    if (to > 0) this.chapter.revealText(row?.npcName ?? '', row?.content ?? '', seconds, this.stage.clock);
    else this.chapter.lightUp(seconds, this.stage.clock);
    this.fade(node, node.opacity / 255, to, to > 0 ? seconds / 4 : seconds);
  }

  private fade(node: Node, from: number, to: number, seconds: number): void {
    const { clock } = this.stage;
    clock.stopTweensOf(node);
    node.opacity = 255 * from;
    tween(node)
      .to(seconds, { opacity: 255 * to })
      .start(clock);
  }
}
