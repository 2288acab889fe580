import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import type { Magical_GameDef_S2C as Magical } from '#proxy/GameDefProto';
import { rowOf, type UpgradeMaterial, upgradeMaterialsFor } from '../treasure';

/** Maximum number of different materials in one request. The number of pieces of each isn't limited. */
const MOST_MATERIALS = 100;

/** Why no material was added. */
export enum MaterialError {
  Capped = '已满级',
  Full = '已选满',
  Crowded = '一次性最多放入100个材料',
  Nothing = '没有多余升级材料可选',
}

/** Materials chosen for the level-up of a 神器, and the level that they lead to. */
export class LevelUpMaterials {
  readonly foods: readonly UpgradeMaterial[];
  /** Number of chosen pieces, by the uuid of the material. */
  private readonly _chooseNumMap = new Map<string, number>();
  /** Experience that the chosen materials give. */
  exp = 0;

  /** Keeps the materials that were chosen in `before`, if the player still has them. */
  constructor(
    readonly eater: Magical,
    before?: LevelUpMaterials,
  ) {
    this.foods = upgradeMaterialsFor(eater);
    for (const food of this.foods) {
      const count = Math.min(before?.chosenOf(food) ?? 0, food.magicalInfo.num ?? 1);
      for (let i = 0; i < count; i++) this.choose(food, 1);
    }
  }

  /** Level and experience after the level-up. */
  get levelAfter(): { level: number; exp: number } {
    return MagicalUtil.raise(this.eater, this.exp);
  }

  /** Number of levels that the chosen materials add. */
  get _curUpLevel(): number {
    return this.levelAfter.level - this.level;
  }

  /** Experience that is lost beyond the maximum level. */
  get overflow(): number {
    const { level, exp } = this.levelAfter;
    return Math.max(0, exp - (MagicalUtil.getMagicalLevelCfg(this.eater.code ?? 0, level)?.exp ?? 0));
  }

  get costs(): { uuid: string; num: number }[] {
    return [...this._chooseNumMap].map(([uuid, num]) => ({ uuid, num }));
  }

  chosenOf({ magicalInfo: { uuid = '' } }: UpgradeMaterial): number {
    return this._chooseNumMap.get(uuid) ?? 0;
  }

  /** Adds or removes one piece. Returns the reason if a limit prevents that. Does nothing if the material is locked. */
  choose(food: UpgradeMaterial, change: 1 | -1): MaterialError | undefined {
    const { uuid = '', num = 1 } = food.magicalInfo;
    const count = this.chosenOf(food) + change;
    if (food.locked || count < 0 || count > num) return undefined;
    const refusal = change > 0 ? this.findError(count === 1) : undefined;
    if (refusal) return refusal;
    if (count === 0) this._chooseNumMap.delete(uuid);
    else this._chooseNumMap.set(uuid, count);
    this.exp += change * (rowOf(food.magicalInfo)?.exp ?? 0);
    return undefined;
  }

  /**
   * Adds materials for one more level, the least valuable first. Leaves out locked ones and those of a higher quality.
   */
  fill(): MaterialError | undefined {
    const refusal = this.findError(true);
    if (refusal) return refusal;
    const { exp, _curUpLevel: levels } = this;
    for (const food of this.foods) {
      if (food.locked || food.isPrecious) continue;
      for (let left = (food.magicalInfo.num ?? 1) - this.chosenOf(food); left > 0; left--) {
        if (this._curUpLevel > levels || this.choose(food, 1)) return undefined;
      }
    }
    return this.exp === exp ? MaterialError.Nothing : undefined;
  }

  /** Clears the choice after the materials have been spent. */
  clear(): void {
    this._chooseNumMap.clear();
    this.exp = 0;
  }

  private get level(): number {
    return this.eater.level ?? 1;
  }

  private findError(isNewMaterial: boolean): MaterialError | undefined {
    const top = MagicalUtil.getMagicalMaxLevel(this.eater.code ?? 0);
    if (this.level >= top) return MaterialError.Capped;
    if (this.levelAfter.level >= top) return MaterialError.Full;
    return isNewMaterial && this._chooseNumMap.size >= MOST_MATERIALS ? MaterialError.Crowded : undefined;
  }
}

/** Whether the player has enough materials for another level. */
export function canLevelUpMagical(eater: Magical): boolean {
  const feast = new LevelUpMaterials(eater);
  feast.fill();
  return feast._curUpLevel > 0;
}
