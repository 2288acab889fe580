import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { MagicalLO } from '#config/tables/magical';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as MagicalProto from '#proxy/MagicalProto';
import { grant, pay, refundPreview, type Triple } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { claimedPoints, claimPoint } from '../heroes/handbook';
import { findHero } from '../heroes/roster';
import { recordTreasure, type Treasure, treasureHistory, treasures } from './treasures';
import { pushWearers, takeOff, wear } from './worn';

const { EEntityTypeItem, EEntityTypeMagical } = EEntityType_Common_Enum;

type Meal = readonly [code: number, num: number];

/** Changes a 神器, and records the ones that were spent on it. */
function grow(
  player: Player,
  eater: Treasure,
  meals: readonly Meal[],
  news: (treasure: Treasure) => Partial<Treasure>,
): void {
  const treasure = treasures.change(player, eater.uuid, (each) => {
    for (const [code, num] of meals) each.eaten[code] = (each.eaten[code] ?? 0) + num;
    Object.assign(each, news(each));
    each.isLocked = each.isEngraved || Object.keys(each.eaten).length > 0;
  });
  pushWearers(player, [treasure.heroUuid]);
}

const refundOf = ({ eaten }: Treasure): Triple[] =>
  Object.entries(eaten).map(([code, num]) => [EEntityTypeMagical, Number(code), num]);

/**
 * Returns the id of a handbook point. A player gets one for owning a 神器, and one for each star that it has ever had.
 */
const pointOf = (code: number, num: number) => code * 100 + num;

const pointList = (player: Player) => {
  const points = claimedPoints(player, EEntityTypeMagical);
  return Object.keys(treasureHistory(player)).map((key) => {
    const code = Number(key);
    return { code, num: points.filter((point) => Math.floor(point / 100) === code).length };
  });
};

handleRequests(MagicalProto, {
  GetMagicalInfo: ({ player }) => ({
    magicalList: treasures.all(player),
    historyList: Object.entries(treasureHistory(player)).map(([code, starLevel]) => ({
      code: Number(code),
      starLevel,
    })),
    pointList: pointList(player),
  }),

  PutOnMagical({ player }, { uuid, heroUuid }) {
    wear(player, treasures, uuid, findHero(player, heroUuid));
    return {};
  },

  PutDownMagical({ player }, { uuid }) {
    takeOff(player, treasures, uuid);
    return {};
  },

  UpGradeMagical({ player }, { uuid, costs = [] }) {
    const eater = treasures.single(player, uuid);
    const top = MagicalUtil.getMagicalMaxLevel(eater.code);
    if (eater.level >= top) throw new RequestError(ErrorCode.Capped);
    const meals = treasures.spend(player, costs, eater);
    const exp = meals.reduce((sum, [meal, num]) => sum + num * (MagicalLO.get(meal)?.exp ?? 0), 0);
    grow(player, eater, meals, (treasure) => {
      const grown = MagicalUtil.raise(treasure, exp);
      return { level: grown.level, exp: grown.level === top ? 0 : grown.exp };
    });
    return {};
  },

  UpStarMagical({ player }, { uuid, pos = 0, level = 0, costs = [] }) {
    const treasure = treasures.single(player, uuid);
    const position = treasure.positions.find((each) => each.pos === pos);
    if (position && level <= position.level) return {};
    const isNext = position && level === position.level + 1 && MagicalUtil.isMagicalCanUpStar(treasure, position);
    if (!isNext || !MagicalUtil.getMagicalUpStarPosCfg(pos, level)) throw new RequestError(ErrorCode.Capped);
    const meals = treasures.spend(player, costs, treasure);
    const count = meals.reduce((sum, [, num]) => sum + num, 0);
    if (count !== MagicalUtil.getMagicalUpStarCostNum(pos, level)) throw new RequestError(ErrorCode.NotEnough);
    grow(player, treasure, meals, ({ code, positions: old }) => {
      const positions = old.map((each) => (each.pos === pos ? { ...each, level, isShow: true } : each));
      const starLevel = MagicalUtil.getStarLevel(positions);
      recordTreasure(player, code, starLevel);
      return { positions, starLevel };
    });
    return {};
  },

  EngraveMagical({ player }, { uuid, itemCode = 0, pos = 0 }) {
    const entry = MagicalUtil.getEngraving(itemCode);
    if (!entry) throw new RequestError(ErrorCode.NotUsable);
    const clientCost = pay(player, [[EEntityTypeItem, itemCode, 1]]);
    grow(player, treasures.single(player, uuid), [], ({ entries }) => {
      if (!entries[pos - 1]) throw new RequestError(ErrorCode.NotUsable);
      return { entries: entries.map((each, i) => (i === pos - 1 ? entry : each)), isEngraved: true };
    });
    return { clientCost };
  },

  RollbackMagicalPreview: ({ player }, { uuid }) => refundPreview(refundOf(treasures.find(player, uuid))),

  /** Its random entries stay, even if they were engraved. */
  RollbackMagical({ player }, { uuid }) {
    const treasure = treasures.single(player, uuid);
    const clientReward = grant(player, refundOf(treasure));
    grow(player, treasure, [], ({ code }) => ({
      level: 1,
      exp: 0,
      starLevel: 0,
      eaten: {},
      positions: MagicalUtil.getStartPositions(code).map((position) => ({ ...position, isShow: false })),
    }));
    return { clientReward };
  },

  ActivateMagicalHandbook({ player }, { code = 0, num = 0 }) {
    const stars = treasureHistory(player)[code];
    const isOwned = stars !== undefined && num >= 1 && num <= stars + 1;
    const points = MagicalLO.get(code)?.starPoint ?? 0;
    const clientReward = claimPoint(player, EEntityTypeMagical, pointOf(code, num), { isOwned, points });
    return { clientReward, pointList: pointList(player) };
  },
});
