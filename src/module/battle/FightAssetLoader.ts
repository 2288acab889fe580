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
import { commonEffects } from '#rules/battle/effectOf';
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
  private held: Asset[] = [];
  private readonly loads = new Set<number>();
  private timer = 0;
  private stopWaiting = () => {};
  private onStep: ((share: number) => void) | null = null;

  get isComplete(): boolean {
    return this.onStep === null;
  }

  /**
   * `onProgress` gets the loaded ratio, from 0 to 1. It always gets 1 in the end, and at once if nothing is missing.
   */
  load(record: BattleVo, onProgress: (share: number) => void): void {
    this.stop();
    this.onStep = onProgress;
    this.timer = TimeMgr.Ins.callLater(LOAD_TIMEOUT, () => this.finish());
    // The names of the effects are in the behaviour trees of the skills.
    this.stopWaiting = SkillBTDataLoader.Ins.whenLoaded(() => this.gather(record));
  }

  /** Loads the files of the next fight in the background. */
  expect(fighters: readonly BattleEntity_BattleDef_S2C[]): void {
    const { models, effects } = filesOf(fighters, []);
    for (const path of models) if (!skeletonSource.find(path)) skeletonSource.load(path, () => {});
    for (const path of effects) if (!prefabSource.find(path)) prefabSource.load(path, () => {});
  }

  /** Stops waiting, so that the fight starts with the files that have loaded. */
  finish(): void {
    const { onStep: onProgress } = this;
    this.stop();
    onProgress?.(1);
  }

  release(): void {
    this.stop();
    ResourceManager.sInstance.uncacheAsset(this.held);
    this.held = [];
  }

  private gather(record: BattleVo): void {
    const previousAssets = this.held;
    this.held = [];
    const fighters = [...record.teams].flatMap(({ entities }) => [...entities]);
    const { models, effects } = filesOf(fighters, record.aiEntitys);
    for (const path of models) this.ask(path, skeletonSource);
    for (const path of effects) this.ask(path, prefabSource);
    // Released only now, so that files used by both fights stay loaded.
    ResourceManager.sInstance.uncacheAsset(previousAssets);
    if (this.loads.size === 0) this.finish();
  }

  private ask(path: string, source: AssetSource<Asset>): void {
    const loadedAsset = source.find(path);
    if (loadedAsset) {
      this.hold(loadedAsset);
      return;
    }
    const id = source.load(path, (_error, asset) => {
      this.loads.delete(id);
      if (asset) this.hold(asset);
      if (this.loads.size === 0) this.finish();
      else this.onStep?.(this.held.length / (this.held.length + this.loads.size));
    });
    this.loads.add(id);
  }

  private hold(asset: Asset): void {
    ResourceManager.sInstance.cacheAsset(asset);
    this.held.push(asset);
  }

  private stop(): void {
    for (const id of this.loads) ResourceManager.sInstance.stopLoad(id);
    this.loads.clear();
    this.stopWaiting();
    TimeMgr.Ins.remove(this.timer);
    this.onStep = null;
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
    effects: new Set([...commonEffects(), ...skills.flatMap(effectsOfSkill)].map(BattlePathUtils.getSkillEffectPath)),
  };
}
