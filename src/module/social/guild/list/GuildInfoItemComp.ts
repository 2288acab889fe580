/*
 * Renders a guild's row and lets the player apply or withdraw the application. The button methods
 * derive their state from the row, the guild's member count and its required strength, and a tap
 * evaluates the same data before a request goes to GuildProxy. The row doesn't change its own
 * `applied` flag; GuildApplicationView builds new rows when the list is redrawn.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { getJoinError, getMaxMembers, getRejoinCooldown, isGuildFull, JOIN_ERRORS } from '#config/guild/joining';
import { TimerManager } from '#core/time/TimerManager';
import { formatDuration } from '#core/time/timeTexts';
import { PopMgr } from '#core/tip/PopMgr';
import { NumberFormatUtils } from '#core/utils/NumberFormatUtils';
import { BTN_COLOR } from '#define/Button';
import { RefClass } from '#engine/base/ClassUtils';
import type { GrayEffect } from '#extension/effect/GrayEffect';
import type { GuildBaseInfo_GameDef_S2C as GuildInfo } from '#proxy/GameDefProto';
import { EGuildOperationType_Guild_Enum as Operation } from '#proxy/GuildProto';
import { PlayerModule } from '../../../player/PlayerModule';
import { GuildModule } from '../GuildModule';
import { GuildProxy } from '../GuildProxy';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildInfoItemComp: GuildInfoItemComp;
  }
}

export interface GuildRow {
  readonly guildInfo: GuildInfo;
  /** Whether the player has applied to join the guild. */
  readonly applied: boolean;
  readonly selectStatus: boolean;
  readonly index: number;
}

/**
 * Taken out of its class, so it is called without a receiver and must not use `this`.
 */
const { formatNumStyle1 } = NumberFormatUtils;
const FULL_COLOR = 0xae351b;
const NORMAL_COLOR = 0x62351c;

/**
 * Counts as 0 while there is no player info, so any positive requirement is then too high.
 */
const getOwnStrength = (): number => PlayerModule.Ins.playerInfo?.fightCap ?? 0;

/** List row of a guild that the player can apply to. */
@RefClass
export class GuildInfoItemComp extends ListItemRenderComponent<GuildRow> {
  fullEffect: GrayEffect | null = null;
  weakEffect: GrayEffect | null = null;

  rowBgImg() {
    return { active: this.data.index % 2 === 0 };
  }

  selectImg() {
    return { active: this.data.selectStatus };
  }

  flag() {
    return { data: this.guild };
  }

  nameLb() {
    return { string: this.guild.name ?? '' };
  }

  playerCountLb() {
    const { guild } = this;
    return {
      string: `${guild.num ?? 0}/${getMaxMembers(guild)}`,
      color: isGuildFull(guild) ? FULL_COLOR : NORMAL_COLOR,
    };
  }

  fightCapLb() {
    return { string: formatNumStyle1(this.guild.fightCap ?? 0) };
  }

  /**
   * Shares its place in the logic with requireBtn: for requirements of 0 or more, exactly one of
   * them is active. An open guild that requires 5000 makes this one inactive and requireBtn
   * active. If that guild is full, or the player has applied, this one takes over. A change to one
   * condition needs the matching change in the other.
   */
  applyBtn() {
    if (this.data.applied) return { active: true, color: BTN_COLOR.GRAY, string: '取消' };
    const string = isGuildFull(this.guild) ? JOIN_ERRORS.Full : '加入';
    return { active: isGuildFull(this.guild) || !this.requiredStrength, color: BTN_COLOR.YELLOW, string };
  }

  requireBtn() {
    return { active: !this.data.applied && !isGuildFull(this.guild) && this.requiredStrength > 0, string: '加入' };
  }

  requireLb() {
    return { string: `要求战力${formatNumStyle1(this.requiredStrength)}` };
  }

  override onUpdateComponentDone(): void {
    // An applicant's button stays normal even if the guild is full, because it then serves to
    // withdraw.
    this.fullEffect!.enabled = !this.data.applied && isGuildFull(this.guild);
    // Strength equal to the requirement is enough: 5000 against 5000 leaves the effect off, 4999
    // turns it on.
    this.weakEffect!.enabled = this.requiredStrength > getOwnStrength();
  }

  onApplyTap(): void {
    const { guild } = this;
    const { applied } = this.data;
    // Withdrawing skips the check, so a full guild or a raised requirement can't hold an
    // application in place.
    const obstacle = applied ? '' : getJoinObstacle(guild);
    if (obstacle) {
      PopMgr.Ins.showReason(obstacle);
      return;
    }
    const request = { id: guild.id, operationType: applied ? Operation.CancelJoin : Operation.Join };
    // Locks the button that the player sees, found by the same rule that makes it active.
    const button = this.requireBtn().active ? 'requireBtn' : 'applyBtn';
    GuildProxy.Ins.GuildOperationRequest(request, [request, guild], this.lockButton(button));
  }

  private get guild(): GuildInfo {
    return this.data.guildInfo;
  }

  private get requiredStrength(): number {
    return this.guild.requireInfo?.requireFightCap ?? 0;
  }
}

function getJoinObstacle(guild: GuildInfo): string {
  // Without guild data, the time of leaving falls back to 0.
  const { lastQuitGuildDt = 0 } = GuildModule.Ins.playerGuild ?? {};
  const error = getJoinError(guild, {
    now: TimerManager.Ins.getServerTime(),
    lastQuitGuildDt,
    fightCap: getOwnStrength(),
  });
  // TooEarly is handled apart from the fixed texts, because its message includes the configured
  // cooldown. That is the full duration, not the time left.
  if (error !== 'TooEarly') return error ? JOIN_ERRORS[error] : '';
  return `退出联盟后${formatDuration(getRejoinCooldown())}内无法加入其他联盟`;
}
