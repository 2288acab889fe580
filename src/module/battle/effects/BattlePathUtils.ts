/** Paths of the resources for fights. */
export class BattlePathUtils {
  /** Returns the path of an effect's prefab. */
  static getSkillEffectPath(name: string): string {
    return `battle/prefabs/skill/${name}`;
  }

  static getUIPath(name: string): string {
    return `battle/ui/${name}`;
  }
}
