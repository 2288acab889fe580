import { bool, int32, record, repeated, uint32, uint64 } from '#extension/socket/Field';
import { protoModule } from '#extension/socket/ProtoModule';

const task = protoModule('Task', 104);

/** Which list a task belongs to. */
export enum TaskType_Task_Enum {
  Zero = 0,
  Daily = 2,
  Week = 3,
  SecondAchievement = 11,
}

export class Task_Task_S2C extends task.message({
  code: uint32(1),
  /** The progress. */
  key: uint64(2),
  isTarget: bool(3),
  targetTimes: uint32(4),
}) {}

/** The achievement level: points within it, and the levels whose reward has been claimed. */
export class SecondAchievementTask_Task_S2C extends task.message({
  level: uint32(1),
  exp: uint32(2),
  levelTargeted: repeated(uint32(3)),
}) {}

/** Activeness of the day, and the boxes opened with it. */
export class DailyTask_Task_S2C extends task.message(
  { exp: uint32(1), targeted: repeated(uint32(2)) },
  { command: 22 },
) {}

export class WeekTask_Task_S2C extends task.message(
  { exp: uint32(1), targeted: repeated(uint32(2)) },
  { command: 28 },
) {}

export class GetTaskModuleInfo_Task_C2S extends task.message({}, { command: 35 }) {}
export class GetTaskModuleInfoR_Task_S2C extends task.message({
  err: int32(1),
  tasks: repeated(record(2, () => Task_Task_S2C)),
  secondAchievementTask: record(3, () => SecondAchievementTask_Task_S2C),
  dailyTask: record(4, () => DailyTask_Task_S2C),
  weekTask: record(5, () => WeekTask_Task_S2C),
}) {}
