import { JsonAsset } from '#engine/assets/basicAssets';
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

/** Loads the behaviour trees that animate skills. Until they have loaded, only the results of skills are shown. */
@RefClass
export class SkillBTDataLoader extends Listener<Events<SkillBTDataLoaderEventType>> {
  static get Ins(): SkillBTDataLoader {
    return singleton(SkillBTDataLoader);
  }

  /** Path that was requested last. */
  private path = '';
  private isLoaded = false;

  /** Loads the trees once, although several features request them while the game starts. */
  loadConfig(path: string): void {
    if (path === this.path) return;
    this.path = path;
    ResourceManager.sInstance.load(path, JsonAsset, (_error, asset) => {
      if (path !== this.path) return;
      // Allows another attempt to load the trees.
      if (!asset) this.path = '';
      else {
        setSkillTrees(asset.json as SkillTrees);
        this.isLoaded = true;
        this.dispatchEvent(SkillBTDataLoaderEventType.Loaded);
      }
    });
  }

  /** Calls `done` when the trees have loaded. Call the returned function to cancel this. */
  whenLoaded(done: () => void): () => void {
    if (this.isLoaded) {
      done();
      return () => {};
    }
    const onLoaded = () => {
      this.removeListener(SkillBTDataLoaderEventType.Loaded, onLoaded);
      done();
    };
    this.addListener(SkillBTDataLoaderEventType.Loaded, onLoaded);
    this.loadConfig(ResPathUtils.getSkillPath('data'));
    return () => this.removeListener(SkillBTDataLoaderEventType.Loaded, onLoaded);
  }

  clear(): void {
    this.path = '';
    this.isLoaded = false;
    setSkillTrees({});
  }
}
