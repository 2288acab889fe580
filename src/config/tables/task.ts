import { Float, Int, listOf, Text } from '../schema/Column';
import { Rewards } from '../schema/entities';
import { Picture, rowOf } from '../schema/names';
import { table } from '../schema/table';

/** What both kinds of tasks ask for and pay, and what their rows say. Columns keep their order. */
const goal = {
  code: Int,
  type: Int,
  subType: Int,
  level: Int,
  target: listOf(Float),
  rewards: Rewards,
  costs: Rewards,
  icon: Picture,
};
const saying = { name: Text, desc: Text, progress: Int, jumpModule: Int, jumpModuleParams: Text };

/** Daily and weekly tasks. */
export class TaskLO extends table(
  { key: 'code' },
  {
    ...goal,
    title: Text,
    ...saying,
    isInit: Int,
    /** The task that comes before this one; 0 for none. */
    preTask: rowOf((): unknown => TaskLO),
    isNow: Int,
    map: Int,
    targetTimes: Int,
    isAuto: Int,
    battleType: Int,
  },
) {}

export class SecondAchievementTaskLO extends table({ key: 'code' }, { ...goal, ...saying, battleType: Int }) {}

/** `exp` leads from a level to the next. */
export class SecondAchievementLevelLO extends table({ key: 'level' }, { level: Int, exp: Int, rewards: Rewards }) {}

const activenessBox = { id: Int, exp: Int, rewards: Rewards };

/** What the boxes of the task pages hold, and the activeness that opens them. */
export class DailyTaskBoxRewardLO extends table({ key: 'id' }, activenessBox) {}
export class WeekTaskBoxRewardLO extends table({ key: 'id' }, activenessBox) {}
