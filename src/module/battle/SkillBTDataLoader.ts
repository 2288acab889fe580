import { JsonAsset } from '#engine/assets/plain';
import { RefClass } from '#engine/base/ClassUtils';
import { singleton } from '#extension/base/singleton';
import { Listener } from '#extension/event/Listener';
import type { Events } from '#extension/event/withEvents';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { type SkillTrees, setSkillTrees } from '#rules/battle/skillTrees';

export enum SkillBTDataLoaderEventType {
  Loaded = 0,
}

/** Loads the trees that show skills. Until they are there, skills only show their results. */
@RefClass
export class SkillBTDataLoader extends Listener<Events<SkillBTDataLoaderEventType>> {
  static get Ins(): SkillBTDataLoader {
    return singleton(SkillBTDataLoader);
  }

  /** What was asked for last. */
  private path = '';
  private isLoaded = false;

  /** Several ask for it while the game starts: it loads once. */
  loadConfig(path: string): void {
    if (path === this.path) return;
    this.path = path;
    ResourceManager.sInstance.load(path, JsonAsset, (_error, asset) => {
      if (path !== this.path) return;
      // It can be asked for again.
      if (!asset) this.path = '';
      else {
        setSkillTrees(asset.json as SkillTrees);
        this.isLoaded = true;
        this.dispatchEvent(SkillBTDataLoaderEventType.Loaded);
      }
    });
  }

  /** Calls back when the trees are there, unless the result was called before. */
  whenLoaded(done: () => void): () => void {
    if (this.isLoaded) {
      done();
      return () => {};
    }
    const hear = () => {
      this.removeListener(SkillBTDataLoaderEventType.Loaded, hear);
      done();
    };
    this.addListener(SkillBTDataLoaderEventType.Loaded, hear);
    this.loadConfig(ResPathUtils.getSkillPath('data'));
    return () => this.removeListener(SkillBTDataLoaderEventType.Loaded, hear);
  }

  clear(): void {
    this.path = '';
    this.isLoaded = false;
    setSkillTrees({});
  }
}
