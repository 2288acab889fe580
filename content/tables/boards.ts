import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { BUDGET, payToEntities } from './budget';
import { food, ITEM_DEFINITIONS } from './items';

const { day: dailyPay } = BUDGET.festivalBoards;
export type BoardItem = keyof typeof dailyPay;

/**
 * Hours of idle rewards that an average player collects in a week. They contain the items that are needed to play board
 * activities.
 */
export const POT_HOURS_PER_WEEK = 7 * 19;

/** Amount of an item that one board activity pays in a week. Three board activities run at the same time. */
export const weeklyPayPerBoard = (itemName: BoardItem): number => (7 * dailyPay[itemName]) / 3;

/** A prize, weighted by how often it is drawn in an average week. */
export interface WeightedPrize {
  readonly prize: EntityTriple;
  readonly weight: number;
}

/**
 * Creates a prize of `num` items. Its weight is chosen so that the prize pays the share `payRatio` of the item's weekly
 * amount.
 */
export const createBoardPrize = (name: BoardItem, num: number, payRatio: number): WeightedPrize => ({
  prize: payToEntities(0, { [name]: num })[0],
  weight: (payRatio * weeklyPayPerBoard(name)) / num,
});

/**
 * Creates food prizes for all draws that bring no other prize. The amounts are in seconds of idle income. Larger
 * amounts are rarer.
 */
export function createFoodPrizes(
  draws: number,
  otherPrizes: readonly WeightedPrize[],
  seconds: readonly number[],
): WeightedPrize[] {
  const foodDraws = draws - otherPrizes.reduce((sum, { weight }) => sum + weight, 0);
  const sumOfInverses = seconds.reduce((sum, num) => sum + 1 / num, 0);
  return seconds.map((num) => ({ prize: food(num), weight: foodDraws / num / sumOfInverses }));
}

const prizeName = ([type, code, num]: EntityTriple): string => {
  const [, name] =
    Object.values(ITEM_DEFINITIONS).find(([each]) => type === Entity.EEntityTypeItem && each === code) ?? [];
  if (name) return `${name}×${num}`;
  return code === food(1)[1] ? `${num}秒挂机的狗粮` : `钻石×${num}`;
};

/** Describes the odds of all prizes, for the help text of a board activity. */
export function describeOdds(prizes: readonly WeightedPrize[]): string[] {
  const total = prizes.reduce((sum, { weight }) => sum + weight, 0);
  return prizes.map(({ prize, weight }) => `${prizeName(prize)}：${((100 * weight) / total).toFixed(2)}%`);
}

/** Help text of an activity. */
export const createHelpRow = (code: Code, content: readonly string[]) => ({
  moduleId: getActivityModuleId(code),
  content,
});
