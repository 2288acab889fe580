import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { HonorOrderLevelLO } from '#config/tables/activity';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { giftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { numbersUpTo } from '../growth';
import { diamonds, hero, item, shards } from '../items';

/** Every fifth level gives shards of one of these heroes, in turn. */
const HERO_LEVEL_INTERVAL = 5;
const HEROES = ['bulldog_wall', 'corgi_cannon', 'shiba_flame', 'shiba_saint'];

/** Rewards of all other levels, in turn. */
const FREE: readonly EntityTriple[] = [diamonds(30), item('steak', 8), item('hourglass'), item('call')];
const PAID: readonly (readonly EntityTriple[])[] = [
  [diamonds(80), item('yarn', 8)],
  [item('steak', 15), item('scroll', 5)],
  [item('runeBag', 2), item('coin', 2)],
  [item('redShard', 8), diamonds(60)],
];

/** Points for a level. Ten of the fourteen days are enough for the last level, and the other days fill the chest. */
const pointsFor = (level: number): number => (level <= 10 ? 60 : 90);

const LEVELS = numbersUpTo(HERO_LEVEL_INTERVAL * HEROES.length).map((level) => {
  const isRare = level % HERO_LEVEL_INTERVAL === 0;
  const [, heroCode] = isRare ? hero(HEROES[level / HERO_LEVEL_INTERVAL - 1]) : [0, 0];
  const some = (num: number) => shards(Math.floor(heroCode / 100), num);
  const place = (level % HERO_LEVEL_INTERVAL) - 1;
  return {
    code: 100 * Code.HonorOrder + level,
    level,
    exp: pointsFor(level),
    activityType: Code.HonorOrder,
    isRareRewards: Number(isRare),
    heroCode,
    freeRewards: isRare ? [some(3)] : [FREE[place]],
    payRewards: isRare ? [some(7), diamonds(100)] : PAID[place],
  };
});

export default [
  tableRows(HonorOrderLevelLO, LEVELS),
  tableRows(ActivityRowsLO, [
    activityRows(Code.HonorOrder, [
      giftProductId(45),
      [150, 3, [diamonds(50), item('steak', 10)], [diamonds(100), item('heartOfFire', 5)]],
    ]),
  ]),
];
