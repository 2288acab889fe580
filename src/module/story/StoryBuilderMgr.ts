import { JsonAsset } from '#engine/assets/plain';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import type { BtNodeVo } from '#rules/tree/nodeKind';

/** Gets the trees of stories. Few players see one in a session, so they load when one is asked for. */
@RefClass
export class StoryBuilderMgr {
  static get Ins(): StoryBuilderMgr {
    return singleton(StoryBuilderMgr);
  }

  /** `done` gets nothing when there is no such story, or it can't be loaded now. Gives the id of the load. */
  build(storyId: number, done: (tree: BtNodeVo | undefined) => void): number {
    const path = ResPathUtils.getStoriesPathPath('data');
    return ResourceManager.sInstance.load(path, JsonAsset, (_error, asset) => {
      const trees = asset?.json as Readonly<Record<number, BtNodeVo>> | undefined;
      done(trees?.[storyId]);
    });
  }
}
