/*
 * Answers the client's requests about relics: wearing, upgrading, adding stars, engraving,
 * resetting and claiming handbook points. The handlers that alter a relic first separate it from
 * its stack, then check and take the price, and pass the new values to changeMagical. That
 * function also keeps the tally of spent relics, from which a reset works out its refund. Several
 * checks come after pieces or items have been taken, so a refusal relies on the surrounding
 * transaction to restore them.
 */
import { MagicalUtil } from '#config/growth/gear/MagicalUtil';
import { MagicalLO } from '#config/tables/magical';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as MagicalProto from '#proxy/MagicalProto';
import { createRefundPreview, type EntityTriple, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { claimedCodesOf, claimHandbookPoint } from '../heroes/handbook';
import { findHero } from '../heroes/rosterOf';
import { magicalHistory, magicals, type OwnedMagical, recordMagical } from './magicals';
import { pushHeroesAfterGearChange, putOnGear, takeOffGear } from './wornGear';

const { EEntityTypeItem, EEntityTypeMagical } = EEntityType_Common_Enum;

type SpentMagical = readonly [code: number, num: number];

/** Changes a relic. Also records which other relics were spent on the change, so that they can be refunded. */
function changeMagical(
  player: Player,
  upgradedMagical: OwnedMagical,
  spentMagicals: readonly SpentMagical[],
  getChanges: (magical: OwnedMagical) => Partial<OwnedMagical>,
): void {
  const changedMagical = magicals.changePiece(player, upgradedMagical.uuid, (each) => {
    // Adds to earlier spending. A relic that took 3 of a code for levels and 1 for a star has a
    // tally of 4 for that code.
    for (const [code, num] of spentMagicals) each.eaten[code] = (each.eaten[code] ?? 0) + num;
    // Runs after the tally is updated, so the returned changes can replace it, as a reset does
    // with an empty one.
    Object.assign(each, getChanges(each));
    // Must come last, since it depends on the final tally and engraving. After a reset only an
    // engraved relic stays locked.
    each.isLocked = each.isEngraved || Object.keys(each.eaten).length > 0;
  });
  pushHeroesAfterGearChange(player, [changedMagical.heroUuid]);
}

/**
 * Object keys are strings, so the codes are turned back into numbers.
 */
const magicalRefundOf = ({ eaten }: OwnedMagical): EntityTriple[] =>
  Object.entries(eaten).map(([code, num]) => [EEntityTypeMagical, Number(code), num]);

/**
 * Returns the id of a point in the handbook. The player gets one point for owning a relic, and one for each star that
 * it has ever reached.
 */
const handbookPointId = (code: number, num: number) => code * 100 + num;

const handbookPointsOf = (player: Player) => {
  // These are point ids, not relic codes.
  const points = claimedCodesOf(player, EEntityTypeMagical);
  return Object.keys(magicalHistory(player)).map((key) => {
    const code = Number(key);
    // Dividing by 100 recovers the relic code. Ids 8000801 and 8000802 both give 80008, so that
    // relic has 2 points.
    return { code, num: points.filter((point) => Math.floor(point / 100) === code).length };
  });
};

handleRequests(MagicalProto, {
  GetMagicalInfo: ({ player }) => ({
    magicalList: magicals.allPieces(player),
    historyList: Object.entries(magicalHistory(player)).map(([code, starLevel]) => ({
      code: Number(code),
      starLevel,
    })),
    pointList: handbookPointsOf(player),
  }),

  PutOnMagical({ player }, { uuid, heroUuid }) {
    putOnGear(player, magicals, uuid, findHero(player, heroUuid));
    return {};
  },

  PutDownMagical({ player }, { uuid }) {
    takeOffGear(player, magicals, uuid);
    return {};
  },

  UpGradeMagical({ player }, { uuid, costs = [] }) {
    // Takes the relic out of its stack before the costs are spent, so it isn't among the copies
    // that the stack can give.
    const upgradedMagical = magicals.separatePiece(player, uuid);
    const maxLevel = MagicalUtil.getMagicalMaxLevel(upgradedMagical.code);
    if (upgradedMagical.level >= maxLevel) throw new RequestError(ErrorCode.Capped);
    const spentMagicals = magicals.spendPieces(player, costs, upgradedMagical);
    // Three relics worth 10 exp each add 30. A code without a table row adds nothing.
    const exp = spentMagicals.reduce((sum, [spentCode, num]) => sum + num * (MagicalLO.get(spentCode)?.exp ?? 0), 0);
    changeMagical(player, upgradedMagical, spentMagicals, (magical) => {
      const upgraded = MagicalUtil.addExp(magical, exp);
      // Exp left over at the highest level is dropped.
      return { level: upgraded.level, exp: upgraded.level === maxLevel ? 0 : upgraded.exp };
    });
    return {};
  },

  UpStarMagical({ player }, { uuid, pos = 0, level = 0, costs = [] }) {
    const magical = magicals.separatePiece(player, uuid);
    const position = magical.positions.find((each) => each.pos === pos);
    // A level that was already reached counts as a repeated request, and nothing is spent.
    if (position && level <= position.level) return {};
    // Stars are added one level at a time: a position at level 1 accepts only 2. An unknown
    // position has no current level and is refused as well.
    const isNextLevel = position && level === position.level + 1 && MagicalUtil.isMagicalCanUpStar(magical, position);
    if (!isNextLevel || !MagicalUtil.getMagicalUpStarPosCfg(pos, level)) throw new RequestError(ErrorCode.Capped);
    const spentMagicals = magicals.spendPieces(player, costs, magical);
    const spentCount = spentMagicals.reduce((sum, [, num]) => sum + num, 0);
    // The count must match exactly, so paying too much is refused like paying too little.
    if (spentCount !== MagicalUtil.getMagicalUpStarCostNum(pos, level)) throw new RequestError(ErrorCode.NotEnough);
    changeMagical(player, magical, spentMagicals, ({ code, positions: oldPositions }) => {
      const positions = oldPositions.map((each) => (each.pos === pos ? { ...each, level, isShow: true } : each));
      // The relic's star level is derived from all positions together, so it has to be computed
      // after the new one is in place.
      const starLevel = MagicalUtil.getStarLevel(positions);
      recordMagical(player, code, starLevel);
      return { positions, starLevel };
    });
    return {};
  },

  EngraveMagical({ player }, { uuid, itemCode = 0, pos = 0 }) {
    const entry = MagicalUtil.getEngraving(itemCode);
    if (!entry) throw new RequestError(ErrorCode.NotUsable);
    const clientCost = pay(player, [[EEntityTypeItem, itemCode, 1]]);
    changeMagical(player, magicals.separatePiece(player, uuid), [], ({ entries }) => {
      // Positions count from 1. The default of 0 looks up index -1, finds no entry and is refused.
      if (!entries[pos - 1]) throw new RequestError(ErrorCode.NotUsable);
      return { entries: entries.map((each, i) => (i === pos - 1 ? entry : each)), isEngraved: true };
    });
    return { clientCost };
  },

  RollbackMagicalPreview: ({ player }, { uuid }) =>
    createRefundPreview(magicalRefundOf(magicals.requirePiece(player, uuid))),

  /** Resets the relic to its first level. It keeps its random entries, even engraved ones. */
  RollbackMagical({ player }, { uuid }) {
    const magical = magicals.separatePiece(player, uuid);
    // The refund has to be read before the change below empties the tally.
    const clientReward = grant(player, magicalRefundOf(magical));
    changeMagical(player, magical, [], ({ code }) => ({
      level: 1,
      exp: 0,
      starLevel: 0,
      eaten: {},
      positions: MagicalUtil.getStartPositions(code).map((position) => ({ ...position, isShow: false })),
    }));
    return { clientReward };
  },

  ActivateMagicalHandbook({ player }, { code = 0, num = 0 }) {
    const stars = magicalHistory(player)[code];
    // A history of 2 stars allows points 1 to 3: one for owning the relic and one for each star. A
    // relic with 0 stars still has point 1, while undefined means it was never recorded.
    const isOwned = stars !== undefined && num >= 1 && num <= stars + 1;
    const points = MagicalLO.get(code)?.starPoint ?? 0;
    const clientReward = claimHandbookPoint(player, EEntityTypeMagical, handbookPointId(code, num), {
      isOwned,
      points,
    });
    return { clientReward, pointList: handbookPointsOf(player) };
  },
});
