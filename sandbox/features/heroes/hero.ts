/*
 * Answers the client's requests about heroes: raising level, rank, stars and awakening, refunds,
 * handbook points and the main formation. It also registers heroes as something that can be
 * granted and paid with, and reports hero progress to tasks. The raising requests share one path:
 * find the hero, return an empty reply if the wanted value is already reached, check the caps,
 * pay, then let `updateHero` write the change and push it. Formation and handbook requests are
 * passed on to their own modules.
 */
import { getPriceBetween, sumTriples } from '#config/growth/costs';
import { HeroUtils } from '#config/growth/HeroUtils';
import { HeroLO } from '#config/tables/hero';
import { Json } from '#extension/collection/Json';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as HeroProto from '#proxy/HeroProto';
import { TaskSubType_Task_Enum as TaskSubType } from '#proxy/TaskProto';
import { computeProgress, countProgress } from '#sandbox/common/taskProgress';
import { createRefundPreview, type EntityTriple, grant, pay, registerStore } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { equipsOf } from '../gear/equips';
import { discardHeroes } from '../teams/teams';
import { getShardsForCopy } from './copies';
import { addToFormation, formationSlotsOf, removeFromFormation, setFormation, transferToHeir } from './formationSlots';
import {
  claimedCodesOf,
  claimHandbookPoint,
  claimScoreRewards,
  handbookScoreOf,
  lastClaimedRewardId,
} from './handbook';
import { toDermaList } from './heroDerma';
import { maxHeroLevelOf } from './leader';
import { addHero, findHero, type Hero, heroesOf, ownedHeroHistoryOf, ownsHeroType, recordOwnedHero } from './rosterOf';
import { notifyFormationListeners, pushHeroes, toHeroRecords } from './strength';

const { HeroPutDownType_Hero_Enum: PutDown } = HeroProto;
const { EEntityTypeHero, EEntityTypeDerma } = EEntityType_Common_Enum;

export const toHeroInfo = (player: Player) => ({ heroList: toHeroRecords(player, heroesOf(player)) });

export const toHeroCommonInfo = (player: Player) => ({
  info: {
    historyList: ownedHeroHistoryOf(player).map((code) => ({ code })),
    dermaList: toDermaList(player),
    starPoints: claimedCodesOf(player, EEntityTypeHero),
    dermaPoints: claimedCodesOf(player, EEntityTypeDerma),
    starScore: handbookScoreOf(player),
    starReward: lastClaimedRewardId(player),
  },
});

registerStore(EEntityTypeHero, {
  count: (player, code) => heroesOf(player).filter((hero) => hero.code === code).length,

  /** Adds a hero to the player. Further copies of the same hero are replaced by shards. */
  add(player, code, num, reward) {
    // Has to be read before `addHero`, which makes the player an owner of this type.
    const isNew = !ownsHeroType(player, code);
    // Three copies of a new hero give one hero and two lots of shards; three copies of an owned
    // one give three lots. The shards go into the same `reward`, so the caller gets one combined
    // result.
    for (let i = isNew ? 1 : 0; i < num; i++) grant(player, getShardsForCopy(player, code), reward);
    if (!isNew) return;
    const hero = addHero(player, code);
    reward.heros = [...(reward.heros ?? []), ...toHeroRecords(player, [hero])];
    reward.equips = [...(reward.equips ?? []), ...equipsOf(player, hero)];
    recordOwnedHero(player, code);
  },

  take(player, code, num, cost) {
    // Removes heroes outside the main formation first, so that the formation is kept if possible.
    const matchingHeroes = heroesOf(player).filter((hero) => hero.code === code);
    // With copies on positions 0, 2 and 0 and `num` 2, both heroes on 0 go and the one on 2 stays.
    const removedHeroes = [
      ...matchingHeroes.filter(({ pos }) => pos === 0),
      ...matchingHeroes.filter(({ pos }) => pos > 0),
    ].slice(0, num);
    discardHeroes(player, removedHeroes);
    cost.heroUuids = [...(cost.heroUuids ?? []), ...removedHeroes.map((hero) => hero.uuid)];
  },
});

handleRequests(HeroProto, {
  GetHeroInfo: ({ player }) => toHeroInfo(player),
  GetHeroCommonInfo: ({ player }) => toHeroCommonInfo(player),
  GetHeroPutOnInfo: ({ player }) => ({ slots: formationSlotsOf(player) }),

  // Uuids that the player doesn't own are left out of the reply, and a request without a list gets
  // no heroes.
  GetHeroLastestInfo: ({ player }, { uuids }) => ({
    changedHeroes: toHeroRecords(
      player,
      heroesOf(player).filter(({ uuid }) => uuids?.includes(uuid)),
    ),
  }),

  HeroUpGrade({ player }, { uuid, level = 0 }) {
    const hero = findHero(player, uuid);
    // The client sends the level it wants, not a step, so a repeated request ends here without a
    // second payment.
    if (level <= hero.level) return {};
    // Two caps apply, and the lower one wins: the one that the hero's rank allows and the one for
    // the player as a whole.
    if (level > Math.min(HeroUtils.getHeroMaxLevel(hero.code, hero.sectionLevel), maxHeroLevelOf(player)))
      throw new RequestError(ErrorCode.Capped);
    // Paying comes before any change, so if `pay` throws, neither the hero nor the task counter
    // has moved.
    const clientCost = pay(player, getPriceBetween(hero.level, level, HeroUtils.getHeroLevelCfgCost));
    // Counts levels, not requests: going from 10 to 13 adds 3.
    countProgress(player, TaskSubType.HeroUpGradeTimes, level - hero.level);
    return updateHero(player, hero, { level }, clientCost);
  },

  HeroUpSection({ player }, { uuid, sectionLevel = 0 }) {
    const hero = findHero(player, uuid);
    if (sectionLevel <= hero.sectionLevel) return {};
    // Ranks can't be skipped: a hero of rank 2 can only ask for rank 3.
    const isNextRank = sectionLevel === hero.sectionLevel + 1 && HeroUtils.isUpSectionLevel(hero);
    // A hero at the player's level cap is refused, because `HeroUpGrade` obeys that cap too and a
    // higher rank wouldn't allow another level.
    if (!isNextRank || hero.level >= maxHeroLevelOf(player)) throw new RequestError(ErrorCode.Capped);
    const clientCost = pay(player, HeroUtils.getHeroUpSectionCost(hero.sectionLevel));
    countProgress(player, TaskSubType.HeroUpSectionTimes);
    return updateHero(player, hero, { sectionLevel }, clientCost);
  },

  HeroUpStar({ player }, { uuid, starLevel = 0 }) {
    const hero = findHero(player, uuid);
    // The stars belong to the row of the hero's code, and a rise in stars replaces the code. After
    // a successful request the new row already has `starLevel` stars, so a repeat stops here.
    if (starLevel <= (HeroLO.get(hero.code)?.initStar ?? 0)) return {};
    const nextRow = HeroUtils.getNextStarRow(hero.code);
    // Without a next row the left side is undefined, which equals no number, so a hero at the end
    // of its stars is refused as well.
    if (nextRow?.initStar !== starLevel) throw new RequestError(ErrorCode.Capped);
    const clientCost = pay(player, HeroUtils.getHeroUpStarCost(hero.code));
    // `GetHeroStarHandBookPoint` looks for the code in this history, so without the entry the
    // points for the new stars couldn't be claimed.
    recordOwnedHero(player, nextRow.code);
    countProgress(player, TaskSubType.HeroUpStarTimes);
    return updateHero(player, hero, { code: nextRow.code }, clientCost);
  },

  AwakeHero({ player }, { uuid, awakeLevel = 0 }) {
    const hero = findHero(player, uuid);
    if (awakeLevel <= hero.awakeLevel) return {};
    const nextRow = HeroUtils.getNextAwakening(hero);
    if (nextRow?.awakeLevel !== awakeLevel) throw new RequestError(ErrorCode.Capped);
    // The payment is an argument, so it is evaluated before `updateHero` changes the hero. A row
    // without a readable price costs nothing.
    return updateHero(player, hero, { awakeLevel }, pay(player, Json.parse(nextRow.cost) ?? []));
  },

  GetHeroStarHandBookPoint({ player }, { code = 0 }) {
    // Checks the history and not the present heroes, so the codes that a hero had with fewer stars
    // can still be claimed.
    const isOwned = ownedHeroHistoryOf(player).includes(code);
    const points = HeroLO.get(code)?.starPoint ?? 0;
    return { clientReward: claimHandbookPoint(player, EEntityTypeHero, code, { isOwned, points }) };
  },

  GetHeroStarHandBookReward: ({ player }, { id = 0 }) => ({ clientReward: claimScoreRewards(player, id) }),

  HeroRollbackPreview: ({ player }, { uuid }) => createRefundPreview(heroRefundOf(findHero(player, uuid))),

  HeroRollback({ player }, { uuid }) {
    const hero = findHero(player, uuid);
    // The refund is computed from the present level and rank, so it must come before the reset;
    // after it the price ranges would be empty.
    const clientReward = grant(player, heroRefundOf(hero));
    // Stars, awakening, skin and position stay as they are.
    Object.assign(hero, { level: 1, sectionLevel: 0 });
    // Heroes outside the formation don't concern these listeners.
    if (hero.pos > 0) notifyFormationListeners(player);
    return { clientReward, hero: toHeroRecords(player, [hero])[0] };
  },

  HeroPutOn({ player }, { uuid, pos = 0 }) {
    addToFormation(player, findHero(player, uuid), pos);
    return {};
  },

  HeroPutDown({ player }, { uuid, type = PutDown.Normal, heirUuid }) {
    const hero = findHero(player, uuid);
    // `heirUuid` is looked up only for an inheritance; a normal removal doesn't need it.
    if (type === PutDown.Inherit) transferToHeir(player, hero, findHero(player, heirUuid));
    else removeFromFormation(player, hero);
    return {};
  },

  HeroChangeFormation({ player }, { slots = [] }) {
    setFormation(player, slots);
    return {};
  },
});

/** Returns the number of heroes for whom `levelOf` returns at least `minValue`. */
const countHeroes = (player: Player, minValue: number, levelOf: (hero: Hero) => number): number =>
  heroesOf(player).filter((hero) => levelOf(hero) >= minValue).length;

// Counts the heroes that have reached the level or stars required by a task. The task's target is a list: the required
// number of heroes, then the required level or stars.
computeProgress(TaskSubType.HeroUpGradeNums, (player, [, level]) => countHeroes(player, level, (hero) => hero.level));
computeProgress(TaskSubType.HeroStarNums, (player, [, star]) =>
  countHeroes(player, star, ({ code }) => HeroLO.get(code)?.initStar ?? 0),
);
// The leading 0 is the result for a player without heroes, for whom `Math.max` would return
// -Infinity.
computeProgress(TaskSubType.HeroMaxUpGrade, (player) => Math.max(0, ...heroesOf(player).map(({ level }) => level)));

/** Returns the refund for a hero: the total price of its levels and ranks. */
const heroRefundOf = ({ level, sectionLevel }: Hero): EntityTriple[] =>
  sumTriples(
    getPriceBetween(1, level, HeroUtils.getHeroLevelCfgCost),
    getPriceBetween(0, sectionLevel, HeroUtils.getHeroUpSectionCost),
  );

/**
 * Expects the checks and the payment to be done. The change is written before the push, so that
 * the client receives the new values.
 */
function updateHero(player: Player, hero: Hero, changes: Partial<Hero>, clientCost = {}) {
  Object.assign(hero, changes);
  pushHeroes(player, [hero]);
  return { clientCost };
}
