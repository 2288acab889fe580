import { tableRows } from '#config/AssetWriter';
import type { EntityTriple } from '#config/schema/entities';
import { ToyMakerEntryLO, ToyMakerGradeLO, ToyMakerPoolLO } from '#config/tables/toy';
import type { Quality } from '../../characters/looks';
import { toysOfQuality } from '../gear';
import { numbersUpTo } from '../growth';
import { diamonds, item } from '../items';

type WeightedReward = readonly [reward: EntityTriple, weight: number];

/** Divides the weight of a quality evenly among its toys. Rounding never changes the total. */
const toyRewards = (color: Quality, weight: number): WeightedReward[] =>
  toysOfQuality(color).map((toy, i, { length }) => {
    const cumulativeWeight = (count: number) => Math.round((weight * count) / length);
    return [toy, cumulativeWeight(i + 1) - cumulativeWeight(i)];
  });

/** Rewards of the two toy machines, with weights that add up to 10,000. */
export const TOY_MACHINE_REWARDS: readonly (readonly WeightedReward[])[] = [
  [
    ...toyRewards(3, 2400),
    ...toyRewards(4, 1600),
    ...toyRewards(5, 800),
    ...toyRewards(6, 200),
    [item('yarn', 2), 3000],
    [item('bone', 5), 1000],
    [item('torch'), 1000],
  ],
  [
    ...toyRewards(4, 2000),
    ...toyRewards(5, 4200),
    ...toyRewards(6, 1500),
    ...toyRewards(7, 150),
    [item('yarn', 20), 1750],
    [item('starDust'), 300],
    [item('sunDust'), 100],
  ],
];

export default [
  tableRows(ToyMakerEntryLO, [
    { type: 1, itemCosts: [item('coin')], point: 10 },
    { type: 2, itemCosts: [item('goldCoin')], point: 20 },
  ]),
  tableRows(
    ToyMakerPoolLO,
    TOY_MACHINE_REWARDS.flatMap((prizes, machine) =>
      prizes.map(([reward, weight], i) => ({
        id: (machine + 1) * 100 + i + 1,
        type: machine + 1,
        weight,
        rewards: [reward],
      })),
    ),
  ),
  tableRows(
    ToyMakerGradeLO,
    numbersUpTo(10).map((id) => ({
      id,
      point: 100 * id,
      rewards: id % 2 ? [item('yarn', 10 * id)] : [item('goldCoin', id / 2), diamonds(20)],
    })),
  ),
];
