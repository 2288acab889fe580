import { JsonAsset } from '#engine/assets/basicAssets';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BtNodeVo } from '#rules/behaviorTree/defineNodeType';

/**
 * Loads the behaviour trees of stories. They are only loaded when a story starts, because few players see a story in a
 * session.
 */
@RefClass
export class StoryBuilderMgr {
  static get Ins(): StoryBuilderMgr {
    return singleton(StoryBuilderMgr);
  }

  /**
   * Loads the behaviour tree of a story and passes it to `done`. If there is no such story or loading fails, `done`
   * gets undefined. Returns an id with which the loading can be stopped.
   */
  loadStoryTree(storyId: number, done: (tree: BtNodeVo | undefined) => void): number {
    const path = ResPathUtils.getStoriesPathPath('data');
    return ResourceManager.sInstance.load(path, JsonAsset, (_error, asset) => {
      const trees = asset?.json as Readonly<Record<number, BtNodeVo>> | undefined;
      done(trees?.[storyId]);
    });
  }
}
