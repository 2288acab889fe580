import { GuildWarStatus_Guild_Enum as Status } from '#proxy/GuildProto';

export { GuildWarBattleStatus } from '#rules/guildWar/routeState';

/** How a soldier leaves after the fight on the route has ended. */
export enum GuildWarEntityWithdrawType {
  FlyAway,
  Advance,
}

/** Names of the routes as they occur in node names, by route number. */
export const RouteMap2Name: Readonly<Record<number, string>> = { 1: 'Top', 2: 'Mid', 3: 'Bot' };

/** Seconds for which the start banner is shown. Soldiers start to walk after that. */
export const GuildWarStartViewShowTime = 3;

export const PhaseNameMap: Readonly<Record<Status, string>> = {
  [Status.Close]: '联盟报名阶段',
  [Status.ZoneMatch]: '赛区匹配阶段',
  [Status.GuildMatch]: '联盟匹配阶段',
  [Status.Adjust]: '报名布阵阶段',
  [Status.LockTeam]: '锁阵阶段',
  [Status.Battle]: '战斗阶段',
  [Status.Account]: '结算阶段',
  [Status.Relax]: '休战阶段',
};

export const GuildWarStatusMap2Color: { readonly [phase in Status]?: number } = {
  [Status.Close]: 0xbebebe,
  [Status.ZoneMatch]: 0xbebebe,
  [Status.GuildMatch]: 0xbebebe,
  [Status.Adjust]: 0x74e06c,
  [Status.LockTeam]: 0x74e06c,
  [Status.Battle]: 0xff7538,
  [Status.Account]: 0xbebebe,
};
