import { nextWeek, weekOf } from '#define/days';
import { DAY } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { discountOf, priceAt, ratioAt } from '#rules/activities/groupBuying';
import type { Triple } from '#sandbox/common/trade';
import { recurringJob } from '#sandbox/core/JobScheduler';
import { robotIds, seededRandom } from '#sandbox/core/robots';
import { worldState } from '#sandbox/core/State';
import type { World } from '#sandbox/core/World';
import { activity, rowsOf } from '#sandbox/features/activity/activity';
import { purchaseCounts } from '#sandbox/features/activity/offers';
import { sendMail } from '#sandbox/features/mail';
import { baseInfoOf } from '#sandbox/features/player/baseInfo';

/** Players' purchases since Monday. */
const book = worldState('groupBuying', () => ({ purchases: [] as { player: number; paid: number }[] }));

/** Ratio of robots that buy, and duration of the sale in seconds. */
const SHARE = 0.7;
const LENGTH = 2 * DAY;
/** Number of avatars that the client shows. */
const HEADS = 3;

const made = { week: 0, buyers: [] as { id: number; time: number }[] };

/** Robots that buy this week, with their times, sorted by time. The list is cached for the week. */
function madeBuyers(now: number): typeof made.buyers {
  const week = weekOf(now);
  if (made.week !== week) {
    const start = nextWeek(now) - LENGTH;
    const joining = robotIds.filter((id) => seededRandom(id, week, 'joins a group').chance(SHARE));
    const buyers = joining.map((id) => ({ id, time: start + seededRandom(id, week, 'groupBuying').next() * LENGTH }));
    Object.assign(made, { week, buyers: buyers.sort((a, b) => a.time - b.time) });
  }
  return made.buyers;
}

/** Ids of all buyers until `now`: players first, then robots, each with the latest buyer first. */
const buyersAt = (world: World, now: number): number[] => [
  ...book(world)
    .purchases.map(({ player }) => player)
    .reverse(),
  ...madeBuyers(now)
    .filter(({ time }) => time <= now)
    .map(({ id }) => id)
    .reverse(),
];

const giftOf = () => rowsOf(Code.GroupBuying)[0];

function priceFor(buyers: number): readonly Triple[] {
  const [, costs, , , steps] = giftOf();
  return costs.map(([type, code, num]) => [type, code, priceAt(num, ratioAt(steps, buyers))]);
}

activity({
  code: Code.GroupBuying,
  dataOf(player) {
    const buyers = buyersAt(player.world, player.now);
    return {
      buyCount: buyers.length,
      baseInfos: buyers.slice(0, HEADS).map((id) => baseInfoOf(player.world.findPlayer(id))),
      targeted: Object.fromEntries(purchaseCounts(player, Code.GroupBuying).map(({ code, times }) => [code, times])),
    };
  },
  offers({ world, now }) {
    const [[key, , rewards, most], gifts] = rowsOf(Code.GroupBuying);
    const count = buyersAt(world, now).length;
    const costs = priceFor(count);
    const sold = ({ id }: { id: number }) => void book(world).purchases.push({ player: id, paid: costs[0][2] });
    return [
      { key, costs, rewards, most, sold },
      ...gifts
        .filter(([, , , , needed]) => needed <= count)
        .map(([id, goods, gift, times]) => ({ key: id, goods, rewards: gift, most: times })),
    ];
  },
});

/** On Monday, refunds everything that players have paid above the final price. */
recurringJob('groupBuyingEnds', nextWeek, (world) => {
  const { purchases } = book(world);
  const count = buyersAt(world, world.now - 1).length;
  const [[type, code, last]] = priceFor(count);
  const properties = [count, discountOf(ratioAt(giftOf()[4], count))];
  for (const { player, paid } of purchases) {
    if (paid <= last) continue;
    const attachs: Triple[] = [[type, code, paid - last]];
    sendMail(world.findPlayer(player), { key: Mail.EMailTypeGroupBuying, propertys: properties, attachs, days: 30 });
  }
  purchases.length = 0;
});
