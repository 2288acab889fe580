import { nextWeek, weekOf } from '#define/days';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { discountOf, priceAt, priceRatioAt } from '#rules/activities/groupBuying';
import type { EntityTriple } from '#sandbox/common/trade';
import { recurringJob } from '#sandbox/core/JobScheduler';
import { robotIds, seededRandom } from '#sandbox/core/robots';
import { worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { getPurchaseCounts } from '#sandbox/features/activity/offers';
import { registerActivity, rowsOf } from '#sandbox/features/activity/registerActivity';
import { sendMail } from '#sandbox/features/mail';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';

/** Players' purchases since Monday. */
const groupPurchases = worldState('groupBuying', () => ({ purchases: [] as { player: number; paid: number }[] }));

/** Share of all robots that take part in a sale, from 0 to 1. */
const ROBOT_BUYER_RATIO = 0.7;
const SALE_DURATION = 2 * DAY;
/** Number of avatars that the client shows. */
const MAX_AVATARS = 3;

const robotBuyerCache = { week: 0, buyers: [] as { id: number; time: number }[] };

/**
 * Returns the robots that buy in this week's sale, and the time of each purchase, earliest first. The list is cached
 * for the week.
 */
function getRobotBuyers(now: number): typeof robotBuyerCache.buyers {
  const week = weekOf(now);
  if (robotBuyerCache.week !== week) {
    const start = nextWeek(now) - SALE_DURATION;
    const joiningRobots = robotIds.filter((id) =>
      seededRandom(id, week, 'joins a group').nextBoolean(ROBOT_BUYER_RATIO),
    );
    const buyers = joiningRobots.map((id) => ({
      id,
      time: start + seededRandom(id, week, 'groupBuying').next() * SALE_DURATION,
    }));
    Object.assign(robotBuyerCache, { week, buyers: buyers.sort((a, b) => a.time - b.time) });
  }
  return robotBuyerCache.buyers;
}

/**
 * Returns the ids of all buyers until `now`: real players first, then robots. In both groups, the latest buyer comes
 * first.
 */
const buyerIdsAt = (world: World, now: number): number[] => [
  ...groupPurchases(world)
    .purchases.map(({ player }) => player)
    .reverse(),
  ...getRobotBuyers(now)
    .filter(({ time }) => time <= now)
    .map(({ id }) => id)
    .reverse(),
];

const getGroupGift = () => rowsOf(Code.GroupBuying)[0];

function getGroupPrice(buyers: number): readonly EntityTriple[] {
  const [, costs, , , priceSteps] = getGroupGift();
  return costs.map(([type, code, num]) => [type, code, priceAt(num, priceRatioAt(priceSteps, buyers))]);
}

registerActivity({
  code: Code.GroupBuying,
  dataOf(player) {
    const buyers = buyerIdsAt(player.world, player.now);
    return {
      buyCount: buyers.length,
      baseInfos: buyers.slice(0, MAX_AVATARS).map((id) => baseInfoOf(player.world.findPlayer(id))),
      targeted: Object.fromEntries(getPurchaseCounts(player, Code.GroupBuying).map(({ code, times }) => [code, times])),
    };
  },
  offers({ world, now }) {
    const [[key, , rewards, maxCount], gifts] = rowsOf(Code.GroupBuying);
    const buyerCount = buyerIdsAt(world, now).length;
    const costs = getGroupPrice(buyerCount);
    const onSold = ({ id }: { id: number }) =>
      void groupPurchases(world).purchases.push({ player: id, paid: costs[0][2] });
    return [
      { key, costs, rewards, most: maxCount, sold: onSold },
      ...gifts
        .filter(([, , , , minBuyers]) => minBuyers <= buyerCount)
        .map(([id, goods, gift, times]) => ({ key: id, goods, rewards: gift, most: times })),
    ];
  },
});

/** Ends the sale on Monday. Players who have paid more than the final price get the difference back. */
recurringJob('groupBuyingEnds', nextWeek, (world) => {
  const { purchases } = groupPurchases(world);
  const buyerCount = buyerIdsAt(world, world.now - 1).length;
  const [[type, code, finalPrice]] = getGroupPrice(buyerCount);
  const properties = [buyerCount, discountOf(priceRatioAt(getGroupGift()[4], buyerCount))];
  for (const { player, paid } of purchases) {
    if (paid <= finalPrice) continue;
    const attachs: EntityTriple[] = [[type, code, paid - finalPrice]];
    sendMail(world.findPlayer(player), { key: Mail.EMailTypeGroupBuying, propertys: properties, attachs, days: 30 });
  }
  purchases.length = 0;
});
