import type { GuildMember_Guild_S2C } from '#proxy/GuildProto';

/** Sorts members by rank, then online before offline, then by strength. */
export const sortMembers = (members: readonly GuildMember_Guild_S2C[]): GuildMember_Guild_S2C[] =>
  [...members].sort(
    (a, b) =>
      (b.position ?? 0) - (a.position ?? 0) ||
      Number(!!a.baseInfo?.offlineTime) - Number(!!b.baseInfo?.offlineTime) ||
      (b.baseInfo?.fightCap ?? 0) - (a.baseInfo?.fightCap ?? 0),
  );
