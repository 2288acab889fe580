import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { pricesOf } from '../buyTimes';
import { DailyFortressChapterLO, type DailyFortressStageLO } from '../tables/stage';

export const FREE_TRIES = 3;

/** What a tap on a nightmare's button does, or why it does nothing. */
export type FortressStep = 'closed' | 'locked' | 'buy' | 'sweep' | 'fight';

/** How the player stands: the stage of the campaign that he has come to, tries left and nightmares beaten. */
export interface FortressStanding {
  readonly weekday: number;
  readonly section: number;
  readonly cTimes: number;
  readonly passed: readonly number[];
}

export const isChapterOpen = ({ weekNumL }: DailyFortressChapterLO, weekday: number): boolean =>
  weekNumL?.contains(weekday) ?? false;

export const openChapters = (weekday: number): DailyFortressChapterLO[] =>
  DailyFortressChapterLO.store.getValues().filter((chapter) => isChapterOpen(chapter, weekday));

export const isStageOpen = ({ hangUpSystemId }: DailyFortressStageLO, section: number): boolean =>
  section > hangUpSystemId;

export function fortressStep(
  chapter: DailyFortressChapterLO,
  stage: DailyFortressStageLO,
  { weekday, section, cTimes, passed }: FortressStanding,
): FortressStep {
  if (!isStageOpen(stage, section)) return 'locked';
  if (!isChapterOpen(chapter, weekday)) return 'closed';
  if (cTimes <= 0) return 'buy';
  return passed.includes(stage.code) ? 'sweep' : 'fight';
}

/** So many more tries can be bought in a day: whatever makes heroes stronger has a limit, for diamonds, too. */
export const mostBought = (): number => pricesOf(Module.DailyFortress);
