import { Float, Int, json, listOf, nameIn, Text, textOf } from '../schema/Column';
import { Costs, Rewards } from '../schema/entities';
import { Entities, EntityTriples } from '../schema/forms';
import { Picture, pictureIn, rowOf, rowsOf } from '../schema/names';
import { table } from '../schema/table';
import { fiveCreeps, sixCreeps } from './creep';
import { SkillBaseLO } from './skill';

/** The places where fights take place. Each is drawn in the same layers. */
export type PlaceName = 'meadow' | 'canyon' | 'dusk' | 'snow';

export class HangUpChapterLO extends table({ key: 'id' }, { id: Int, name: Text, background: nameIn<PlaceName>() }) {}

/** The stages of the idle campaign, numbered without gaps. */
export class HangUpLO extends table(
  { key: 'id' },
  {
    id: Int,
    chapterID: rowOf(() => HangUpChapterLO),
    /** What each won wave pays. */
    rewards: Rewards,
    rewardsShow: Int,
    /** What five seconds of idling on the stage give; rare things come in fractions. */
    hangUpReward: EntityTriples,
    /** The stage's waves (`HangUpCreepLO`), in fighting order. */
    round: json(rowsOf(() => HangUpCreepLO)),
    /** What the stage pays once it is passed. */
    passRewards: Rewards,
    /** 0: the player fights it alone, by tapping. */
    sectionType: Int,
    /** Dog food that an exchange on the stage gives. */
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
    /** Taps that it takes in 1.2 seconds; without a turret they are 10. */
    frequence: Int,
    /** Speed of the fight in percent. */
    speed: Int,
    skill: rowOf(() => SkillBaseLO),
    cost: Costs,
  },
) {}

export class DailyStageLO extends table(
  { key: 'id' },
  {
    id: Int,
    fortressId: rowOf((): unknown => DailyFortressLO),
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
    stages: textOf(rowsOf(() => DailyStageLO)),
    imgBg: Picture,
    imgName: Picture,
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
    stageL: { ...listOf(Float), names: rowsOf(() => DailyFortressStageLO) },
    bgIcon: pictureIn('daily_fortress/ui'),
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
    typeIcon: pictureIn('daily_fortress/ui'),
    fightCapacity: Int,
    stageName: Text,
    hangUpSystemId: rowOf(() => HangUpLO),
  },
) {}
