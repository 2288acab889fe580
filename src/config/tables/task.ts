import { Float, Int, listOf, Text } from '../schema/Column';
import { Rewards } from '../schema/entities';
import { Picture, rowRef } from '../schema/references';
import { table } from '../schema/table';

/** First columns of both task tables. */
const taskColumns = {
  code: Int,
  type: Int,
  subType: Int,
  level: Int,
  target: listOf(Float),
  rewards: Rewards,
  costs: Rewards,
  icon: Picture,
};
/**
 * Columns of both task tables that follow `taskColumns`. They are separate, because `TaskLO` has another column in
 * between.
 */
const displayColumns = { name: Text, desc: Text, progress: Int, jumpModule: Int, jumpModuleParams: Text };

/** Daily and weekly tasks. */
export class TaskLO extends table(
  { key: 'code' },
  {
    ...taskColumns,
    title: Text,
    ...displayColumns,
    isInit: Int,
    /** Code of the previous task; 0 for none. */
    preTask: rowRef((): unknown => TaskLO),
    isNow: Int,
    map: Int,
    targetTimes: Int,
    isAuto: Int,
    battleType: Int,
  },
) {}

export class SecondAchievementTaskLO extends table(
  { key: 'code' },
  { ...taskColumns, ...displayColumns, battleType: Int },
) {}

/** Achievement levels. `exp` is the experience needed to get from the row's level to the next one. */
export class SecondAchievementLevelLO extends table({ key: 'level' }, { level: Int, exp: Int, rewards: Rewards }) {}

/** Columns of the reward boxes on the task pages. `exp` is the number of activity points that opens the box. */
const activenessBox = { id: Int, exp: Int, rewards: Rewards };

export class DailyTaskBoxRewardLO extends table({ key: 'id' }, activenessBox) {}
export class WeekTaskBoxRewardLO extends table({ key: 'id' }, activenessBox) {}
