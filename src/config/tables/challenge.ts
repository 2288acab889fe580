import { Float, Int, json, Long, Text } from '../schema/Column';
import { Costs, type EntityTriple, Rewards } from '../schema/entities';
import { Entities, EntityTriples } from '../schema/forms';
import { entitiesOf, pictureIn, rowOf } from '../schema/names';
import { table } from '../schema/table';
import { Creeps, fiveCreeps, sixCreeps } from './creep';
import { SkillBaseLO } from './skill';

/** The waves of a canyon run. */
export class CanyonLO extends table(
  { key: 'id' },
  {
    id: Int,
    creeps: Creeps,
    battleRound: Int,
    rewards: Entities,
    fixedRewards: Entities,
    positionType: Int,
    avatar: pictureIn('shuzhi/avatar'),
  },
) {}

export class CanyonAchievementLO extends table({ key: 'id' }, { id: Int, rewards: EntityTriples }) {}

/** Talents that a run may bring: of the three on offer no two are of a kind. */
export class CanyonBuffPoolLO extends table({ key: 'id' }, { id: rowOf(() => SkillBaseLO), kind: Int, weight: Int }) {}
export class CanyonLevelLO extends table({ key: 'id' }, { id: Int }) {}

/** The floors of all champion towers, numbered without gaps; the floors of one tower share `towerName`. */
export class ChampionLO extends table(
  { key: 'id' },
  {
    id: Int,
    towerName: Text,
    name: Text,
    fightCapacity: Long,
    passReward: Entities,
    achievementReward: Entities,
    ...fiveCreeps,
    positionType: Text,
  },
) {}

export type CrystalPrize = readonly [prize: EntityTriple, weight: number];

/** The kinds of crystal, from the most common one up. */
export class CrystalTowerLO extends table(
  { key: 'code' },
  {
    code: Int,
    /** One crystal. */
    costs: Costs,
    /** What each one adds to the points. */
    points: Rewards,
    /** One of these is in it. */
    prizes: json<readonly CrystalPrize[]>((prizes) => entitiesOf(prizes.map(([prize]) => prize))),
    /** So many of the colour below are worth one. */
    exchange: Costs,
  },
) {}

/** What points can be changed for, one after the other. */
export class CrystalTowerTargetLO extends table({ key: 'id' }, { id: Int, costs: Costs, rewards: Rewards }) {}

/** The field boss of each weekday, 1 for Monday to 7 for Sunday. */
export class TrialBossBossLO extends table(
  { key: 'code' },
  {
    code: Int,
    weekNum: Int,
    ...sixCreeps,
    positionType: Int,
    bossAvatar: pictureIn('trial_boss/ui/ui'),
  },
) {}

/** The world bosses, numbered from 1 without gaps. */
export class ServerBossBossLO extends table(
  { key: 'code' },
  {
    code: Int,
    ...sixCreeps,
    positionType: Int,
    bossAvatar: pictureIn('trial_boss/ui/ui'),
  },
) {}

const damageTarget = { code: Int, hurt: Float, reward: Rewards };

/** What damage done to a boss pays, in rising order of `hurt` for each boss. */
export class TrialBossTargetLO extends table(
  { key: 'code' },
  { ...damageTarget, bossCode: rowOf(() => TrialBossBossLO) },
) {}
export class ServerBossTargetLO extends table(
  { key: 'code' },
  { ...damageTarget, bossCode: rowOf(() => ServerBossBossLO) },
) {}

export class ArenaRewardsLO extends table({ key: 'id' }, { id: Int }) {}
export class ArenaHRankRewardLO extends table({ key: 'id' }, { id: Int }) {}
export class ArenaRankRewardLO extends table({ key: 'id' }, { id: Int }) {}
export class ArenaChallengeRewardLO extends table({ key: 'id' }, { id: Int }) {}
