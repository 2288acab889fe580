import { TimerManager } from '#core/time/TimerManager';

const LONGEST = 3;

/** Since when somebody is away, roughly: a member who hasn't come for days isn't blamed for each of them. */
export function awayText(offlineTime = 0): string {
  const elapsed = offlineTime > 0 ? Math.max(1, TimerManager.Ins.getServerTime() - offlineTime) : 0;
  const text = TimerManager.Ins.getTimeLeftDescBySecond(elapsed);
  if (text.includes('月')) return '1个月前';
  return Number(text.split('天')[0]) > LONGEST ? `${LONGEST}天前` : text;
}

/** How a row shows that. */
export const presence = (offlineTime?: number) => {
  const string = awayText(offlineTime);
  return { string, color: string.includes('在线') ? 0x414e1b : 0x74736a };
};
