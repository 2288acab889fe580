import { SecondAchievementLevelLO } from '#config/tables/task';
import { List } from '#extension/collection/List';
import type { SecondAchievementTask_Task_S2C } from '#proxy/TaskProto';

/** The points that lead through the first levels. */
const pointsUpTo = (level: number): number =>
  SecondAchievementLevelLO.store.getValues().reduce((sum, row) => sum + (row.level < level ? row.exp : 0), 0);

/** The player's level of achievements, and which levels have paid. */
export class SecondAchievementInfoVO {
  level = 1;
  /** Within the level. */
  exp = 0;
  levelTargeted = new List<number>();

  update({ level = 1, exp = 0, levelTargeted }: Partial<SecondAchievementTask_Task_S2C> = {}): void {
    Object.assign(this, { level, exp, levelTargeted: levelTargeted ?? new List<number>() });
  }

  /** The level that the page shows: everybody begins at the first one, which has no reward. */
  get shownLevel(): number {
    return this.levelTargeted.at(-1) ?? 1;
  }

  get isComplete(): boolean {
    return this.shownLevel >= SecondAchievementLevelLO.store.length;
  }

  get points(): number {
    return pointsUpTo(this.level) + this.exp;
  }

  /** Where the next level's reward waits. */
  get goal(): number {
    return pointsUpTo(this.isComplete ? this.level : this.shownLevel + 1);
  }

  /** The level whose reward can be claimed, 0 for none. */
  get claimableLevel(): number {
    return !this.isComplete && this.level > this.shownLevel ? this.shownLevel + 1 : 0;
  }
}
