import { priceBetween, sumTriples } from '#config/growth/costs';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as HeroProto from '#proxy/HeroProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { computeProgress, countProgress } from '#sandbox/common/taskProgress';
import { grant, pay, refundPreview, registerStore, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { equipsOf } from '../gear/equips';
import { discardHeroes } from '../teams/teams';
import { shardsForCopy } from './copies';
import { claimedPoints, claimPoint, claimRewards, handbookScore, lastReward } from './handbook';
import { heroDermas } from './heroDerma';
import { leaderLimit } from './leader';
import { arrange, inherit, placesOf, putDown, putOn } from './places';
import { findHero, type Hero, heroesOf, historyOf, ownsKind, recruit, remember } from './roster';
import { pushFormationChange, pushHeroes, recordsOf } from './strength';

const { HeroPutDownType_Hero_Enum: PutDown } = HeroProto;
const { EEntityTypeHero, EEntityTypeDerma } = EEntityType_Common_Enum;

export const heroes = (player: Player) => ({ heroList: recordsOf(player, heroesOf(player)) });

export const heroCommon = (player: Player) => ({
  info: {
    historyList: historyOf(player).map((code) => ({ code })),
    dermaList: heroDermas(player),
    starPoints: claimedPoints(player, EEntityTypeHero),
    dermaPoints: claimedPoints(player, EEntityTypeDerma),
    starScore: handbookScore(player),
    starReward: lastReward(player),
  },
});

registerStore(EEntityTypeHero, {
  count: (player, code) => heroesOf(player).filter((hero) => hero.code === code).length,

  /** Copies of a hero that the player already has are replaced by shards. */
  add(player, code, num, reward) {
    const isNew = !ownsKind(player, code);
    for (let i = isNew ? 1 : 0; i < num; i++) grant(player, shardsForCopy(player, code), reward);
    if (!isNew) return;
    const hero = recruit(player, code);
    reward.heros = [...(reward.heros ?? []), ...recordsOf(player, [hero])];
    reward.equips = [...(reward.equips ?? []), ...equipsOf(player, hero)];
    remember(player, code);
  },

  take(player, code, num, cost) {
    // Heroes outside the main formation are taken first.
    const matchingHeroes = heroesOf(player).filter((hero) => hero.code === code);
    const removedHeroes = [
      ...matchingHeroes.filter(({ pos }) => pos === 0),
      ...matchingHeroes.filter(({ pos }) => pos > 0),
    ].slice(0, num);
    discardHeroes(player, removedHeroes);
    cost.heroUuids = [...(cost.heroUuids ?? []), ...removedHeroes.map((hero) => hero.uuid)];
  },
});

handleRequests(HeroProto, {
  GetHeroInfo: ({ player }) => heroes(player),
  GetHeroCommonInfo: ({ player }) => heroCommon(player),
  GetHeroPutOnInfo: ({ player }) => ({ slots: placesOf(player) }),

  GetHeroLastestInfo: ({ player }, { uuids }) => ({
    changedHeroes: recordsOf(
      player,
      heroesOf(player).filter(({ uuid }) => uuids?.includes(uuid)),
    ),
  }),

  HeroUpGrade({ player }, { uuid, level = 0 }) {
    const hero = findHero(player, uuid);
    if (level <= hero.level) return {};
    if (level > Math.min(HeroUtils.getHeroMaxLevel(hero.code, hero.sectionLevel), leaderLimit(player)))
      throw new RequestError(ErrorCode.Capped);
    const clientCost = pay(player, priceBetween(hero.level, level, HeroUtils.getHeroLevelCfgCost));
    countProgress(player, TaskSubType.HeroUpGradeTimes, level - hero.level);
    return updateHero(player, hero, { level }, clientCost);
  },

  HeroUpSection({ player }, { uuid, sectionLevel = 0 }) {
    const hero = findHero(player, uuid);
    if (sectionLevel <= hero.sectionLevel) return {};
    const isNextRank = sectionLevel === hero.sectionLevel + 1 && HeroUtils.isUpSectionLevel(hero);
    if (!isNextRank || hero.level >= leaderLimit(player)) throw new RequestError(ErrorCode.Capped);
    const clientCost = pay(player, HeroUtils.getHeroUpSectionCost(hero.sectionLevel));
    countProgress(player, TaskSubType.HeroUpSectionTimes);
    return updateHero(player, hero, { sectionLevel }, clientCost);
  },

  HeroUpStar({ player }, { uuid, starLevel = 0 }) {
    const hero = findHero(player, uuid);
    if (starLevel <= (HeroLO.get(hero.code)?.initStar ?? 0)) return {};
    const next = HeroUtils.withNextStar(hero.code);
    if (next?.initStar !== starLevel) throw new RequestError(ErrorCode.Capped);
    const clientCost = pay(player, HeroUtils.getHeroUpStarCost(hero.code));
    remember(player, next.code);
    countProgress(player, TaskSubType.HeroUpStarTimes);
    return updateHero(player, hero, { code: next.code }, clientCost);
  },

  AwakeHero({ player }, { uuid, awakeLevel = 0 }) {
    const hero = findHero(player, uuid);
    if (awakeLevel <= hero.awakeLevel) return {};
    const next = HeroUtils.getNextAwakening(hero);
    if (next?.awakeLevel !== awakeLevel) throw new RequestError(ErrorCode.Capped);
    return updateHero(player, hero, { awakeLevel }, pay(player, Json.parse(next.cost) ?? []));
  },

  GetHeroStarHandBookPoint({ player }, { code = 0 }) {
    const isOwned = historyOf(player).includes(code);
    const points = HeroLO.get(code)?.starPoint ?? 0;
    return { clientReward: claimPoint(player, EEntityTypeHero, code, { isOwned, points }) };
  },

  GetHeroStarHandBookReward: ({ player }, { id = 0 }) => ({ clientReward: claimRewards(player, id) }),

  HeroRollbackPreview: ({ player }, { uuid }) => refundPreview(heroRefundOf(findHero(player, uuid))),

  HeroRollback({ player }, { uuid }) {
    const hero = findHero(player, uuid);
    const clientReward = grant(player, heroRefundOf(hero));
    Object.assign(hero, { level: 1, sectionLevel: 0 });
    if (hero.pos > 0) pushFormationChange(player);
    return { clientReward, hero: recordsOf(player, [hero])[0] };
  },

  HeroPutOn({ player }, { uuid, pos = 0 }) {
    putOn(player, findHero(player, uuid), pos);
    return {};
  },

  HeroPutDown({ player }, { uuid, type = PutDown.Normal, heirUuid }) {
    const hero = findHero(player, uuid);
    if (type === PutDown.Inherit) inherit(player, hero, findHero(player, heirUuid));
    else putDown(player, hero);
    return {};
  },

  HeroChangeFormation({ player }, { slots = [] }) {
    arrange(player, slots);
    return {};
  },
});

/** Number of the player's heroes that have reached the goal. */
const countHeroes = (player: Player, minValue: number, levelOf: (hero: Hero) => number): number =>
  heroesOf(player).filter((hero) => levelOf(hero) >= minValue).length;

// The target of such a task has two values: the number of heroes, and the level or stars they must reach.
computeProgress(TaskSubType.HeroUpGradeNums, (player, [, level]) => countHeroes(player, level, (hero) => hero.level));
computeProgress(TaskSubType.HeroStarNums, (player, [, star]) =>
  countHeroes(player, star, ({ code }) => HeroLO.get(code)?.initStar ?? 0),
);
computeProgress(TaskSubType.HeroMaxUpGrade, (player) => Math.max(0, ...heroesOf(player).map(({ level }) => level)));

/** Total cost of the hero's levels and ranks. */
const heroRefundOf = ({ level, sectionLevel }: Hero): Triple[] =>
  sumTriples(
    priceBetween(1, level, HeroUtils.getHeroLevelCfgCost),
    priceBetween(0, sectionLevel, HeroUtils.getHeroUpSectionCost),
  );

function updateHero(player: Player, hero: Hero, changes: Partial<Hero>, clientCost = {}) {
  Object.assign(hero, changes);
  pushHeroes(player, [hero]);
  return { clientCost };
}
