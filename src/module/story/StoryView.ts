import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { StoryMain } from './StoryMain';

/**
 * Seconds between the opening of the view and the beginning of the story. The view's entrance animation finishes in
 * this time.
 */
const START_DELAY = 0.5;

/** Full-screen view that plays a story. Use `StoryMgr` to open it. */
@RefClass
export class StoryView extends BaseView<{ storyID?: number } | undefined> {
  override readonly skinName = 'resources/prefabs/view/story/story_view';
  override isPlayDefaultCloseSound = false;
  override isOpaque = true;
  private story_main!: StoryMain;
  /** Id of the story that is about to begin; 0 for none. */
  private _delayID = 0;
  private _delayHandle = 0;

  /** Only the black mask takes part in the view's entrance animation. */
  override get animatedNodes(): readonly Node[] {
    return [this.node('masker')];
  }

  override init(root: Node, isWindow?: boolean): void {
    super.init(root, isWindow);
    this.story_main = this.component('main', StoryMain);
    this.story_main.onEnd = () => this.close();
  }

  override updateView(data?: { storyID?: number }): void {
    if (!data?.storyID) return;
    this._delayID = data.storyID;
    if (!this._delayHandle) this._delayHandle = this.runLater(START_DELAY, this.player);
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
