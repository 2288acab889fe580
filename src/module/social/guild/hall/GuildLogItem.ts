/*
 * Draws one row of the guild's log, either a day heading or an event with its time, player name
 * and action. The name comes from the guild's member list while the player is in it. Otherwise
 * dataChanged asks PlayerModule for the public info, and onPublicPlayerInfo stores the answer in
 * formerMember and refreshes the row. Until then the event text stays empty.
 */
import { ListItemRenderComponent } from '#component/list/ListItemRenderComponent';
import { RefClass } from '#engine/base/ClassUtils';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { type GuildLog_Guild_S2C, EGuildActionLogType_Guild_Enum as Log } from '#proxy/GuildProto';
import type { PublicPlayerInfo_PlayerInfo_S2C } from '#proxy/PlayerInfoProto';
import { PlayerModule } from '../../../player/PlayerModule';
import { PlayerModuleEventType } from '../../../player/PlayerModuleEventType';
import { GuildModule } from '../GuildModule';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    GuildLogItem: GuildLogItem;
  }
}

/** Data for a row of the guild's log. The row shows either a date or an event. */
export interface GuildLogItemVo {
  readonly partition: boolean;
  readonly operDateStr?: string;
  readonly logInfo?: GuildLog_Guild_S2C;
}

const EVENT_TEXTS: Readonly<Record<Log, string>> = {
  [Log.Join]: '加入了联盟',
  [Log.Quit]: '退出了联盟',
  [Log.Devote]: '进行了签到',
  [Log.TickOut]: '被踢出了联盟',
};

/** A row of the guild's log. */
@RefClass
export class GuildLogItem extends ListItemRenderComponent<GuildLogItemVo> {
  /** Info of a player who is no longer a member; undefined until it is loaded. */
  private formerMember: BaseInfo_GameDef_S2C | undefined;

  override onEnable(): void {
    this.listen(PlayerModule.Ins, PlayerModuleEventType.onPublicPlayerInfoR, this.onPublicPlayerInfo);
  }

  /**
   * Clears formerMember before the refresh, because a reused row would otherwise show the previous
   * player's name beside the new event. Headings have no logInfo, so playerId is 0 and nothing is
   * requested.
   */
  override dataChanged(): void {
    const { playerId = 0 } = this.data.logInfo ?? {};
    this.formerMember = undefined;
    super.dataChanged();
    if (playerId && !GuildModule.Ins.getMemberByPlayerId(playerId)) {
      PlayerModule.Ins.getPublicPlayerData(playerId, Module.Guild);
    }
  }

  bg_img() {
    return { active: this.data.partition };
  }

  content_lb() {
    const { partition, operDateStr } = this.data;
    return partition ? { string: `·${operDateStr}`, fontSize: 26 } : { string: this.eventText, fontSize: 23 };
  }

  /** Text of the event. Empty until the player's name is known. */
  private get eventText(): string {
    const { dt = 0, playerId = 0, logType } = this.data.logInfo ?? {};
    const player = GuildModule.Ins.getMemberByPlayerId(playerId)?.baseInfo ?? this.formerMember;
    if (!player || !logType) return '';
    // The log's time is in seconds while Date takes milliseconds, so a dt of 90 becomes 90,000.
    const time = new Date(dt * 1000);
    const timeText = `${time.getHours()}:${time.getMinutes()}:${String(time.getSeconds()).padStart(2, '0')}`;
    return `${timeText}  ${player.name}${EVENT_TEXTS[logType]}`;
  }

  private onPublicPlayerInfo(
    _event: PlayerModuleEventType,
    [record]: [PublicPlayerInfo_PlayerInfo_S2C, unknown],
  ): void {
    // The event reaches all listening rows, so a row takes only the answer for its own player. The
    // row may also have no data yet.
    const { playerId } = this.data?.logInfo ?? {};
    if (!playerId || record?.baseInfo?.playerId !== playerId) return;
    this.formerMember = record.baseInfo;
    super.dataChanged();
  }
}
