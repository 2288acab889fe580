import type { Events } from '#extension/event/withEvents';
import type { GuildWarStatus_Guild_Enum } from '#proxy/GuildProto';

export enum GuildWarEventType {
  GetGuildWarInfoRResponse,
  SelfGuildInfoUpdate,
  OpponentInfoUpdate,
  ZoneInfoUpdate,
  SelectChangeRouteOperateBtn,
  ZmInfoUpdate,
  LookMvpBtn,
  MvpInfoUpdate,
  GuildWarStatusUpdate,
  /** The duels of the player's guild were received or have changed. */
  RecordsUpdate,
}

export type GuildWarEvents = Events<
  GuildWarEventType,
  {
    [GuildWarEventType.SelectChangeRouteOperateBtn]: [playerId: number];
    [GuildWarEventType.LookMvpBtn]: [guildId: number];
    [GuildWarEventType.GuildWarStatusUpdate]: [old: GuildWarStatus_Guild_Enum, now: GuildWarStatus_Guild_Enum];
  }
>;
