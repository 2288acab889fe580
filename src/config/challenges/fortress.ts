import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { countPriceRows } from '../buyTimes';
import { DailyFortressChapterLO, type DailyFortressStageLO } from '../tables/stage';

export const FREE_TRIES_PER_DAY = 3;

/** What the button of a fortress stage does, or the reason why it does nothing. */
export type FortressAction = 'closed' | 'locked' | 'buy' | 'sweep' | 'fight';

/**
 * The player's state. `section`: current campaign stage. `cTimes`: attempts left. `passed`: codes of the fortress
 * stages that the player has won.
 */
export interface FortressState {
  readonly weekday: number;
  readonly section: number;
  readonly cTimes: number;
  readonly passed: readonly number[];
}

export const isChapterOpen = ({ weekNumL }: DailyFortressChapterLO, weekday: number): boolean =>
  weekNumL?.contains(weekday) ?? false;

export const getOpenChapters = (weekday: number): DailyFortressChapterLO[] =>
  DailyFortressChapterLO.store.getValues().filter((chapter) => isChapterOpen(chapter, weekday));

export const isStageOpen = ({ hangUpSystemId }: DailyFortressStageLO, section: number): boolean =>
  section > hangUpSystemId;

export function getFortressAction(
  chapter: DailyFortressChapterLO,
  stage: DailyFortressStageLO,
  { weekday, section, cTimes, passed }: FortressState,
): FortressAction {
  if (!isStageOpen(stage, section)) return 'locked';
  if (!isChapterOpen(chapter, weekday)) return 'closed';
  if (cTimes <= 0) return 'buy';
  return passed.includes(stage.code) ? 'sweep' : 'fight';
}

/** Maximum number of additional tries per day. Purchases are limited because the rewards make heroes stronger. */
export const getMaxBoughtTries = (): number => countPriceRows(Module.DailyFortress);
