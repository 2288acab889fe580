import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { StoryMain } from './StoryMain';

/** Seconds until the story begins: by then the view has come in. */
const delay = 0.5;

/** A film on the whole screen. Whoever wants a story played asks `StoryMgr`. */
@RefClass
export class StoryView extends BaseView<{ storyID?: number } | undefined> {
  override skinName = 'resources/prefabs/view/story/story_view';
  override isPlayDefaultCloseSound = false;
  override isOpaque = true;
  private story_main!: StoryMain;
  /** The story that waits to begin, 0 for none. */
  private _delayID = 0;
  private _delayHandle = 0;

  /** Only the darkness comes in; all else appears out of it. */
  override get movingParts(): readonly Node[] {
    return [this.getElm('masker')!];
  }

  override init(root: Node, isWindow?: boolean): void {
    super.init(root, isWindow);
    this.story_main = this.component('main', StoryMain);
    this.story_main.onEnd = () => this.close();
  }

  override updateView(data?: { storyID?: number }): void {
    if (!data?.storyID) return;
    this._delayID = data.storyID;
    if (!this._delayHandle) this._delayHandle = this.later(delay, this.player);
  }

  override onClose(): void {
    this._delayID = this._delayHandle = 0;
    this.story_main.clear();
  }

  private player(): void {
    if (this._delayID > 0) this.story_main.pushStoryID(this._delayID);
    this._delayID = this._delayHandle = 0;
  }
}
