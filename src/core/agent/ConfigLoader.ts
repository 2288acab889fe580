/*
 * Loads the table assets listed in `loadPaths` when the scene starts, reads the preload and main
 * tables from them and then asks for the skill data. If the page provides `loadMain`, that
 * function and the `resources` bundle have to finish first. The frame methods only pass the
 * elapsed time on to `UpdateMgr`.
 */
import { BytesAsset } from '#engine/assets/basicAssets';
import { RefClass } from '#engine/base/ClassUtils';
import { Component } from '#engine/scene/Component';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { UpdateMgr } from '#extension/time/UpdateMgr';
import { GameHooks } from './GameHooks';
import { parseMainTables, parsePreloadTables } from './tableAssets';

const READ_BUDGET = 600000;

/** Component that reads the tables in a scene without a login. */
@RefClass
export class ConfigLoader extends Component {
  loadPaths: string[] = [];
  /** Called after each asset whose tables have been read. */
  loadFinish: () => void = () => {};

  override start(): void {
    const { loadMain } = globalThis;
    if (loadMain) loadMain(() => ResourceManager.sInstance.loadBundle('resources', () => this._startLoadConifg()));
    else this._startLoadConifg();
  }

  override update(dt: number): void {
    UpdateMgr.Ins.onUpdate(dt);
  }

  override lateUpdate(dt: number): void {
    UpdateMgr.Ins.onLateUpdate(dt);
  }

  private _startLoadConifg(): void {
    ResourceManager.sInstance.loadList(this.loadPaths, BytesAsset, (_, loaded) => {
      if (loaded) this.localDataLDoneHandler(loaded);
    });
  }

  private localDataLDoneHandler(loaded: readonly BytesAsset[]): void {
    loaded.forEach((asset, index) => {
      // Relies on `loaded` having the same order as `loadPaths`, since only the path tells which
      // kind of tables an asset holds.
      const path = this.loadPaths[index];
      if (path.endsWith('/preload_config') && parsePreloadTables(asset)) this.loadFinish();
      // A path ending in `/preload_config` doesn't match here, because `_` and not `/` precedes
      // `config`. The main tables are read asynchronously, and the skill data is requested without
      // waiting for them.
      if (path.endsWith('/config'))
        void parseMainTables(asset, READ_BUDGET).then((isRead) => isRead && this.loadFinish());
    });
    GameHooks.Ins.loadSkillData(ResPathUtils.getSkillPath('data'));
  }
}
