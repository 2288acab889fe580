import { TaskSubType_Task_Enum as Task } from '#proxy/TaskProto';

/** The medals of the first three places. */
export const rankMapToImg: Readonly<Record<number, string>> = {
  1: 'rank/ui/rank/phb_img_diyiming',
  2: 'rank/ui/rank/phb_img_dierming',
  3: 'rank/ui/rank/phb_img_disanming',
};

/** Tasks that are done when the player's place is at most the goal. */
export const RANKING_TASK: readonly Task[] = [
  Task.ArenaChallengeRank,
  Task.TeamArenaChallengeRank,
  Task.HangUpSectionRank,
];
