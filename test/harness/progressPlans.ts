import { sumTriples } from '#config/growth/costs';
import { BUDGET, BUYER_INCOME_FACTOR, type Feature } from '#content/tables/budget';
import { hourlyPotFood } from '#content/tables/growth';
import { type MonthHabits, playDays } from './playDays';

const TWO_WEEKS = 14;
/**
 * Seeds of the simulated players. There are three, because a single player's result can be eight stages too high or too
 * low.
 */
const SEEDS = ['sunny', 'rainy', 'windy'];

const FEATURES = Object.keys(BUDGET) as Feature[];
/** Typical number of items in a random reward, for features that pay several at once. Luck then matters more. */
const ITEMS_AT_ONCE: { readonly [name in Feature]?: number } = { crystalTower: 8 };
const MODES: readonly Feature[] = ['championTower', 'fortress', 'wildBoss', 'canyon', 'arena', 'worldBoss'];

type PlayedDays = ReturnType<typeof playDays>;

interface Plan extends MonthHabits {
  /** Returns the value that has to be in `range` after two weeks. By default, it is the stage. */
  readonly measure?: (play: PlayedDays) => number;
  readonly range: readonly [least: number, most: number];
}

const lastStage = ({ days }: PlayedDays): number => days[days.length - 1].stage;
const drawsOf = ({ days }: PlayedDays): number => days[days.length - 1].draws;

/** Expected results after two weeks. Some plans include the rewards of all features, others leave some features out. */
export const PLANS = {
  'stage reached with all features': { range: [270, 320] },
  'stage reached with the campaign alone': { without: FEATURES, hasShops: false, range: [235, 275] },
  'stage reached without the other fight modes': { without: MODES, range: [240, 290] },
  'hero draws without tasks, sign-in and the free draw': {
    without: ['tasks', 'signIn', 'recruiting'],
    measure: drawsOf,
    range: [120, 170],
  },
  'stage reached without a guild': { without: ['guild', 'guildWar'], range: [270, 320] },
  'stage reached with twice the income': { factor: BUYER_INCOME_FACTOR, range: [270, 330] },
} as const satisfies Record<string, Plan>;
export type PlanName = keyof typeof PLANS;

/** Plays with each seed and checks the median, because a single result may be due to chance. */
export function playPlan(name: PlanName) {
  const { range, measure = lastStage, ...habits }: Plan = PLANS[name];
  const runs = SEEDS.map((seed) => playDays(TWO_WEEKS, { ...habits, seed }));
  const measured = runs.map(measure).sort((a, b) => a - b)[1];
  return { plays: runs, measured, range, isRight: measured >= range[0] && measured <= range[1] };
}

/** Longest time in days without a passed stage, a new rank or a new star. */
export function longestStagnation({ days }: PlayedDays): number {
  let [longest, stagnantDays] = [0, 0];
  days.forEach(({ stage, steps }, i) => {
    stagnantDays = stage === days[i - 1]?.stage && steps === days[i - 1].steps ? stagnantDays + 1 : 0;
    longest = Math.max(longest, stagnantDays);
  });
  return longest;
}

/** Food left after the last day. The unit is the amount that the pot produces in one day. */
export const foodLeft = ({ days }: PlayedDays): number => {
  const { food, stage } = days[days.length - 1];
  return food / (24 * hourlyPotFood(stage));
};

/**
 * Compares the rewards from the played features with their budget. `share` is the ratio of a reward to its budget, and
 * `luck` is the deviation that chance can cause.
 */
export function incomeOf(runs: readonly PlayedDays[]): { what: string; share: number; luck: number }[] {
  const features = [...runs[0].income.keys()];
  return features.flatMap((feature) => {
    const sum = (rewardType: 'due' | 'got') =>
      sumTriples(...runs.map(({ income }) => income.get(feature)?.[rewardType] ?? []));
    const got = sum('got');
    return sum('due').map(([, code, num], i) => ({
      what: `${feature} ${code}`,
      share: got[i][2] / num,
      luck: 2 * Math.sqrt((ITEMS_AT_ONCE[feature] ?? 1) / num),
    }));
  });
}
