import { Float, Int, json, jsonText, listOf, Text, textOneOf } from '../schema/Column';
import { Entities, EntityTriples } from '../schema/columnTypes';
import { Costs, Rewards } from '../schema/entities';
import { Picture, pictureIn, rowNamesOf, rowRef } from '../schema/references';
import { table } from '../schema/table';
import { fiveCreeps, sixCreeps } from './creep';
import { SkillBaseLO } from './skill';

/** Backgrounds of fights. All of them are drawn in the same layers. */
export type BattleBackgroundName = 'meadow' | 'canyon' | 'dusk' | 'snow';

export class HangUpChapterLO extends table(
  { key: 'id' },
  { id: Int, name: Text, background: textOneOf<BattleBackgroundName>() },
) {}

/** Stages of the idle campaign, numbered without gaps. */
export class HangUpLO extends table(
  { key: 'id' },
  {
    id: Int,
    chapterID: rowRef(() => HangUpChapterLO),
    /** Reward for each wave won. */
    rewards: Rewards,
    rewardsShow: Int,
    /** Idle rewards for five seconds on the stage. Rare items have fractional amounts. */
    hangUpReward: EntityTriples,
    /** Codes of the stage's waves (`HangUpCreepLO`), in the order of the fights. */
    round: json(rowNamesOf(() => HangUpCreepLO)),
    /** Reward for passing the stage. */
    passRewards: Rewards,
    /** Type of the stage. In stages of type 0, the player fights by tapping, without heroes. */
    sectionType: Int,
    /** Amount of food from which the prizes of food exchanges and mini games are calculated. */
    baseGold: Int,
  },
) {}

export class HangUpCreepLO extends table(
  { key: 'id' },
  {
    id: Int,
    /** Maximum number of rounds in the fight. */
    battleRound: Int,
    ...fiveCreeps,
  },
) {}

export class HangUpTurretLO extends table(
  { key: 'code' },
  {
    code: Int,
    name: Text,
    /**
     * Maximum number of the player's taps that cause an attack within 1.2 seconds while this turret is in use. Without
     * a turret, the maximum is 10.
     */
    frequence: Int,
    /** Speed of the fight in percent. */
    speed: Int,
    skill: rowRef(() => SkillBaseLO),
    cost: Costs,
  },
) {}

export class DailyStageLO extends table(
  { key: 'id' },
  {
    id: Int,
    fortressId: rowRef((): unknown => DailyFortressLO),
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
    stages: jsonText(rowNamesOf(() => DailyStageLO)),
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
    stageL: { ...listOf(Float), references: rowNamesOf(() => DailyFortressStageLO) },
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
    hangUpSystemId: rowRef(() => HangUpLO),
  },
) {}
