/*
 * Answers GetTaskModuleInfo from one state per player, with achievements at level 1 and the daily
 * and weekly points at 0 to begin with. No request here changes these values; tasks only maps them
 * to the field names of the reply.
 */
import * as TaskProto from '#proxy/TaskProto';
import { feature } from '../Feature';
import type { Player } from '../Player';
import { statePart } from '../State';

interface Boxes {
  /** Activeness. */
  exp: number;
  /** The boxes that have been opened. */
  targeted: number[];
}

const state = statePart('tasks', () => ({
  achievement: { level: 1, exp: 0, levelTargeted: [] as number[] },
  daily: { exp: 0, targeted: [] } as Boxes,
  week: { exp: 0, targeted: [] } as Boxes,
}));

export function tasks(player: Player) {
  const { achievement, daily, week } = state(player);
  return { secondAchievementTask: achievement, dailyTask: daily, weekTask: week };
}

feature(TaskProto, {
  GetTaskModuleInfo: ({ player }) => tasks(player),
});
