/*
 * Answers the client's requests about toys: listing them, wearing them, adding stars, resetting
 * them and claiming handbook points. A star turns a toy into the one with the next code, so
 * upgrades and resets replace the code of a piece in the shared inventory. Both then push the hero
 * that wears it, because its strength may have changed.
 */
import { getNextToy, getToyRefund, getToyStarCost, getToyWithoutStars } from '#config/growth/gear/toys';
import { HeroArtifactLO } from '#config/tables/toy';
import { EEntityType_Common_Enum } from '#proxy/CommonProto';
import * as HeroArtifactProto from '#proxy/HeroArtifactProto';
import { createRefundPreview, grant, pay } from '#sandbox/common/trade';
import type { Player } from '#sandbox/core/Player';
import { ErrorCode, RequestError } from '#sandbox/core/RequestError';
import { handleRequests } from '#sandbox/core/requestHandlers';
import { claimedCodesOf, claimHandbookPoint } from '../heroes/handbook';
import { findHero } from '../heroes/rosterOf';
import { recordToy, toyHistory, toys } from './toys';
import { pushHeroesAfterGearChange, putOnGear, takeOffGear } from './wornGear';

const { EEntityTypeHeroArtifact } = EEntityType_Common_Enum;

const toyCommonInfo = (player: Player) => ({ starPoints: claimedCodesOf(player, EEntityTypeHeroArtifact) });

handleRequests(HeroArtifactProto, {
  GetHeroArtifactInfo: ({ player }) => ({
    heroArtifactList: toys.allPieces(player),
    historyList: toyHistory(player).map((code) => ({ code })),
    commonInfo: toyCommonInfo(player),
  }),

  HeroArtifactPutOn({ player }, { uuid, heroUuid }) {
    putOnGear(player, toys, uuid, findHero(player, heroUuid));
    return {};
  },

  HeroArtifactPutDown({ player }, { uuid }) {
    takeOffGear(player, toys, uuid);
    return {};
  },

  HeroArtifactNewUpStar({ player }, { uuid, code = 0 }) {
    const currentToy = toys.requirePiece(player, uuid);
    // A repeated request finds the toy already at the requested code and ends here, before
    // anything is paid.
    if (currentToy.code === code) return {};
    // Accepts only the direct successor. A toy without one is refused too, as undefined never
    // equals the requested code.
    if (getNextToy(currentToy.code)?.code !== code) throw new RequestError(ErrorCode.Capped);
    // The toy leaves its stack before the price is paid. Otherwise it could be spent on its own upgrade.
    const price = getToyStarCost(currentToy.code);
    const { heroUuid } = toys.changePiece(player, uuid, (toy) => {
      toy.code = code;
    });
    // Payment can still be refused here, after the toy has changed. The handler relies on its
    // transaction to undo that change.
    const clientCost = pay(player, price);
    recordToy(player, code);
    pushHeroesAfterGearChange(player, [heroUuid]);
    return { clientCost };
  },

  HeroArtifactRollbackPreview: ({ player }, { uuid }) =>
    createRefundPreview(getToyRefund(toys.requirePiece(player, uuid).code)),

  HeroArtifactRollback({ player }, { uuid }) {
    const toy = toys.requirePiece(player, uuid);
    // Keeps the code from before the reset, because the refund below is worked out from it.
    const { code, heroUuid } = toy;
    // A toy for which no version without stars is found keeps its code.
    toys.resetPiece(player, toy, getToyWithoutStars(code)?.code ?? code);
    pushHeroesAfterGearChange(player, [heroUuid]);
    return { clientReward: grant(player, getToyRefund(code)) };
  },

  GetHeroArtifactStarPoint({ player }, { code = 0 }) {
    // The history decides, so a toy that was later spent still counts.
    const isOwned = toyHistory(player).includes(code);
    const points = HeroArtifactLO.get(code)?.starPoint ?? 0;
    const clientReward = claimHandbookPoint(player, EEntityTypeHeroArtifact, code, { isOwned, points });
    return { clientReward, commonInfo: toyCommonInfo(player) };
  },
});
