import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { type CommunityCode, signInDayOf } from '#rules/activities/community';
import { targetOf, tasksOf } from '#rules/activities/tasks';
import { runActivity } from '../activities';
import type { Samples } from '../views';

/**
 * `view=CommunityWelfareEntrance?index=3` opens the page with that index. Three days of the sign-in are claimed, and
 * the fourth day can be claimed. Every second task is done, and one is claimed.
 */
const runCommunityActivity =
  (code: CommunityCode) =>
  (urlParams = new URLSearchParams()) => {
    const tasks = tasksOf(code).map((row, i) => {
      const day = signInDayOf(row.code);
      if (day) return { code: row.code, key: 4, isTarget: day < 4 };
      if (code === Code.LiveTask) return { code: row.code, key: 35, isTarget: i === 0 };
      return { code: row.code, key: i % 2 ? targetOf(row)[0] : 0, isTarget: i === 9 };
    });
    return { ...runActivity(code, { data: { tasks } }), index: Number(urlParams.get('index')) };
  };

export default {
  CommunityWelfareEntrance: runCommunityActivity(Code.GameCommunityTask),
  CommunityWelfareGameClub: runCommunityActivity(Code.GameCommunityTask),
  CommunityWelfarePublic: runCommunityActivity(Code.GameCommunityTask),
  CommunityWelfareGameVideo: runCommunityActivity(Code.GameCommunityTask),
  CommunityWelfareGameSign: runCommunityActivity(Code.GameCommunityTask),
  CommunityWelfareGameTask: runCommunityActivity(Code.GameCommunityTask),
  GameLiveSteamEntrance: runCommunityActivity(Code.LiveTask),
  LiveSteamInfo: runCommunityActivity(Code.LiveTask),
  LiveSteamGameOffice: runCommunityActivity(Code.LiveTask),
  LiveSteamGameTask: runCommunityActivity(Code.LiveTask),
} satisfies Samples;
