import type { Events } from '#extension/event/listening';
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
}

export type GuildWarEvents = Events<
  GuildWarEventType,
  {
    [GuildWarEventType.SelectChangeRouteOperateBtn]: [playerId: number];
    [GuildWarEventType.LookMvpBtn]: [playerId: number];
    [GuildWarEventType.GuildWarStatusUpdate]: [old: GuildWarStatus_Guild_Enum, now: GuildWarStatus_Guild_Enum];
  }
>;
