import type { Asset } from '#engine/assets/Asset';
import { Prefab } from '#engine/layout/Prefab';
import { type AssetSource, assetSourceOf } from '#extension/component/AssetSlot';
import { skeletonSourceOf } from '#extension/component/loadSkeleton';
import { MODEL_QUALITY } from '#extension/component/modelEnums';
import { ResourceManager } from '#extension/resource/ResourceManager';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { TimeMgr } from '#extension/time/TimeMgr';
import type { BattleEntity_BattleDef_S2C } from '#proxy/BattleDefProto';
import type { BattleEntityData } from '#rules/battle/BattleEntityData';
import { BattleUtils } from '#rules/battle/BattleUtils';
import type { BattleVo } from '#rules/battle/BattleVo';
import { getCommonEffects } from '#rules/battle/effectOf';
import { effectsOfSkill } from '#rules/battle/skillTrees';
import { BattlePathUtils } from './effects/BattlePathUtils';
import { SkillBTDataLoader } from './SkillBTDataLoader';

/** Maximum number of seconds that a fight waits for its files. On a slow connection it starts without some of them. */
const LOAD_TIMEOUT = 6;

const skeletonSource = skeletonSourceOf(MODEL_QUALITY.NORMAL);
const prefabSource = assetSourceOf(Prefab);

/**
 * Loads the files of a fight before it begins, so that the first hit doesn't stutter. Keeps them until the next fight.
 */
export class FightAssetLoader {
  private heldAssets: Asset[] = [];
  private readonly pendingLoads = new Set<number>();
  private timer = 0;
  private stopWaiting = () => {};
  private onProgress: ((share: number) => void) | null = null;

  get isComplete(): boolean {
    return this.onProgress === null;
  }

  /** Loads the files of a fight. `onProgress` gets the loaded ratio, from 0 to 1, and always gets 1 at the end. */
  load(record: BattleVo, onProgress: (share: number) => void): void {
    this.stop();
    this.onProgress = onProgress;
    this.timer = TimeMgr.Ins.callLater(LOAD_TIMEOUT, () => this.finishLoading());
    // The names of the effects are in the behaviour trees of the skills.
    this.stopWaiting = SkillBTDataLoader.Ins.whenLoaded(() => this.loadFiles(record));
  }

  /** Loads the files of the next fight in the background. */
  preloadFighters(fighters: readonly BattleEntity_BattleDef_S2C[]): void {
    const { models, effects } = filesOf(fighters, []);
    for (const path of models) if (!skeletonSource.find(path)) skeletonSource.load(path, () => {});
    for (const path of effects) if (!prefabSource.find(path)) prefabSource.load(path, () => {});
  }

  /** Stops waiting, so that the fight starts with the files that have loaded. */
  finishLoading(): void {
    const { onProgress } = this;
    this.stop();
    onProgress?.(1);
  }

  releaseAssets(): void {
    this.stop();
    ResourceManager.sInstance.uncacheAsset(this.heldAssets);
    this.heldAssets = [];
  }

  private loadFiles(record: BattleVo): void {
    const previousAssets = this.heldAssets;
    this.heldAssets = [];
    const fighters = [...record.teams].flatMap(({ entities }) => [...entities]);
    const { models, effects } = filesOf(fighters, record.aiEntitys);
    for (const path of models) this.loadFile(path, skeletonSource);
    for (const path of effects) this.loadFile(path, prefabSource);
    // The files of the last fight are released only now, so that files needed by both fights stay loaded.
    ResourceManager.sInstance.uncacheAsset(previousAssets);
    if (this.pendingLoads.size === 0) this.finishLoading();
  }

  private loadFile(path: string, source: AssetSource<Asset>): void {
    const loadedAsset = source.find(path);
    if (loadedAsset) {
      this.holdAsset(loadedAsset);
      return;
    }
    const id = source.load(path, (_error, asset) => {
      this.pendingLoads.delete(id);
      if (asset) this.holdAsset(asset);
      if (this.pendingLoads.size === 0) this.finishLoading();
      else this.onProgress?.(this.heldAssets.length / (this.heldAssets.length + this.pendingLoads.size));
    });
    this.pendingLoads.add(id);
  }

  private holdAsset(asset: Asset): void {
    ResourceManager.sInstance.cacheAsset(asset);
    this.heldAssets.push(asset);
  }

  private stop(): void {
    for (const id of this.pendingLoads) ResourceManager.sInstance.stopLoad(id);
    this.pendingLoads.clear();
    this.stopWaiting();
    TimeMgr.Ins.remove(this.timer);
    this.onProgress = null;
  }
}

function filesOf(fighters: readonly BattleEntity_BattleDef_S2C[], aiEntitys: readonly BattleEntityData[]) {
  const models = fighters.map(({ code, dermaCode }) => BattleUtils.getAvatarCfg(code, dermaCode)?.model);
  const skills = [...fighters.flatMap(({ skills: own }) => [...own]), ...aiEntitys.flatMap(({ skillLst }) => skillLst)];
  return {
    models: new Set(
      [...models, ...aiEntitys.map(({ model }) => model)].flatMap((model) =>
        model ? ResPathUtils.getCharacterPath(model) : [],
      ),
    ),
    effects: new Set(
      [...getCommonEffects(), ...skills.flatMap(effectsOfSkill)].map(BattlePathUtils.getSkillEffectPath),
    ),
  };
}
