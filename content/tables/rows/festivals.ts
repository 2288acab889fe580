/*
 * Creates the activity rows, ranking rewards and help texts of the festival contests. Both kinds
 * of reward start from an item's weekly pay per board: rankings divide it among the races of a
 * week, while bosses divide it among the floors that pay the same items. The help texts repeat
 * some of the numbers, such as two pieces of coal per hour and ten bosses, so they have to change
 * along with the code.
 */
import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { RankingRewardLO } from '#config/tables/activity';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { activityRows } from '../activityRows';
import { type BoardItem, createHelpRow, weeklyPayPerBoard } from '../boards';
import { payToEntities } from '../budget';
import { numbersUpTo } from '../growth';
import { ITEM_DEFINITIONS, item } from '../items';

const RACES_PER_WEEK = 7;

/**
 * `rankLower` is the last rank of a band. Bands must be listed in ascending order, because each
 * one starts right after the end of the previous one.
 */
type RankBand = readonly [rankLower: number, share: number];

/**
 * Reward bands of the players' ranking: [last rank, multiple of the usual pay]. Players who use all tokens from their
 * idle rewards rank among the first 80.
 */
const PLAYER_RANK_BANDS: readonly RankBand[] = [
  ...([
    [1, 6],
    [2, 5],
    [3, 4],
    [10, 3],
    [30, 2],
    [80, 1],
    [150, 0.7],
    [9999, 0.4],
  ] as const),
];
const GUILD_RANK_BANDS: readonly RankBand[] = [
  [1, 3],
  [2, 2.5],
  [3, 2],
  [10, 1],
  [9999, 0.6],
];

/**
 * In the players' list, the fourth band follows the one that ends at 3, so it covers ranks 4 to
 * 10. It pays three times a race's share and Math.ceil(3 / 2) = 2 candies. At least one of each
 * item is paid, even if a small ratio rounds to 0. Ids leave room for 100 bands per ranking type.
 */
const rankingRewards = (type: Ranking, bands: readonly RankBand[], goods: readonly BoardItem[]) =>
  bands.map(([rankLower, payRatio], i) => ({
    id: type * 100 + i,
    type,
    rankUpper: (bands[i - 1]?.[0] ?? 0) + 1,
    rankLower,
    rewardsDesc: [],
    rewards: [
      ...goods.flatMap((name) =>
        payToEntities(1, { [name]: Math.max(1, Math.round((payRatio * weeklyPayPerBoard(name)) / RACES_PER_WEEK)) }),
      ),
      item('candy', Math.ceil(payRatio / 2)),
    ],
  }));

const FLOOR_COUNT = 10;

/** Rewards for beating a boss. The first list is for odd floors, the second for even floors. */
const BOSS_REWARD_ITEMS: readonly (readonly BoardItem[])[] = [
  ['diamonds', 'steak'],
  ['runeBag', 'redShard'],
];

/** Weight by which the rewards are divided among the floors. Each boss pays a little more than the previous one. */
const rewardWeight = (floor: number): number => floor + 4;

/**
 * Odd and even floors pay different items, so each group shares out a full weekly amount by
 * itself. The odd floors 1 to 9 have the weights 5, 7, 9, 11 and 13, 45 in all, so floor 9 pays
 * 13/45 of the week's diamonds and steaks. For the even floors the weights add up to 50.
 */
function bossRewards(floor: number): EntityTriple[] {
  const parity = floor % 2;
  const floorsInTurn = numbersUpTo(FLOOR_COUNT).filter((each) => each % 2 === parity);
  const payRatio = rewardWeight(floor) / floorsInTurn.reduce((sum, each) => sum + rewardWeight(each), 0);
  // `1 - parity` turns an odd floor into index 0 and an even floor into index 1.
  return [
    ...BOSS_REWARD_ITEMS[1 - parity].flatMap((name) =>
      payToEntities(1, { [name]: Math.round(payRatio * weeklyPayPerBoard(name)) }),
    ),
    item('lantern'),
  ];
}

export default [
  tableRows(ActivityRowsLO, [
    activityRows(Code.NationalExchange, [ITEM_DEFINITIONS.coal[0]], { tokens: [item('coal', 2)] }),
    activityRows(Code.HalloweenBattle, numbersUpTo(FLOOR_COUNT).map(bossRewards)),
  ]),
  tableRows(RankingRewardLO, [
    ...rankingRewards(Ranking.RankingTypeActivity23Player, PLAYER_RANK_BANDS, ['diamonds', 'redShard']),
    ...rankingRewards(Ranking.RankingTypeActivity23Guild, GUILD_RANK_BANDS, ['steak', 'runeBag']),
  ]),
  tableRows(ModuleHelpLO, [
    createHelpRow(Code.ResourceRanking, [
      '1. 每天0点开始新的比赛，每份煤炭大约能飞300米。',
      '2. 活动期间，挂机每小时获得2份煤炭。',
      '3. 联盟成员飞过的里程之和就是联盟的荣耀。',
      '4. 每天比赛结束后，里程榜和荣耀榜的奖励通过邮件发放。',
      '5. 活动结束后，剩余的煤炭会换成狗粮。',
    ]),
    createHelpRow(Code.HalloweenBattle, [
      '1. 十位首领依次登场，前五位是你在冒险中打败过的，后五位是你接下来会遇到的。',
      '2. 挑战不限次数，打不过就先去变强，再来试试。',
      '3. 每打败一位首领，都能获得一份奖励。',
    ]),
  ]),
];
