import { tableRows } from '#config/AssetWriter';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { RingCode, RingSlot } from '#rules/activities/rings';
import type { ContentOf } from '#rules/activities/types';
import { activityRows } from '../activityRows';
import { boardWeek, type Drawn, foodPrizes, good, oddsOf, POT_HOURS_PER_WEEK, rulesOf } from '../boards';
import { type ItemName, item } from '../items';

/** Items that the pot yields per hour, and draws in an average week. */
const AN_HOUR = 2;
const RUNS = AN_HOUR * POT_HOURS_PER_WEEK;

/** Points of luck that fill the star, and the number of shards that a full star pays. */
const [LUCK, STAR] = [150, 3];
const starShare = (STAR * RUNS) / LUCK / boardWeek('redShard');

/** Prizes clockwise from the first slot. Prizes of the same kind are never neighbours. */
function around(shardShare: number): Drawn[] {
  const goods = [
    good('diamonds', 2, 0.5),
    good('redShard', 5, shardShare / 2),
    good('steak', 1, 0.6),
    good('runeBag', 1, 0.6),
    good('steak', 5, 0.4),
    good('redShard', 1, shardShare / 2),
    good('diamonds', 20, 0.5),
    good('runeBag', 3, 0.4),
  ];
  const [small, more, much, most] = foodPrizes(RUNS, goods, [10, 20, 40, 120]);
  return [
    ...[small, goods[0], goods[2], goods[1]],
    ...[more, goods[3], goods[4], goods[5]],
    ...[much, goods[6], most, goods[7]],
  ];
}

const slotsOf = (prizes: readonly Drawn[]): RingSlot[] =>
  prizes.map(({ prize, weight }, i) => [i + 1, Math.round(1000 * weight), [prize]]);

interface Ring {
  readonly code: RingCode;
  readonly token: ItemName;
  readonly prizes: readonly Drawn[];
  readonly star?: ContentOf<RingCode>[2];
  readonly rules: readonly string[];
}

const BOARDS: readonly Ring[] = [
  {
    code: Code.Turntable,
    token: 'fuel',
    prizes: around(1),
    rules: ['1. 每次兜风消耗1个燃料，路过的奖品全凭运气。', '2. 活动期间，挂机每小时获得2个燃料。'],
  },
  {
    code: Code.ImmortalTreasure,
    token: 'pearl',
    prizes: around(1 - starShare),
    star: [LUCK, [item('redShard', STAR)]],
    rules: [
      '1. 每次寻宝消耗1颗符文宝珠，活动期间挂机每小时获得2颗。',
      `2. 每次寻宝增加1点幸运值，满${LUCK}点可领取${STAR}个传说万能碎片。`,
    ],
  },
];

export default [
  tableRows(
    ActivityRowsLO,
    BOARDS.map(({ code, token, prizes, star }) =>
      activityRows(code, undefined, {
        content: star ? [[item(token)], slotsOf(prizes), star] : [[item(token)], slotsOf(prizes)],
        tokens: [item(token, AN_HOUR)],
      }),
    ),
  ),
  tableRows(
    ModuleHelpLO,
    BOARDS.map(({ code, prizes, rules }) =>
      rulesOf(code, [...rules, '3. 活动结束后，剩余的道具会换成狗粮。', '获得概率：', ...oddsOf(prizes)]),
    ),
  ),
];
