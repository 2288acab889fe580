import type { EntityTriple } from '#config/schema/entities';
import type { EActivityType_Activity_Enum as Code } from '#proxy/ActivityProto';
import { EEntityType_Common_Enum as Entity } from '#proxy/CommonProto';
import { getActivityModuleId } from '#rules/activities/calendar';
import { BUDGET, payAt } from './budget';
import { food, THINGS } from './things';

const { day } = BUDGET.festivalBoards;
export type BoardGood = keyof typeof day;

/** So many hours a week does the pot of a usual player bring what boards are played with. */
export const POT_WEEK = 7 * 19;

/** What a board pays of a thing in a week: three run at the same time. */
export const boardWeek = (good: BoardGood): number => (7 * day[good]) / 3;

/** A prize of which so many are drawn in a usual week. */
export interface Drawn {
  readonly prize: EntityTriple;
  readonly weight: number;
}

/** Pays a share of the week's goods, so many at once. */
export const good = (name: BoardGood, num: number, share: number): Drawn => ({
  prize: payAt(0, { [name]: num })[0],
  weight: (share * boardWeek(name)) / num,
});

/** Whoever draws nothing else gets food, in seconds of his pot: the larger, the rarer. */
export function foods(draws: number, others: readonly Drawn[], seconds: readonly number[]): Drawn[] {
  const left = draws - others.reduce((sum, { weight }) => sum + weight, 0);
  const parts = seconds.reduce((sum, num) => sum + 1 / num, 0);
  return seconds.map((num) => ({ prize: food(num), weight: left / num / parts }));
}

const nameOf = ([type, code, num]: EntityTriple): string => {
  const [, name] = Object.values(THINGS).find(([each]) => type === Entity.EEntityTypeItem && each === code) ?? [];
  if (name) return `${name}×${num}`;
  return code === food(1)[1] ? `${num}秒挂机的狗粮` : `钻石×${num}`;
};

/** The odds as the help of a board tells them. */
export function oddsOf(prizes: readonly Drawn[]): string[] {
  const total = prizes.reduce((sum, { weight }) => sum + weight, 0);
  return prizes.map(({ prize, weight }) => `${nameOf(prize)}：${((100 * weight) / total).toFixed(2)}%`);
}

/** The help of an activity. */
export const rulesOf = (code: Code, content: readonly string[]) => ({ moduleId: getActivityModuleId(code), content });
