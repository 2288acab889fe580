/*
 * Builds the preview panel from what GuildWarModule holds at the moment. Opening it draws the
 * cached state first and then calls fetch; the info response redraws the panel on the next frame.
 * A repeating timer refreshes only the phase texts and the countdown, so the conditions stay as
 * they were until the next response. A tap on the status button leads to the map or to a message,
 * depending on whether the guild has a match.
 */
import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { getLeagueRequirements } from '#config/guild/league';
import { UIMgr } from '#core/manager/UIMgr';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock, formatTimestamp } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import { UILayerType } from '#extension/view/layers';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { GuildWarType_Guild_Enum as Zone } from '#proxy/GuildProto';
import { helpHandler } from '../../../../common/help/helpHandler';
import { GuildBasePanel } from '../../GuildBasePanel';
import { GuildWarEventType } from '../GuildWarEventType';
import { GuildWarModule } from '../GuildWarModule';
import { PhaseNameMap } from '../GuildWarType';
import { GuildWarPeakednessView } from './GuildWarPeakednessView';

/**
 * The index ties each text to a requirement, so the order here has to be the order in which
 * getLeagueRequirements returns its pairs.
 */
const CONDITION_TEXTS = ['联盟人数达到', '联盟总战力达到', '联盟周累积活跃达到'];

/**
 * Taken off its object, so it is called without a `this`.
 */
const { formatNumStyle1 } = NumberFormatUtils;

/** Preview of the league: the guild's status, the conditions for taking part, and the time of the next phase. */
@RefClass
export class GuildWarAdvNoticeView extends GuildBasePanel {
  override readonly skinName = 'guild_war/prefabs/view/guild_war_adv_notice_view';

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('help_btn', helpHandler({ moduleId: Module.GuildWar }));
    this.onTap('peakedness_icon', () => UIMgr.Ins.open(GuildWarPeakednessView, UILayerType.View));
    this.onTap('status_btn', this.openMap);
    this.listen(GuildWarModule.Ins, GuildWarEventType.GetGuildWarInfoRResponse, () =>
      this.runOnNextFrame(this.showStatus),
    );
    this.runEvery(1, this.updateCountdown);
  }

  /**
   * Draws before fetching, so the panel has content while the answer is on its way.
   */
  override updateView(): void {
    this.showStatus();
    GuildWarModule.Ins.fetch();
  }

  private showStatus(): void {
    const module = GuildWarModule.Ins;
    // Without a zone id the guild counts as not assigned; every type other than Peak is shown as
    // the master zone.
    const zone = module.zoneInfo?.id ? (module.zoneInfo.warType === Zone.Peak ? '巅峰赛区' : '大师赛区') : '尚未分配';
    this.label('war_zone_lb').string = `当前赛区：${zone}`;
    this.label('game_start_lb').string = module.isAchieve() ? '冠军联赛火热进行中' : '冠军联赛等你来战';
    for (const [i, [value, requiredValue]] of getLeagueRequirements({
      ...module.ownGuild,
      active: module.active,
    }).entries()) {
      // A missing value is shown as a question mark, but counts as 0 for the tick below.
      const currentText = value === undefined ? '?' : formatNumStyle1(value);
      const text = `${CONDITION_TEXTS[i]}${formatNumStyle1(requiredValue)} (${currentText}/${formatNumStyle1(requiredValue)})`;
      this.label(`achieve_cond_lb_0${i + 1}`).string = text;
      // Once the guild has qualified, all ticks are shown, even if a value has since dropped below
      // its requirement.
      this.node(`gou_cond_0${i + 1}`).active = module.isAchieve() || (value ?? 0) >= requiredValue;
    }
    const status = this.component('status_btn', CommonButtonComponent);
    // Only the colour changes here. The button keeps its tap handler, and openMap does the
    // refusing.
    status.color = module.hasMatch ? BTN_COLOR.YELLOW : BTN_COLOR.GRAY;
    this.updateCountdown();
  }

  private updateCountdown(): void {
    const module = GuildWarModule.Ins;
    const { status, endDt } = module.getCurPhaseInfo();
    // Ten seconds past the end of this phase lies inside the following one, so the lookup by time
    // returns the next phase and not the current one.
    const nextPhase = module.getCurPhaseInfoByTime(endDt + 10);
    this.label('phase_name_lb').string = `当前${PhaseNameMap[status]}，下一阶段：${PhaseNameMap[nextPhase.status]}`;
    this.label('matching_date_lb').string = formatTimestamp(new Date(endDt * 1000));
    // Stops at zero: with an end of 1000 and a server time of 1003, the difference of -3 becomes
    // 0.
    const remainingSeconds = Math.max(0, endDt - TimerManager.Ins.getServerTime());
    this.label('phase_count_down_lb_02').string = formatClock(remainingSeconds);
  }

  /** Opens the guild war map. If the guild hasn't been matched yet, there is no map, and a message says why. */
  private openMap(): void {
    if (!GuildWarModule.Ins.hasMatch) {
      PopMgr.Ins.showReason(GuildWarModule.Ins.isAchieve() ? '下一轮匹配后即可参赛' : '联盟还没有达到报名条件');
      return;
    }
    this.close();
    GuildWarModule.Ins.openGuildWar();
  }
}
