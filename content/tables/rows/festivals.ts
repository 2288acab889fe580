import { rows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { RankingRewardLO } from '#config/tables/activity';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { RankingType_Ranking_Enum as Ranking } from '#proxy/RankingProto';
import { activityRows } from '../activityRows';
import { type BoardGood, boardWeek } from '../boards';
import { payAt } from '../budget';
import { upTo } from '../growth';
import { THINGS, thing } from '../things';

/** So many races has a week. */
const RACES = 7;

type Tier = readonly [rankLower: number, share: number];

/** Whoever burns what his pot brings stands among the first 80, and gets the usual pay. */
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

const tiers = (type: Ranking, places: readonly Tier[], goods: readonly BoardGood[]) =>
  places.map(([rankLower, share], i) => ({
    ...{ id: type * 100 + i, type, rankUpper: (places[i - 1]?.[0] ?? 0) + 1, rankLower, rewardsDesc: [] },
    rewards: [
      ...goods.flatMap((name) => payAt(1, { [name]: Math.max(1, Math.round((share * boardWeek(name)) / RACES)) })),
      thing('candy', Math.ceil(share / 2)),
    ],
  }));

const FLOORS = 10;

/** What the bosses up to a floor pay together: each a little more than the one before. */
const sumUpTo = (name: BoardGood, floor: number): number =>
  Math.round((boardWeek(name) * floor * (floor + 1)) / (FLOORS * (FLOORS + 1)));

const GOODS: readonly BoardGood[] = ['diamonds', 'steak', 'runeBag', 'redShard'];

const bounty = (floor: number): EntityTriple[] => [
  ...GOODS.flatMap((name) => payAt(1, { [name]: sumUpTo(name, floor) - sumUpTo(name, floor - 1) })).filter(
    ([, , num]) => num > 0,
  ),
  thing('lantern'),
];

export default [
  rows(ActivityRowsLO, [
    activityRows(Code.NationalExchange, [THINGS.coal[0]], { tokens: [thing('coal', 2)] }),
    activityRows(Code.HalloweenBattle, upTo(FLOORS).map(bounty)),
  ]),
  rows(RankingRewardLO, [
    ...tiers(Ranking.RankingTypeActivity23Player, PILOTS, ['diamonds', 'redShard']),
    ...tiers(Ranking.RankingTypeActivity23Guild, GUILDS, ['steak', 'runeBag']),
  ]),
];
