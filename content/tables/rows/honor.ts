import { rows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { HonorOrderLevelLO } from '#config/tables/activity';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { giftOf } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { upTo } from '../growth';
import { diamonds, hero, shards, thing } from '../things';

/** Every fifth level gives shards of one of these heroes, in turn. */
const RARE = 5;
const HEROES = ['bulldog_wall', 'corgi_cannon', 'shiba_flame', 'shiba_saint'];

/** Rewards of all other levels, in turn. */
const FREE: readonly EntityTriple[] = [diamonds(30), thing('steak', 8), thing('hourglass'), thing('call')];
const PAID: readonly (readonly EntityTriple[])[] = [
  [diamonds(80), thing('yarn', 8)],
  [thing('steak', 15), thing('scroll', 5)],
  [thing('runeBag', 2), thing('coin', 2)],
  [thing('redShard', 8), diamonds(60)],
];

/** Points for a level. Ten of the fourteen days are enough for the last level, and the other days fill the chest. */
const pointsFor = (level: number): number => (level <= 10 ? 60 : 90);

const LEVELS = upTo(RARE * HEROES.length).map((level) => {
  const isRare = level % RARE === 0;
  const [, heroCode] = isRare ? hero(HEROES[level / RARE - 1]) : [0, 0];
  const some = (num: number) => shards(Math.floor(heroCode / 100), num);
  const place = (level % RARE) - 1;
  return {
    ...{ code: 100 * Code.HonorOrder + level, level, exp: pointsFor(level), activityType: Code.HonorOrder },
    ...{ isRareRewards: Number(isRare), heroCode },
    freeRewards: isRare ? [some(3)] : [FREE[place]],
    payRewards: isRare ? [some(7), diamonds(100)] : PAID[place],
  };
});

export default [
  rows(HonorOrderLevelLO, LEVELS),
  rows(ActivityRowsLO, [
    activityRows(Code.HonorOrder, [
      giftOf(45),
      [150, 3, [diamonds(50), thing('steak', 10)], [diamonds(100), thing('heartOfFire', 5)]],
    ]),
  ]),
];
