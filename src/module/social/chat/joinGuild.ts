import { PopMgr } from '#core/tip/PopMgr';
import { findSingleton } from '#extension/base/singleton';
import { EGuildOperationType_Guild_Enum as Operation } from '#proxy/GuildProto';

// The guild hall imports the chat, so the chat finds the guild classes by name to avoid a circular import.

interface GuildModule {
  readonly guildInfo: readonly { readonly id?: number }[];
  isJoinGuild(): boolean;
  isApplied(guildId: number): boolean;
}

interface GuildProxy {
  GetGuildListRequest(message: object, cache: [done: () => unknown]): void;
  GuildOperationRequest(message: { id: number; operationType: Operation }, cache: unknown[]): void;
}

/** Sends a join request for an invitation. Loads the guild list first if the guild isn't in it. */
export function joinGuild(id: number): void {
  const guildModule = findSingleton<GuildModule>('GuildModule');
  if (guildModule?.isJoinGuild()) PopMgr.Ins.showReason('您已经加入联盟');
  else if (guildModule?.isApplied(id)) PopMgr.Ins.showReason('已经申请加入该联盟');
  else if (!sendJoinRequest(id)) {
    const joinAfterLoading = () => sendJoinRequest(id) || PopMgr.Ins.showReason('找不到该公会');
    findSingleton<GuildProxy>('GuildProxy')?.GetGuildListRequest({}, [joinAfterLoading]);
  }
}

function sendJoinRequest(id: number): boolean {
  const guild = findSingleton<GuildModule>('GuildModule')?.guildInfo.find((each) => each.id === id);
  const request = { id, operationType: Operation.Join };
  if (guild) findSingleton<GuildProxy>('GuildProxy')?.GuildOperationRequest(request, [request, guild, true]);
  return !!guild;
}
