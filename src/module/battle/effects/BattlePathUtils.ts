/** Where the fights' own resources lie. */
export class BattlePathUtils {
  /** The prefab of an effect. */
  static getSkillEffectPath(name: string): string {
    return `battle/prefabs/skill/${name}`;
  }

  static getUIPath(name: string): string {
    return `battle/ui/${name}`;
  }
}
