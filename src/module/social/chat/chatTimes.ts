import { twoDigits } from '#core/time/timeTexts';
import { DAY, HOUR, MINUTE } from '#define/Time';

const DAYS = ['今天', '昨天', '前天'] as const;

/** When something was said: lines of one minute have the same, and so have all that are older than two days. */
export function getTimeStr(sendDt: number, now: number): string {
  const sent = localTime(sendDt);
  const days = Math.max(0, Math.floor(localTime(now) / DAY) - Math.floor(sent / DAY));
  if (days >= DAYS.length) return '3天前';
  const hour = Math.floor((sent % DAY) / HOUR);
  return `${DAYS[days]} ${hour}:${twoDigits(Math.floor((sent % HOUR) / MINUTE))}`;
}

/** What the player's clock shows, counted like epoch seconds. */
const localTime = (time: number): number => time - new Date(time * 1000).getTimezoneOffset() * MINUTE;
