import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { magicalRowOf, type UpgradeMaterial, upgradeMaterialsFor } from '../magicalData';

/** Maximum number of different materials in one request. The number of pieces of each isn't limited. */
const MAX_MATERIALS = 100;

/** Reason why a material couldn't be added. */
export enum MaterialError {
  MaxLevelReached = '已满级',
  EnoughChosen = '已选满',
  TooManyMaterials = '一次性最多放入100个材料',
  NoneAvailable = '没有多余升级材料可选',
}

/** Materials chosen for the level-up of a relic, and the level that they lead to. */
export class LevelUpMaterials {
  readonly available: readonly UpgradeMaterial[];
  /** Number of chosen pieces, by the uuid of the material. */
  private readonly _chooseNumMap = new Map<string, number>();
  /** Experience that the chosen materials give. */
  exp = 0;

  /** Copies the choice of `previous`, except for pieces that the player no longer has. */
  constructor(
    readonly target: Magical,
    previous?: LevelUpMaterials,
  ) {
    this.available = upgradeMaterialsFor(target);
    for (const material of this.available) {
      const count = Math.min(previous?.chosenCountOf(material) ?? 0, material.magicalInfo.num ?? 1);
      for (let i = 0; i < count; i++) this.choose(material, 1);
    }
  }

  /** Level and experience after the level-up. */
  get levelAfter(): { level: number; exp: number } {
    return MagicalUtil.addExp(this.target, this.exp);
  }

  /** Number of levels that the chosen materials add. */
  get _curUpLevel(): number {
    return this.levelAfter.level - this.level;
  }

  /** Experience that is lost beyond the maximum level. */
  get lostExp(): number {
    const { level, exp } = this.levelAfter;
    return Math.max(0, exp - (MagicalUtil.getMagicalLevelCfg(this.target.code ?? 0, level)?.exp ?? 0));
  }

  get costs(): { uuid: string; num: number }[] {
    return [...this._chooseNumMap].map(([uuid, num]) => ({ uuid, num }));
  }

  chosenCountOf({ magicalInfo: { uuid = '' } }: UpgradeMaterial): number {
    return this._chooseNumMap.get(uuid) ?? 0;
  }

  /**
   * Adds or removes one piece of a material. If a limit prevents this, returns the reason. Ignores locked materials.
   */
  choose(material: UpgradeMaterial, change: 1 | -1): MaterialError | undefined {
    const { uuid = '', num = 1 } = material.magicalInfo;
    const count = this.chosenCountOf(material) + change;
    if (material.locked || count < 0 || count > num) return undefined;
    const error = change > 0 ? this.findError(count === 1) : undefined;
    if (error) return error;
    if (count === 0) this._chooseNumMap.delete(uuid);
    else this._chooseNumMap.set(uuid, count);
    this.exp += change * (magicalRowOf(material.magicalInfo)?.exp ?? 0);
    return undefined;
  }

  /**
   * Adds materials for one more level, the least valuable first. Skips locked materials, and those of a higher quality
   * than the upgraded relic.
   */
  addForNextLevel(): MaterialError | undefined {
    const error = this.findError(true);
    if (error) return error;
    const { exp, _curUpLevel: levelsBefore } = this;
    for (const material of this.available) {
      if (material.locked || material.isPrecious) continue;
      for (let left = (material.magicalInfo.num ?? 1) - this.chosenCountOf(material); left > 0; left--) {
        if (this._curUpLevel > levelsBefore || this.choose(material, 1)) return undefined;
      }
    }
    return this.exp === exp ? MaterialError.NoneAvailable : undefined;
  }

  /** Clears the choice after the materials have been spent. */
  clear(): void {
    this._chooseNumMap.clear();
    this.exp = 0;
  }

  private get level(): number {
    return this.target.level ?? 1;
  }

  private findError(isNewMaterial: boolean): MaterialError | undefined {
    const maxLevel = MagicalUtil.getMagicalMaxLevel(this.target.code ?? 0);
    if (this.level >= maxLevel) return MaterialError.MaxLevelReached;
    if (this.levelAfter.level >= maxLevel) return MaterialError.EnoughChosen;
    return isNewMaterial && this._chooseNumMap.size >= MAX_MATERIALS ? MaterialError.TooManyMaterials : undefined;
  }
}

/** Whether the player has enough materials for another level. */
export function canLevelUpMagical(target: Magical): boolean {
  const materials = new LevelUpMaterials(target);
  materials.addForNextLevel();
  return materials._curUpLevel > 0;
}
