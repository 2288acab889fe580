import { Float, Int, json, Long, Text } from '../schema/Column';
import { Entities, EntityTriples } from '../schema/columnTypes';
import { Costs, type EntityTriple, Rewards } from '../schema/entities';
import { entityNamesOf, pictureIn, rowRef } from '../schema/references';
import { table } from '../schema/table';
import { Creeps, fiveCreeps, sixCreeps } from './creep';
import { SkillBaseLO } from './skill';

/** Waves of a canyon run. */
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

/** Talents that are offered during a canyon run. Each offer consists of three talents of different kinds. */
export class CanyonBuffPoolLO extends table({ key: 'id' }, { id: rowRef(() => SkillBaseLO), kind: Int, weight: Int }) {}
export class CanyonLevelLO extends table({ key: 'id' }, { id: Int }) {}

/** Floors of all champion towers, numbered without gaps. Floors of the same tower share `towerName`. */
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

/** Kinds of crystals, from the most common to the rarest. */
export class CrystalTowerLO extends table(
  { key: 'code' },
  {
    code: Int,
    /** Crystal item that the player spends to open one crystal. */
    costs: Costs,
    /** Points gained for each opened crystal. */
    points: Rewards,
    /** Possible contents. One is drawn for each opened crystal. */
    prizes: json<readonly CrystalPrize[]>((prizes) => entityNamesOf(prizes.map(([prize]) => prize))),
    /** Price of one crystal, in crystals of the next lower colour. */
    exchange: Costs,
  },
) {}

/** Rewards that players buy with points. They can only be claimed in the order of this table. */
export class CrystalTowerTargetLO extends table({ key: 'id' }, { id: Int, costs: Costs, rewards: Rewards }) {}

/** Trial boss of each weekday, from 1 (Monday) to 7 (Sunday). */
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

/** Server bosses, numbered from 1 without gaps. */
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

/** Rewards for damage done to a boss, in ascending order of `hurt` for each boss. */
export class TrialBossTargetLO extends table(
  { key: 'code' },
  { ...damageTarget, bossCode: rowRef(() => TrialBossBossLO) },
) {}
export class ServerBossTargetLO extends table(
  { key: 'code' },
  { ...damageTarget, bossCode: rowRef(() => ServerBossBossLO) },
) {}

export class ArenaRewardsLO extends table({ key: 'id' }, { id: Int }) {}
export class ArenaHRankRewardLO extends table({ key: 'id' }, { id: Int }) {}
export class ArenaRankRewardLO extends table({ key: 'id' }, { id: Int }) {}
export class ArenaChallengeRewardLO extends table({ key: 'id' }, { id: Int }) {}
