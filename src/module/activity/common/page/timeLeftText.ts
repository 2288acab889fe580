import { formatClock } from '#core/time/timeTexts';
import { DAY } from '#define/Time';

/** Formats a remaining time, for example "2天 05:42:10". */
export function timeLeftText(seconds: number): string {
  const left = Math.max(0, seconds);
  const days = Math.floor(left / DAY);
  const timeText = formatClock(left % DAY);
  return days > 0 ? `${days}天 ${timeText}` : timeText;
}
