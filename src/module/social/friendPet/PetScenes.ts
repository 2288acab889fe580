import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { RandomUtils } from '#core/utils/RandomUtils';
import { HOUR } from '#define/Time';

/** Workplaces of the pets: paths below `friendPet/ui/spine/`. */
const SCENE_PATHS = [
  'qingjing_02/qingjing_02',
  'qingjing_03/qingjing_03',
  'qingjing_05/qingjing_05',
  'qingjing_06/qj_06',
  'qingjing_01/qingjing_01',
  'qingjing_04/qingjing_04',
] as const;

/** Minimum time that a pet keeps its workplace, in seconds. */
export const PetEffectUpdateInterval = HOUR;

interface Scene {
  readonly index: number;
  /** When the workplace was chosen, in epoch seconds. */
  readonly updateTime: number;
}

const CACHE_KEY = 'petScenes';

/** Workplace of each pet, by player id. Saved on the device. */
export class PetScenes {
  private scenes: Record<number, Scene> = {};

  load(): void {
    this.scenes = UserCacheMgr.Ins.getData<Record<number, Scene>>(CACHE_KEY) ?? {};
  }

  clear(): void {
    this.scenes = {};
  }

  pathOf(playerId = 0): string {
    const scene = this.scenes[playerId];
    return scene ? `friendPet/ui/spine/${SCENE_PATHS[scene.index]}` : '';
  }

  /** Gives new pets a workplace, and removes those of former pets. An empty list changes nothing. */
  updatePets(playerIds: readonly number[], now: number): void {
    if (playerIds.length === 0) return;
    this.save(Object.fromEntries(playerIds.map((id) => [id, this.scenes[id] ?? chooseScene(now)])));
  }

  /**
   * Chooses new workplaces for pets that have been at the old one long enough. Returns whether any workplace has
   * changed.
   */
  replaceExpired(now: number): boolean {
    const scenes = Object.entries(this.scenes);
    const isExpired = ({ updateTime }: Scene) => now - updateTime > PetEffectUpdateInterval;
    if (!scenes.some(([, scene]) => isExpired(scene))) return false;
    this.save(Object.fromEntries(scenes.map(([id, scene]) => [id, isExpired(scene) ? chooseScene(now) : scene])));
    return true;
  }

  private save(scenes: Record<number, Scene>): void {
    this.scenes = scenes;
    UserCacheMgr.Ins.saveData(CACHE_KEY, scenes);
  }
}

const chooseScene = (now: number): Scene => ({
  index: RandomUtils.getRandomInt(0, SCENE_PATHS.length - 1),
  updateTime: now,
});
