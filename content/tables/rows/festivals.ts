import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { RankingRewardLO } from '#config/tables/activity';
import { ModuleHelpLO } from '#config/tables/module';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { activityRows } from '../activityRows';
import { type BoardItem, boardWeek, rulesOf } from '../boards';
import { payAt } from '../budget';
import { numbersUpTo } from '../growth';
import { ITEM_DEFINITIONS, item } from '../items';

/** Number of races per week. */
const RACES = 7;

type Tier = readonly [rankLower: number, share: number];

/**
 * Last rank of each band, and its multiple of the usual pay. Players who use everything that their pot yields rank
 * among the first 80.
 */
const PILOTS: readonly Tier[] = [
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
const GUILDS: readonly Tier[] = [
  [1, 3],
  [2, 2.5],
  [3, 2],
  [10, 1],
  [9999, 0.6],
];

const tiers = (type: Ranking, places: readonly Tier[], goods: readonly BoardItem[]) =>
  places.map(([rankLower, share], i) => ({
    id: type * 100 + i,
    type,
    rankUpper: (places[i - 1]?.[0] ?? 0) + 1,
    rankLower,
    rewardsDesc: [],
    rewards: [
      ...goods.flatMap((name) => payAt(1, { [name]: Math.max(1, Math.round((share * boardWeek(name)) / RACES)) })),
      item('candy', Math.ceil(share / 2)),
    ],
  }));

const FLOORS = 10;

/** Rewards of odd floors, and of even floors. */
const BOUNTIES: readonly (readonly BoardItem[])[] = [
  ['diamonds', 'steak'],
  ['runeBag', 'redShard'],
];

/** Each boss pays a little more than the last. */
const weightOf = (floor: number): number => floor + 4;

function bounty(floor: number): EntityTriple[] {
  const turn = floor % 2;
  const all = numbersUpTo(FLOORS).filter((each) => each % 2 === turn);
  const share = weightOf(floor) / all.reduce((sum, each) => sum + weightOf(each), 0);
  return [
    ...BOUNTIES[1 - turn].flatMap((name) => payAt(1, { [name]: Math.round(share * boardWeek(name)) })),
    item('lantern'),
  ];
}

export default [
  tableRows(ActivityRowsLO, [
    activityRows(Code.NationalExchange, [ITEM_DEFINITIONS.coal[0]], { tokens: [item('coal', 2)] }),
    activityRows(Code.HalloweenBattle, numbersUpTo(FLOORS).map(bounty)),
  ]),
  tableRows(RankingRewardLO, [
    ...tiers(Ranking.RankingTypeActivity23Player, PILOTS, ['diamonds', 'redShard']),
    ...tiers(Ranking.RankingTypeActivity23Guild, GUILDS, ['steak', 'runeBag']),
  ]),
  tableRows(ModuleHelpLO, [
    rulesOf(Code.ResourceRanking, [
      '1. 每天0点开始新的比赛，每份煤炭大约能飞300米。',
      '2. 活动期间，挂机每小时获得2份煤炭。',
      '3. 联盟成员飞过的里程之和就是联盟的荣耀。',
      '4. 每天比赛结束后，里程榜和荣耀榜的奖励通过邮件发放。',
      '5. 活动结束后，剩余的煤炭会换成狗粮。',
    ]),
    rulesOf(Code.HalloweenBattle, [
      '1. 十位首领依次登场，前五位是你在冒险中打败过的，后五位是你接下来会遇到的。',
      '2. 挑战不限次数，打不过就先去变强，再来试试。',
      '3. 每打败一位首领，都能获得一份奖励。',
    ]),
  ]),
];
