import { CommonButtonComponent } from '#component/widget/CommonButtonComponent';
import { canManageGuild } from '#config/guild/positions';
import { ConstLO } from '#config/tables/constant';
import { TimerManager } from '#core/time/TimerManager';
import { formatClock } from '#core/time/timeTexts';
import type { BaseView } from '#core/view/BaseView';
import { BTN_COLOR } from '#define/Button';
import { UIUtils } from '#extension/effect/UIUtils';
import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';
import { ROUTES } from '#rules/guildWar/routes';
import { GuildModule } from '../../GuildModule';
import { GuildWarModule } from '../GuildWarModule';
import { GuildWarStatusMap2Color, PhaseNameMap, RouteMap2Name } from '../GuildWarType';
import { GuildWarHead, type WarGuild } from './GuildWarHead';

/** Seconds after the end of a phase at which the next phase has certainly begun. */
const PHASE_MARGIN = 10;

/**
 * Everything on the map except the battle: the phase, both guilds, the members on each route, enrolment and rockets.
 */
export class WarMapStatus {
  constructor(private readonly view: BaseView) {}

  show(): void {
    const { status } = GuildWarModule.Ins.getCurPhaseInfo();
    this.view.component('guild_l', GuildWarHead).data = { guild: GuildWarModule.Ins.ownGuild };
    this.view.component('guild_r', GuildWarHead).data = getOpponent(status);
    this.showRoutes(status);
    this.showRockets(status);
    this.showPhase();
  }

  /** Shows the current phase and the time until the next phase. Called once per second. */
  showPhase(): void {
    const { Ins } = GuildWarModule;
    const { status, endDt } = Ins.getCurPhaseInfo();
    const nextPhase = Ins.getCurPhaseInfoByTime(endDt + PHASE_MARGIN);
    const remainingTime = formatClock(nextPhase.startDt - TimerManager.Ins.getServerTime());
    this.view.label('cur_round_lb').string = `第${Ins.curRoundPhaseTiemInfo?.roundNum ?? 1}轮`;
    this.view.label('cur_phase_lb').string = `当前${PhaseNameMap[status]}进行中`;
    this.view.label('cur_phase_lb').color = GuildWarStatusMap2Color[status] ?? 0xbebebe;
    this.view.label('next_phase_count_down_lb').string = `${remainingTime}进入${PhaseNameMap[nextPhase.status]}`;
    this.showEnrolment(status);
  }

  private showEnrolment(status: Status): void {
    const { self, ownGuild, lastEnroll } = GuildWarModule.Ins;
    const button = this.view.component('apply_btn', CommonButtonComponent);
    const isEnrolledElsewhere = !self?.selfEnrolled && !!lastEnroll?.guildId && lastEnroll.guildId !== ownGuild?.id;
    const isTooLate = !self?.selfEnrolled && !isEnrolledElsewhere && status > Status.Adjust;
    button.node.active = status > Status.GuildMatch;
    button.string = self?.selfEnrolled ? '已报名' : isTooLate ? '未报名' : '报名';
    button.color = self?.selfEnrolled ? BTN_COLOR.BLUE : isTooLate ? BTN_COLOR.GRAY : BTN_COLOR.YELLOW;
    UIUtils.setGrey(button.node, isEnrolledElsewhere);
  }

  /**
   * Shows the number of members on each route. The number is hidden during the battle, because the map shows the
   * remaining lives instead.
   */
  private showRoutes(status: Status): void {
    const { ownRoute } = GuildWarModule.Ins;
    for (const index of ROUTES) {
      const routeKey = RouteMap2Name[index];
      this.view.node(`${routeKey}_num`).active = status < Status.Battle;
      this.view.label(`${routeKey}_num_lb`).string = `${GuildWarModule.Ins.getMembersOnRoute(index).length}人`;
      this.view.node(`${routeKey}_My`).active = index === ownRoute;
      this.view.node(`format_btn_0${index}`).active = status === Status.Adjust;
    }
  }

  /**
   * Shows the rocket button to guild leaders until a rocket has revealed a route. After that, shows the approximate
   * number of opponents on the revealed route.
   */
  private showRockets(status: Status): void {
    const { zmInfo } = GuildWarModule.Ins;
    const revealedRoutes = status === Status.Adjust ? Array.from(zmInfo?.routeInfo ?? []) : [];
    const maxRockets = ConstLO.value('GuildWarRocketTime') ?? 0;
    const isLeader = canManageGuild(GuildModule.Ins.playerGuild?.position ?? 0);
    this.view.node('use_lighting_btn').active = status === Status.Adjust && !revealedRoutes.length && isLeader;
    this.view.label('lighting_num_lb').string = `(${maxRockets - (zmInfo?.zmCount ?? 0)}/${maxRockets})`;
    for (const index of ROUTES) {
      const routeKey = RouteMap2Name[index];
      const route = revealedRoutes.find((each) => each.index === index);
      this.view.node(`lighting_about_${routeKey}_gp`).active = route !== undefined;
      if (route)
        this.view.label(`${routeKey}_about_num_lb`).string = `大约${GuildWarModule.Ins.getAboutNum(route.num ?? 0)}人`;
    }
  }
}

function getOpponent(status: Status): WarGuild {
  if (status <= Status.GuildMatch) return { placeholder: '匹配中' };
  const { guild } = GuildWarModule.Ins.opponent ?? {};
  return guild ? { guild } : { placeholder: '轮空' };
}
