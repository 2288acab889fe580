import { ConstLO } from '#config/tables/constant';
import { TimerManager } from '#core/time/TimerManager';
import { formatTimestamp, twoDigits } from '#core/time/timeTexts';
import { RefClass } from '#engine/base/ClassUtils';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { findPhaseStart } from '#rules/guildWar/schedule';
import { GuildBasePanel } from '../../GuildBasePanel';
import { GuildWarEventType } from '../GuildWarEventType';
import { GuildWarModule } from '../GuildWarModule';

const PHASES = [Status.GuildMatch, Status.Adjust, Status.LockTeam, Status.Battle];
const TipLbNum = PHASES.length + 1;

/** Formats a time like 9月23日 09:05. */
function formatPhaseTime(seconds: number): string {
  const date = new Date(seconds * 1000);
  const timeText = `${twoDigits(date.getHours())}:${twoDigits(date.getMinutes())}`;
  return `${date.getMonth() + 1}月${date.getDate()}日 ${timeText}`;
}

/** Schedule of the round's phases, with a mark at the current one. */
@RefClass
export class GuildWarScheduleView extends GuildBasePanel {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_schedule_view';
  private updateTimer = 0;

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    this.listen(GuildWarModule.Ins, GuildWarEventType.SelfGuildInfoUpdate, this.initRunData);
  }

  override initRunData(): void {
    this.stopTimer(this.updateTimer);
    this.updateTimer = this.runEvery(1, this._updateInfo);
    this._updateInfo();
    const round = GuildWarModule.Ins.curRoundPhaseTiemInfo;
    if (!round) return;
    for (const [i, status] of PHASES.entries()) {
      const start = findPhaseStart(round, status);
      this.label(`date_lb_0${i + 1}`).string = start === undefined ? '' : formatPhaseTime(start);
    }
    const isLast = round.roundNum === ConstLO.value('GuildWarRoundNum');
    this.label(`phase_lb_0${TipLbNum}`).string = isLast ? '下一联赛周期开启' : '下一轮匹配阶段';
    this.label(`date_lb_0${TipLbNum}`).string = formatPhaseTime(round.sInfos.at(-1)!.startDt);
  }

  /** Updates the clock and marks the current phase. */
  private _updateInfo(): void {
    const now = new Date(TimerManager.Ins.getServerTime() * 1000);
    const [dateText, timeText] = formatTimestamp(now).split(' ');
    this.label('cur_date_lb').string = dateText;
    this.label('cur_time_lb').string = timeText;
    const module = GuildWarModule.Ins;
    const currentRow = module.isGameStart() ? PHASES.indexOf(module.getCurPhaseInfo().status) : -1;
    for (let i = 0; i < TipLbNum; i++) this.node(`doing_lb_0${i + 1}`).active = i === currentRow;
  }
}
