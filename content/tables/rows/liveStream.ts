import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { GIFT_KEYS, type GiftKey, type LiveGoods } from '#rules/activities/liveStream';
import { activityRows } from '../activityRows';
import { diamonds, type ItemName, item } from '../items';
import { originalPrice } from '../originalPrice';

const DISHES_BY_GIFT: Readonly<Record<GiftKey, ItemName>> = {
  fw: 'kissPudding',
  xh: 'flowerCake',
  yh: 'sparklingIce',
  pc: 'racingDog',
  hj: 'rocketCone',
};

/** Gift that a buyer gets with the goods: [lowest price of the goods, gift]. */
const GIFTS_BY_MIN_PRICE: readonly (readonly [price: number, gift: GiftKey])[] = [
  [140, 'hj'],
  [100, 'pc'],
  [80, 'yh'],
  [60, 'xh'],
  [0, 'fw'],
];

/** Sentences that the host says. Those for all goods come first, then those for bargains. */
const HOST_LINES = [
  '欢迎来到我的直播间~',
  '家人们，这一件我自己也在用！',
  '今天的价格，明天就没有啦！',
  '尾巴摇起来，手速快起来！',
  '天哪，全场最低价，闭眼入！',
  '这个折扣，老板知道了要哭的！',
];
/** Number of sentences in `HOST_LINES` that fit all goods. */
const GENERAL_LINE_COUNT = 4;

/** Goods of the live stream: [goods, price in tenths of the original price, maximum number per player]. */
const OFFERS: readonly (readonly [goods: EntityTriple, tenths: number, most?: number])[] = [
  [item('steak', 4), 9, 2],
  [item('call'), 9],
  [item('coin', 4), 8],
  [item('goldCoin'), 9],
  [item('torch', 5), 7, 2],
  [item('bigTorch', 2), 7],
  [item('hourglass'), 8, 2],
  [item('yarn', 5), 8],
  [item('runeBag', 2), 8],
  [item('medal', 4), 9],
  [item('scroll', 4), 8],
  [item('meat', 20), 7, 2],
  [item('gear', 20), 7],
  [item('luckyBag', 4), 8],
  [item('bone', 60), 10],
];
const BARGAINS: typeof OFFERS = [
  [item('steak', 8), 5],
  [item('call'), 5],
  [item('coin', 5), 6],
  [item('goldCoin', 2), 5],
  [item('hourglass', 2), 5],
  [item('yarn', 8), 5],
  [item('runeBag', 2), 5],
  [item('luckyBag', 8), 5],
];

const LIVE_GOODS = [...OFFERS, ...BARGAINS].map(([entity, tenths, maxPurchases = 1], i): LiveGoods => {
  const usualPrice = originalPrice([entity]);
  const price = Math.floor((usualPrice * tenths) / 10);
  const [, gift] = GIFTS_BY_MIN_PRICE.find(([minPrice]) => price >= minPrice)!;
  const isBargain = i >= OFFERS.length;
  const lines = HOST_LINES.slice(0, isBargain ? HOST_LINES.length : GENERAL_LINE_COUNT);
  return [
    i + 1,
    [entity, item(DISHES_BY_GIFT[gift])],
    [diamonds(price)],
    ...([tenths, usualPrice, maxPurchases, isBargain] as const),
    lines.map((_, lineIndex) => lineIndex),
  ];
});

export default [
  tableRows(ActivityRowsLO, [
    activityRows(Code.LiveRefreshShop, [
      LIVE_GOODS,
      [[diamonds(50)], 3],
      HOST_LINES,
      GIFT_KEYS.map((gift) => [gift, item(DISHES_BY_GIFT[gift])] as const),
    ]),
  ]),
];
