import { UIMgr } from '#core/manager/UIMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';
import { UIEventType } from '#extension/view/BaseUIMgr';
import { UILayerType } from '#extension/view/layers';

export enum StoryMgrEventType {
  Start = 0,
  End = 1,
}

/**
 * Name of the view that plays stories. The view is loaded together with other screens, and a story that is requested
 * earlier waits for it.
 */
const STORY_VIEW = 'StoryView';

interface StoryRequest {
  storyId: number;
  done: () => void;
}

/** Plays stories one after another. */
@RefClass
export class StoryMgr extends Listener<Events<StoryMgrEventType, Record<StoryMgrEventType, [storyId: number]>>> {
  static get Ins(): StoryMgr {
    return singleton(StoryMgr);
  }

  /** Queue of requested stories. The first one is playing. */
  private readonly requests: StoryRequest[] = [];

  /**
   * Plays a story. Calls `done` exactly once, even if the story is skipped or can't start. If `storyId` is 0, there is
   * no story, and `done` is called at once.
   */
  play(storyId: number, done: () => void = () => {}): void {
    if (storyId === 0) done();
    else if (this.requests.push({ storyId, done }) === 1) this.startNextStory();
  }

  /** Ends the current story and removes all waiting stories from the queue. */
  stop(): void {
    const waitingRequests = this.requests.splice(1);
    UIMgr.Ins.close(STORY_VIEW);
    for (const { done } of waitingRequests) done();
  }

  private startNextStory(): void {
    const [{ storyId }] = this.requests;
    // Listens to both events, because the view ends with one of them: `Close` if it was open, or `OpenFail` if it
    // couldn't be opened.
    UIMgr.Ins.addListener(UIEventType.Close, this.onViewEnd, this);
    UIMgr.Ins.addListener(UIEventType.OpenFail, this.onViewEnd, this);
    UIMgr.Ins.open(STORY_VIEW, UILayerType.Story, { storyID: storyId });
    this.dispatchEvent(StoryMgrEventType.Start, storyId);
  }

  private onViewEnd(_type: UIEventType, [viewName]: [viewName: string]): void {
    if (viewName !== STORY_VIEW) return;
    UIMgr.Ins.removeListener(UIEventType.Close, this.onViewEnd, this);
    UIMgr.Ins.removeListener(UIEventType.OpenFail, this.onViewEnd, this);
    const { storyId, done } = this.requests.shift()!;
    if (this.requests.length > 0) this.startNextStory();
    this.dispatchEvent(StoryMgrEventType.End, storyId);
    done();
  }
}
