import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { BUDGET, payToEntities } from './budget';
import { food, ITEM_DEFINITIONS } from './items';

const { day: dailyPay } = BUDGET.festivalBoards;
export type BoardItem = keyof typeof dailyPay;

/**
 * Number of hours in a week for which an average player collects idle rewards. These rewards contain the items that are
 * needed to play board activities.
 */
export const POT_HOURS_PER_WEEK = 7 * 19;

/** Amount of an item that one board activity pays in a week. Three board activities run at the same time. */
export const weeklyPayPerBoard = (itemName: BoardItem): number => (7 * dailyPay[itemName]) / 3;

/** A prize. Its weight is the number of times that it is drawn in an average week. */
export interface WeightedPrize {
  readonly prize: EntityTriple;
  readonly weight: number;
}

/**
 * Creates a prize of `num` items. `payRatio` is the share of the item's weekly amount that players get through this
 * prize. The prize's weight follows from it.
 */
export const createBoardPrize = (name: BoardItem, num: number, payRatio: number): WeightedPrize => ({
  prize: payToEntities(0, { [name]: num })[0],
  weight: (payRatio * weeklyPayPerBoard(name)) / num,
});

/**
 * Creates food prizes for all draws that bring no other prize. `seconds` lists the amounts as seconds of idle income.
 * Larger amounts are drawn less often.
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

/** Creates the help text of an activity. */
export const createHelpRow = (code: Code, content: readonly string[]) => ({
  moduleId: getActivityModuleId(code),
  content,
});
