import { JumpMgr } from '#core/jump/JumpMgr';
import { ACTIVITY_ENTRANCE } from '#define/Entrance';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type TaskListCode, targetOf, tasksOf } from '#rules/activities/tasks';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/** The second one is done, the last one has been taken. */
const taskList = (code: TaskListCode, most = 9) => {
  JumpMgr.Ins.hasTarget = () => true;
  const rows = tasksOf(code).slice(0, most);
  const tasks = rows.map((row, i) => {
    const [goal] = targetOf(row);
    const isTarget = i === rows.length - 1;
    return { code: row.code, key: i === 1 || isTarget ? goal : Math.floor(goal * 0.6), isTarget };
  });
  return runActivity(code, { data: { tasks } });
};

export default {
  ActEntranceView: () => {
    for (const code of [Code.DailyCommonTask, Code.FlashCapsuleHigh7010, Code.MonthCommonTask] as const)
      taskList(code, 3);
    return { entrance: ACTIVITY_ENTRANCE.CYCLE, ...taskList(Code.FlashCapsuleHigh) };
  },
  ActView4: () => taskList(Code.LevelReward),
  ActView10: () => taskList(Code.FlashCapsuleHigh),
  ActView11: () => taskList(Code.CollectHero),
  ActView20: () => taskList(Code.DailyCommonTask, 3),
  ActView24: () => taskList(Code.OfferTask),
  ActView7010: () => taskList(Code.FlashCapsuleHigh7010),
} satisfies Samples;
