import { twoDigits } from '#core/time/timeTexts';
import { DAY, HOUR, MINUTE } from '#define/Time';

const DAY_NAMES = ['今天', '昨天', '前天'] as const;

/** Returns the day and time of a message in local time. All messages from three or more days ago get the same text. */
export function getTimeStr(sendDt: number, now: number): string {
  const localSendTime = toLocalTime(sendDt);
  const daysAgo = Math.max(0, Math.floor(toLocalTime(now) / DAY) - Math.floor(localSendTime / DAY));
  if (daysAgo >= DAY_NAMES.length) return '3天前';
  const hour = Math.floor((localSendTime % DAY) / HOUR);
  return `${DAY_NAMES[daysAgo]} ${hour}:${twoDigits(Math.floor((localSendTime % HOUR) / MINUTE))}`;
}

/** Converts epoch seconds to the player's local time, in seconds. */
const toLocalTime = (time: number): number => time - new Date(time * 1000).getTimezoneOffset() * MINUTE;
