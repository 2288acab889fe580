/*
 * Registers an activity for each code in GIFT_LISTS. Its offers come from the rows of the
 * activity's table whose unlock condition the player meets, and its data reports how often the
 * player has bought them.
 */
import { GIFT_LISTS } from '#rules/activities/giftLists';
import { getPurchaseCounts } from '#sandbox/features/activity/offers';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { meetsCondition } from '#sandbox/features/player/unlocks';

for (const code of GIFT_LISTS) {
  registerActivity({
    code,
    dataOf: (player) => ({ giftL: getPurchaseCounts(player, code) }),
    offers: (player) =>
      rowsOf(code)
        .filter(([, , , , , , unlockCondition]) => meetsCondition(player, unlockCondition))
        .map(([key, goods, rewards, maxCount, , name]) => ({
          key,
          name,
          rewards,
          most: maxCount,
          goods: goods || undefined,
        })),
  });
}
