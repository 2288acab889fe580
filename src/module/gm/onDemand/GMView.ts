/*
 * Frames the console and keeps a status line with server time, week, account and server age,
 * rewritten every second.
 */
import { AgentMgr } from '#core/agent/AgentMgr';
import { GameMgr } from '#core/game/GameMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatDateTime } from '#core/time/timeTexts';
import { BasePanel } from '#core/view/BasePanel';
import { DAY, HOUR } from '#define/Time';
import { RefClass } from '#engine/base/ClassUtils';
import './GMMain';

/** Developer console: commands that bring the player to any point of the game and to any date. */
@RefClass
export class GMView extends BasePanel {
  override readonly skinName = 'gm/prefabs/gm_view';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.runEvery(1, this.updateView);
  }

  override updateView(): void {
    const time = TimerManager.Ins;
    const now = time.getServerTime();
    const date = new Date(now * 1000);
    // `getDay` gives 0 for Sunday, which becomes 7.
    const day = date.getDay() || 7;
    // Day 0 of the epoch was a Thursday, so adding 3 makes weeks start on Monday: day 3 gives 6 /
    // 7, week 0, and day 4 gives 7 / 7, week 1, an odd one.
    const isOddWeek = Math.floor(((now + GameMgr.Timezone_Num * HOUR) / DAY + 3) / 7) % 2 === 1;
    // Counts from 1; an unknown opening time also gives 1.
    const serverAgeInDays = Math.floor((now - (time.getOpenServerTime() ?? now)) / DAY) + 1;
    this.label('info_lb').string = [
      formatDateTime(now),
      `星期${time.num2weekDay[day]} ${isOddWeek ? '单周' : '双周'}`,
      `账号：${AgentMgr.Ins.account}`,
      `开服时间：${serverAgeInDays}`,
    ].join(' ');
  }
}
