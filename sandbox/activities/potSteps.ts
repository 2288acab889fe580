/*
 * Sells permanent extensions of the campaign pot, at most one of each per player. Each content row
 * becomes an offer without item rewards, and selling it adds the row's seconds to the pot's limit.
 */
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { ShopBuyLimitType_Shop_Enum as Period } from '#proxy/ShopProto';
import type { Player } from '#sandbox/core/Player';
import { getPurchaseCounts } from '#sandbox/features/activity/offers';
import { contentOf, registerActivity } from '#sandbox/features/activity/registerActivity';
import { campaignState } from '#sandbox/features/campaign/campaignState';
import { changePot } from '#sandbox/features/campaign/pot';

const enlargePot = (player: Player, seconds: number): void =>
  changePot(player, () => {
    // Adds to the limit instead of setting it, so several steps sum up in whatever order they are
    // bought.
    campaignState(player).limit += seconds;
  });

registerActivity({
  code: Code.HangUpGain,
  dataOf: (player) => ({ targeted: getPurchaseCounts(player, Code.HangUpGain).map(({ code }) => code) }),
  offers: () =>
    contentOf(Code.HangUpGain).map(([key, goods, , seconds]) => ({
      key,
      goods,
      rewards: [],
      most: 1,
      period: Period.Career,
      sold: (player) => enlargePot(player, seconds),
    })),
});
