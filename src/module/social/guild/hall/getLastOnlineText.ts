import { TimerManager } from '#core/time/TimerManager';
import { formatTimeAgo } from '#core/time/timeTexts';

const MAX_DAYS = 3;

/**
 * Returns a text that says how long ago a member was online. Absences from 4 days up to a month are shown as 3 days.
 * Longer absences are shown as one month.
 */
export function getLastOnlineText(offlineTime = 0): string {
  const elapsed = offlineTime > 0 ? Math.max(1, TimerManager.Ins.getServerTime() - offlineTime) : 0;
  const text = formatTimeAgo(elapsed);
  if (text.includes('月')) return '1个月前';
  return Number(text.split('天')[0]) > MAX_DAYS ? `${MAX_DAYS}天前` : text;
}

/** Text and colour that show in a list row when a member was last online. */
export const getLastOnlineLabel = (offlineTime?: number) => {
  const string = getLastOnlineText(offlineTime);
  return { string, color: string.includes('在线') ? 0x414e1b : 0x74736a };
};
