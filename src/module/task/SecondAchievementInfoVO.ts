import { SecondAchievementLevelLO } from '#config/tables/task';
import { List } from '#extension/collection/List';
import type { SecondAchievementTask_Task_S2C } from '#proxy/TaskProto';

/** Total points needed to reach a level. */
const getPointsUpTo = (level: number): number =>
  SecondAchievementLevelLO.store.getValues().reduce((sum, row) => sum + (row.level < level ? row.exp : 0), 0);

/** The player's achievement level and the levels whose reward was claimed. */
export class SecondAchievementInfoVO {
  level = 1;
  /** Points earned within the current level. */
  exp = 0;
  levelTargeted = new List<number>();

  update({ level = 1, exp = 0, levelTargeted }: Partial<SecondAchievementTask_Task_S2C> = {}): void {
    Object.assign(this, { level, exp, levelTargeted: levelTargeted ?? new List<number>() });
  }

  /**
   * Achievement level that the page shows. This is the last level whose reward was claimed, or level 1, which has no
   * reward.
   */
  get shownLevel(): number {
    return this.levelTargeted.at(-1) ?? 1;
  }

  get isComplete(): boolean {
    return this.shownLevel >= SecondAchievementLevelLO.store.length;
  }

  get points(): number {
    return getPointsUpTo(this.level) + this.exp;
  }

  /** Total points at which the next level's reward can be claimed. */
  get goal(): number {
    return getPointsUpTo(this.isComplete ? this.level : this.shownLevel + 1);
  }

  /** Level whose reward can be claimed, or 0 if there is none. */
  get claimableLevel(): number {
    return !this.isComplete && this.level > this.shownLevel ? this.shownLevel + 1 : 0;
  }
}
