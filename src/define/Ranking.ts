import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';

/** Medal pictures for the first three ranks. */
export const rankMapToImg: Readonly<Record<number, string>> = {
  1: 'rank/ui/rank/phb_img_diyiming',
  2: 'rank/ui/rank/phb_img_dierming',
  3: 'rank/ui/rank/phb_img_disanming',
};

/** Tasks whose progress is a rank. They are done when the rank is at most the target. */
export const RANKING_TASK: readonly TaskSubType[] = [
  TaskSubType.ArenaChallengeRank,
  TaskSubType.TeamArenaChallengeRank,
  TaskSubType.HangUpSectionRank,
];
