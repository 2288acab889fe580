import { Float, Int, json, listOf, Text } from '../schema/Column';
import { Costs, Rewards } from '../schema/entities';
import { Codes, Entities, EntityTriples, fiveCreeps, sixCreeps } from '../schema/forms';
import { table } from '../schema/table';

export class HangUpChapterLO extends table({ key: 'id' }, { id: Int, name: Text, background: Text }) {}

/** The stages of the idle campaign, numbered without gaps. */
export class HangUpLO extends table(
  { key: 'id' },
  {
    id: Int,
    chapterID: Int,
    rewards: Rewards,
    rewardsShow: Int,
    /** What five seconds of idling on the stage give. */
    hangUpReward: EntityTriples,
    /** The stage's waves (`HangUpCreepLO`), in fighting order. */
    round: json<readonly number[]>(),
    passRewards: Rewards,
    /** 0: the player fights it alone, by tapping. */
    sectionType: Int,
    baseGold: Int,
  },
) {}

export class HangUpCreepLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** Rounds that the fight may last. */
    battleRound: Int,
    ...fiveCreeps,
  },
) {}

export class HangUpTurretLO extends table(
  { key: 'code' },
  {
    code: Int,
    name: Text,
    /** Attacks in 1.2 seconds. */
    frequence: Int,
    /** Speed of the fight in percent. */
    speed: Int,
    skill: Int,
    cost: Costs,
  },
) {}

export class DailyStageLO extends table(
  { key: 'id' },
  {
    id: Int,
    fortressId: Int,
    fightCap: Int,
    rewards: Entities,
    levelLimit: Int,
    name: Text,
    rewardCrit: Text,
    ...sixCreeps,
    positionType: Int,
    zoneBossUnlock: Int,
  },
) {}

export class DailyFortressLO extends table(
  { key: 'id' },
  {
    id: Int,
    initTimes: Int,
    name: Text,
    rewardsPreview: Entities,
    levelLimit: Int,
    stages: Codes,
    imgBg: Text,
    imgName: Text,
    recoveryCD: Int,
    guideRewards: Entities,
  },
) {}

export class DailyFortressChapterLO extends table(
  { key: 'code' },
  {
    code: Int,
    /** Weekdays on which the chapter is open, 1 for Monday to 7 for Sunday. */
    weekNumL: listOf(Float),
    stageL: listOf(Float),
    bgIcon: Text,
    chapterName: Text,
  },
) {}

export class DailyFortressStageLO extends table(
  { key: 'code' },
  {
    code: Int,
    firstReward: Entities,
    commonReward: Rewards,
    ...sixCreeps,
    positionType: Int,
    typeIcon: Text,
    fightCapacity: Int,
    stageName: Text,
    hangUpSystemId: Int,
  },
) {}
