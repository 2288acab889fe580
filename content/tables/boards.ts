import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { BUDGET, payAt } from './budget';
import { food, ITEM_DEFINITIONS } from './items';

const { day } = BUDGET.festivalBoards;
export type BoardItem = keyof typeof day;

/** Hours per week for which the pot of an average player yields the items that boards are played with. */
export const POT_HOURS_PER_WEEK = 7 * 19;

/** Amount of an item that one board pays in a week. Three boards run at the same time. */
export const boardWeek = (good: BoardItem): number => (7 * day[good]) / 3;

/** A prize, weighted by how often it is drawn in an average week. */
export interface Drawn {
  readonly prize: EntityTriple;
  readonly weight: number;
}

/** A prize of `num` items. All draws of it together pay the given share of the item's amount for a week. */
export const good = (name: BoardItem, num: number, share: number): Drawn => ({
  prize: payAt(0, { [name]: num })[0],
  weight: (share * boardWeek(name)) / num,
});

/** Draws without another prize bring food, in seconds of the pot's income. The larger the amount, the rarer. */
export function foodPrizes(draws: number, others: readonly Drawn[], seconds: readonly number[]): Drawn[] {
  const left = draws - others.reduce((sum, { weight }) => sum + weight, 0);
  const parts = seconds.reduce((sum, num) => sum + 1 / num, 0);
  return seconds.map((num) => ({ prize: food(num), weight: left / num / parts }));
}

const nameOf = ([type, code, num]: EntityTriple): string => {
  const [, name] =
    Object.values(ITEM_DEFINITIONS).find(([each]) => type === Entity.EEntityTypeItem && each === code) ?? [];
  if (name) return `${name}×${num}`;
  return code === food(1)[1] ? `${num}秒挂机的狗粮` : `钻石×${num}`;
};

/** Odds of all prizes, for the help of a board. */
export function oddsOf(prizes: readonly Drawn[]): string[] {
  const total = prizes.reduce((sum, { weight }) => sum + weight, 0);
  return prizes.map(({ prize, weight }) => `${nameOf(prize)}：${((100 * weight) / total).toFixed(2)}%`);
}

/** Help text of an activity. */
export const rulesOf = (code: Code, content: readonly string[]) => ({ moduleId: getActivityModuleId(code), content });
