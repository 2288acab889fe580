import { tableRows } from '#config/AssetWriter';
import { HeroStarHandbookLO } from '#config/tables/hero';
import { numbersUpTo } from '../growth';
import { diamonds, item } from '../items';

/** Points that a skin adds to the handbook's score. */
export const SKIN_POINTS = 10;

/**
 * Number of rewards in the handbook. The last one needs almost 2500 points. That is about the number of points for
 * owning everything with all stars.
 */
const REWARD_COUNT = 30;

/**
 * Returns the points that a reward requires. New players can claim the first reward at once. Later rewards are further
 * and further apart.
 */
const requiredPoints = (id: number) => (5 * id * (id + 3)) / 2;

/** Returns the additional item of a reward. Several kinds of items take turns. */
function additionalItem(id: number) {
  const rewardGroup = Math.ceil(id / 3);
  if (id % 3 === 1) return item('call', rewardGroup + 1);
  if (id % 3 === 2) return item(rewardGroup < 3 ? 'goldCoin' : 'starDust', rewardGroup);
  if (rewardGroup % 3) return item('starDust', rewardGroup);
  return item(rewardGroup < 9 ? 'sunDust' : 'dragonDust', 1);
}

export default [
  tableRows(
    HeroStarHandbookLO,
    numbersUpTo(REWARD_COUNT).map((id) => ({
      id,
      point: requiredPoints(id),
      rewards: [diamonds(40 + 20 * id), additionalItem(id)],
    })),
  ),
];
