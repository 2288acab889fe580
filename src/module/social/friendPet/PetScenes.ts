import { UserCacheMgr } from '#core/cache/UserCacheMgr';
import { RandomUtils } from '#core/utils/RandomUtils';
import { HOUR } from '#define/Time';

/** Where pets work, below `friendPet/ui/spine/`. */
const SCENES = [
  'qingjing_02/qingjing_02',
  'qingjing_03/qingjing_03',
  'qingjing_05/qingjing_05',
  'qingjing_06/qj_06',
  'qingjing_01/qingjing_01',
  'qingjing_04/qingjing_04',
] as const;

/** A pet keeps its job at least so long, in seconds. */
export const PetEffectUpdateInterval = HOUR;

interface Scene {
  readonly index: number;
  /** Since when. */
  readonly updateTime: number;
}

const CACHE_KEY = 'petScenes';

/** Which job each pet has, by its player's id. The device remembers it. */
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
    return scene ? `friendPet/ui/spine/${SCENES[scene.index]}` : '';
  }

  /** Those who have just come get one. What others had is forgotten, unless nobody is there at all. */
  follow(playerIds: readonly number[], now: number): void {
    if (playerIds.length === 0) return;
    this.keep(Object.fromEntries(playerIds.map((id) => [id, this.scenes[id] ?? draw(now)])));
  }

  /** Gives whether somebody got another one: it may be the same again. */
  renew(now: number): boolean {
    const scenes = Object.entries(this.scenes);
    const isOld = ({ updateTime }: Scene) => now - updateTime > PetEffectUpdateInterval;
    if (!scenes.some(([, scene]) => isOld(scene))) return false;
    this.keep(Object.fromEntries(scenes.map(([id, scene]) => [id, isOld(scene) ? draw(now) : scene])));
    return true;
  }

  private keep(scenes: Record<number, Scene>): void {
    this.scenes = scenes;
    UserCacheMgr.Ins.saveData(CACHE_KEY, scenes);
  }
}

const draw = (now: number): Scene => ({ index: RandomUtils.getRandomInt(0, SCENES.length - 1), updateTime: now });
