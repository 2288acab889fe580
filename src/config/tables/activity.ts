import { Int, jsonText, Text } from '../schema/Column';
import { Codes, Entities } from '../schema/columnTypes';
import { Rewards } from '../schema/entities';
import { Picture } from '../schema/references';
import { listTable, table } from '../schema/table';

export class ActivityImgLO extends table(
  { key: 'id' },
  {
    id: Int,
    img_icon: Picture,
    img_title: Picture,
    img_bg: Picture,
    img_item: Picture,
    des: Text,
    priority: Int,
    inList: Int,
    entrance: Int,
    des_title: Text,
  },
) {}

export class ActivityTaskLO extends table(
  { key: 'code' },
  { code: Int, taskSubType: Int, target: Codes, rewards: Entities, desc: Text },
) {}

export class HonorOrderLevelLO extends table(
  { key: 'code' },
  {
    code: Int,
    level: Int,
    exp: Int,
    freeRewards: Entities,
    payRewards: Entities,
    isRareRewards: Int,
    heroCode: Int,
    activityType: Int,
  },
) {}

export class TargetRewardsLO extends listTable({
  type: Int,
  key: Int,
  rewards: Entities,
  jumpCode: Int,
  desc: Text,
  unit: Text,
  text: Text,
}) {}

export class TargetTaskChapterLO extends table(
  { key: 'code' },
  { code: Int, type: Int, taskCodes: Codes, rewards: Rewards, icon: Picture, desc: Text },
) {}

export type ClockTime = readonly [hours: number, minutes: number, seconds: number];
/** Opening hours. Weekdays are numbered from 1 (Monday) to 7 (Sunday). */
export type OpeningHours = readonly [open: ClockTime, close: ClockTime, weekdays: readonly number[]];

export class EntranceTimeLO extends table(
  { key: 'id' },
  {
    id: Int,
    moduleId: Int,
    imgBg: Picture,
    rewards: Entities,
    timeConfig: jsonText<readonly OpeningHours[]>(),
    timeGaoLiang: Text,
    desc: Text,
  },
) {}

/** Rewards of rankings. Each row applies to the ranks from `rankUpper`, the best one, to `rankLower`, the worst one. */
export class RankingRewardLO extends table(
  { key: 'id' },
  { id: Int, type: Int, rankUpper: Int, rankLower: Int, rewards: Entities, rewardsDesc: Entities },
) {}

/** Possible yields of a food exchange, in ascending order. The first one is the normal amount. */
export class TouchGoldHandRewardsLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** Percentage of the normal amount. */
    rate: Int,
    /** Probability in percent. */
    chance: Int,
  },
) {}
export class ActivityCopyLO extends table({ key: 'id' }, { id: Int }) {}
export class RelationRewardLO extends table({ key: 'id' }, { id: Int }) {}
