import { GIFT_LISTS } from '#rules/activities/giftLists';
import { activity, rowsOf } from '#sandbox/features/activity/activity';
import { purchaseCounts } from '#sandbox/features/activity/offers';
import { isUnlocked } from '#sandbox/features/player/unlocks';

for (const code of GIFT_LISTS) {
  activity({
    code,
    dataOf: (player) => ({ giftL: purchaseCounts(player, code) }),
    offers: (player) =>
      rowsOf(code)
        .filter(([, , , , , , opens]) => isUnlocked(player, opens))
        .map(([key, goods, rewards, most, , name]) => ({
          key,
          name,
          rewards,
          most,
          goods: goods || undefined,
        })),
  });
}
