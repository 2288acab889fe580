import { DAY, HOUR, MINUTE } from '#define/Time';

const UNITS = [
  { length: DAY, name: '天' },
  { length: HOUR, name: '小时' },
  { length: MINUTE, name: '分钟' },
  { length: 1, name: '秒' },
];

export const twoDigits = (value: number): string => String(value).padStart(2, '0');

/** Hours, minutes and seconds: 01:02:05. Days are counted as hours. */
export function formatClock(seconds = 0, separator = ':'): string {
  const totalSeconds = Math.max(0, Math.floor(seconds));
  const parts = [Math.floor(totalSeconds / HOUR), Math.floor((totalSeconds % HOUR) / MINUTE), totalSeconds % MINUTE];
  return parts.map(twoDigits).join(separator);
}

/** Duration in whole minutes: 1天12小时. Above 30 days, in whole days. */
export function formatDuration(seconds: number): string {
  const unit = seconds > 30 * DAY ? DAY : MINUTE;
  return formatLargestUnits(Math.max(unit, seconds - (seconds % unit)));
}

/** Remaining time in its two largest units: 3小时20分钟. The last minute is shown in seconds: 5秒. */
export const formatRemainingTime = (seconds: number): string => formatLargestUnits(seconds);

/** Local date: 2024年03月05日. Empty without a time. */
export function formatDate(epochSeconds = 0): string {
  if (!(epochSeconds > 0)) return '';
  const date = new Date(epochSeconds * 1000);
  return `${date.getFullYear()}年${twoDigits(date.getMonth() + 1)}月${twoDigits(date.getDate())}日`;
}

/** Local date and time: 2024-03-05 08:09. Some callers split the text at the space. */
export function formatDateTime(epochSeconds: number): string {
  return epochSeconds > 0 ? formatTimestamp(new Date(epochSeconds * 1000)).slice(0, -3) : '';
}

/** Local date and time with seconds: 2024-03-05 08:09:07. */
export function formatTimestamp(date: Date): string {
  const days = [date.getFullYear(), twoDigits(date.getMonth() + 1), twoDigits(date.getDate())];
  return `${days.join('-')} ${[date.getHours(), date.getMinutes(), date.getSeconds()].map(twoDigits).join(':')}`;
}

/** Time since a player went offline: 3天前. For 0 seconds, the player is online: 在线. */
export function formatTimeAgo(seconds: number): string {
  if (seconds === 0) return '在线';
  if (seconds < MINUTE) return '刚刚';
  if (seconds < HOUR) return `${Math.floor(seconds / MINUTE)}分钟前`;
  if (seconds < DAY) return `${Math.floor(seconds / HOUR)}小时前`;
  const days = Math.floor(seconds / DAY);
  return days < 30 ? `${days}天前` : `${Math.floor(days / 30)}个月前`;
}

function formatLargestUnits(seconds: number): string {
  const largestUnit = UNITS.findIndex(({ length }) => seconds >= length);
  if (largestUnit < 0) return '0秒';
  let text = '';
  let remaining = seconds;
  for (const { length, name } of UNITS.slice(largestUnit, largestUnit + 2)) {
    const count = Math.floor(remaining / length);
    remaining %= length;
    if (count > 0) text += count + name;
  }
  return text;
}
