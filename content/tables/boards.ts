import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { BUDGET, payToEntities } from './budget';
import { food, ITEM_DEFINITIONS } from './items';

const { day: dailyPay } = BUDGET.festivalBoards;
export type BoardItem = keyof typeof dailyPay;

/** Hours per week for which the pot of an average player yields the items that boards are played with. */
export const POT_HOURS_PER_WEEK = 7 * 19;

/** Amount of an item that one board pays in a week. Three boards run at the same time. */
export const weeklyPayPerBoard = (itemName: BoardItem): number => (7 * dailyPay[itemName]) / 3;

/** A prize, weighted by how often it is drawn in an average week. */
export interface WeightedPrize {
  readonly prize: EntityTriple;
  readonly weight: number;
}

/** A prize of `num` items. All draws of it together pay the given share of the item's amount for a week. */
export const boardPrize = (name: BoardItem, num: number, payRatio: number): WeightedPrize => ({
  prize: payToEntities(0, { [name]: num })[0],
  weight: (payRatio * weeklyPayPerBoard(name)) / num,
});

/** Draws without another prize bring food, in seconds of the pot's income. The larger the amount, the rarer. */
export function foodPrizes(
  draws: number,
  otherPrizes: readonly WeightedPrize[],
  seconds: readonly number[],
): WeightedPrize[] {
  const foodDraws = draws - otherPrizes.reduce((sum, { weight }) => sum + weight, 0);
  const inverseSum = seconds.reduce((sum, num) => sum + 1 / num, 0);
  return seconds.map((num) => ({ prize: food(num), weight: foodDraws / num / inverseSum }));
}

const prizeName = ([type, code, num]: EntityTriple): string => {
  const [, name] =
    Object.values(ITEM_DEFINITIONS).find(([each]) => type === Entity.EEntityTypeItem && each === code) ?? [];
  if (name) return `${name}×${num}`;
  return code === food(1)[1] ? `${num}秒挂机的狗粮` : `钻石×${num}`;
};

/** Odds of all prizes, for the help of a board. */
export function describeOdds(prizes: readonly WeightedPrize[]): string[] {
  const total = prizes.reduce((sum, { weight }) => sum + weight, 0);
  return prizes.map(({ prize, weight }) => `${prizeName(prize)}：${((100 * weight) / total).toFixed(2)}%`);
}

/** Help text of an activity. */
export const helpRow = (code: Code, content: readonly string[]) => ({ moduleId: getActivityModuleId(code), content });
