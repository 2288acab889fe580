import type { Events } from '#extension/event/withEvents';
import type { TaskVO } from './TaskVO';

export enum TaskModuleEventType {
  UpdateOneTaskInfo,
  /** The points, boxes and levels of the lists. */
  UpdatePoints,
  /** A list has come anew. */
  UpdateList,
  /** A toast has left. */
  TaskAchievePopComplete,
}

export type TaskEvents = Events<TaskModuleEventType, { [TaskModuleEventType.UpdateOneTaskInfo]: [task: TaskVO] }>;
