import { DailyTaskBoxRewardLO, WeekTaskBoxRewardLO } from '#config/tables/task';
import { type DailyTask_Task_S2C, TaskType_Task_Enum as Type } from '#proxy/TaskProto';

/** Number of reward boxes on a page. */
export const BOX_NUM = 5;

export type BoxRow = DailyTaskBoxRewardLO | WeekTaskBoxRewardLO;

/**
 * Reward boxes of the daily or weekly tasks. Each box can be opened at a certain number of points, which the player
 * earns with the tasks.
 */
export const boxesOf = (type: Type): readonly BoxRow[] => {
  const { store } = type === Type.Week ? WeekTaskBoxRewardLO : DailyTaskBoxRewardLO;
  return [...store.getValues()].slice(0, BOX_NUM);
};

type PointsInfo = Partial<DailyTask_Task_S2C> | undefined;

export const isBoxOpened = (info: PointsInfo, { id }: BoxRow): boolean => info?.targeted?.includes(id) ?? false;

export const canOpenBox = (info: PointsInfo, box: BoxRow): boolean =>
  (info?.exp ?? 0) >= box.exp && !isBoxOpened(info, box);

export const canOpenAnyBox = (type: Type, info: PointsInfo): boolean =>
  boxesOf(type).some((box) => canOpenBox(info, box));
