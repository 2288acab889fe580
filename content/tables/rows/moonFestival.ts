import { rows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ActivityRowsLO } from '#config/tables/server';
import { HOUR, MINUTE } from '#define/Time';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import type { Tool } from '#rules/activities/moonTree';
import { activityRows } from '../activityRows';
import { diamonds, food, THINGS, type Thing, thing } from '../things';

/** How many points a cake is, and how many of a hundred are of its kind. */
const CAKES: readonly (readonly [name: Thing, points: number, weight: number])[] = [
  ['moonCake', 1, 60],
  ['beanCake', 2, 30],
  ['yolkCake', 3, 10],
];

const TOOLS: readonly Omit<Tool, 'id'>[] = [
  { tip: '小乳牙', cd: 30 * MINUTE, icon: 'tooth', color: 2, desc: '谁都是从咬开始的' },
  { tip: '石斧', cd: 15 * MINUTE, icon: 'axe_stone', color: 3, desc: '磨了一个下午', cost: food(2 * HOUR) },
  { tip: '黄金斧', cd: 10 * MINUTE, icon: 'axe_gold', color: 5, desc: '好看，也确实好用', cost: diamonds(300) },
  { tip: '月光斧', cd: 5 * MINUTE, icon: 'axe_moon', color: 6, desc: '满地月光', max: 98 },
];

/** What may be in a cake, with its weight. */
const FILLINGS: readonly (readonly [prize: EntityTriple, weight: number])[] = [
  [food(MINUTE), 880],
  [diamonds(5), 60],
  [thing('steak'), 30],
  [thing('runeBag'), 20],
  [thing('redShard'), 10],
];

/** Whoever has the stone axe and looks in three times a day comes to the last one on the last day. */
const PRESENTS: readonly (readonly [points: number, ...rewards: EntityTriple[]])[] = [
  [20, diamonds(20)],
  [60, thing('runeBag', 4)],
  [120, thing('steak', 6)],
  [200, thing('redShard', 5)],
  [300, diamonds(30)],
  [420, thing('runeBag', 6)],
  [560, thing('steak', 8)],
  [720, thing('redShard', 8)],
];

export default [
  rows(ActivityRowsLO, [
    activityRows(
      Code.CutDownTrees,
      TOOLS.map((tool, i) => ({ id: i + 1, ...tool })),
      {
        content: CAKES.map(([name, , weight]) => <const>[THINGS[name][0], weight]),
        tokens: CAKES.map(([name]) => thing(name, 0)),
      },
    ),
    activityRows(Code.MoonCakeEating, FILLINGS, {
      content: [
        CAKES.map(([name, points]) => <const>[THINGS[name][0], points]),
        PRESENTS.map(([points, ...rewards], i) => <const>[i + 1, points, rewards]),
      ],
    }),
  ]),
];
