import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { HonorOrderLevelLO } from '#config/tables/activity';
import { ActivityRowsLO } from '#config/tables/server';
import { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { getGiftProductId } from '#rules/payment/goods';
import { activityRows } from '../activityRows';
import { numbersUpTo } from '../growth';
import { diamonds, hero, heroShards, item } from '../items';

/** Every fifth level gives shards of a hero. */
const HERO_LEVEL_INTERVAL = 5;
/** Heroes whose shards the pass gives, in the order of the levels. */
const SHARD_HEROES = ['bulldog_wall', 'corgi_cannon', 'shiba_flame', 'shiba_saint'];

/** Free rewards of the levels that give no hero shards, in turn. */
const FREE_REWARDS: readonly EntityTriple[] = [diamonds(30), item('steak', 8), item('hourglass'), item('call')];
/** Additional rewards of the same levels for players who have bought the pass. */
const PAID_REWARDS: readonly (readonly EntityTriple[])[] = [
  [diamonds(80), item('yarn', 8)],
  [item('steak', 15), item('scroll', 5)],
  [item('runeBag', 2), item('coin', 2)],
  [item('redShard', 8), diamonds(60)],
];

/**
 * Points that a level requires. Ten of the fourteen days are enough for the last level. The points of the other days
 * fill an additional chest.
 */
const pointsFor = (level: number): number => (level <= 10 ? 60 : 90);

const LEVEL_ROWS = numbersUpTo(HERO_LEVEL_INTERVAL * SHARD_HEROES.length).map((level) => {
  const isRare = level % HERO_LEVEL_INTERVAL === 0;
  const [, heroCode] = isRare ? hero(SHARD_HEROES[level / HERO_LEVEL_INTERVAL - 1]) : [0, 0];
  const shardsOfHero = (num: number) => heroShards(Math.floor(heroCode / 100), num);
  const rewardIndex = (level % HERO_LEVEL_INTERVAL) - 1;
  return {
    code: 100 * Code.HonorOrder + level,
    level,
    exp: pointsFor(level),
    activityType: Code.HonorOrder,
    isRareRewards: Number(isRare),
    heroCode,
    freeRewards: isRare ? [shardsOfHero(3)] : [FREE_REWARDS[rewardIndex]],
    payRewards: isRare ? [shardsOfHero(7), diamonds(100)] : PAID_REWARDS[rewardIndex],
  };
});

export default [
  tableRows(HonorOrderLevelLO, LEVEL_ROWS),
  tableRows(ActivityRowsLO, [
    activityRows(Code.HonorOrder, [
      getGiftProductId(45),
      [150, 3, [diamonds(50), item('steak', 10)], [diamonds(100), item('heartOfFire', 5)]],
    ]),
  ]),
];
