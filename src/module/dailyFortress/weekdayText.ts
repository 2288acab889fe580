import type { DailyFortressChapterLO } from '#config/tables/stage';

const WEEKDAY_NAMES = ['', '一', '二', '三', '四', '五', '六', '日'];

/** Returns the weekdays of a chapter, such as "周一、四、日". */
export const weekdayText = ({ weekNumL }: DailyFortressChapterLO): string =>
  `周${Array.from(weekNumL ?? [], (day) => WEEKDAY_NAMES[day]).join('、')}`;
