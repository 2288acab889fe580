import { twoDigits } from '#core/time/timeTexts';
import { DAY, HOUR, MINUTE } from '#define/Time';

const DAY_NAMES = ['今天', '昨天', '前天'] as const;

/** Returns day and minute of a message in local time. All messages from three or more days ago get the same text. */
export function getTimeStr(sendDt: number, now: number): string {
  const sent = localTime(sendDt);
  const days = Math.max(0, Math.floor(localTime(now) / DAY) - Math.floor(sent / DAY));
  if (days >= DAY_NAMES.length) return '3天前';
  const hour = Math.floor((sent % DAY) / HOUR);
  return `${DAY_NAMES[days]} ${hour}:${twoDigits(Math.floor((sent % HOUR) / MINUTE))}`;
}

/** Converts epoch seconds to the player's local time, in seconds. */
const localTime = (time: number): number => time - new Date(time * 1000).getTimezoneOffset() * MINUTE;
