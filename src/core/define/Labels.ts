import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { GuildTranscriptCreepEventDifficultyT_GuildTranscript_Enum as Difficulty } from '#proxy/GuildTranscriptProto';
import { TaskSubType_Task_Enum as Task } from '#proxy/TaskProto';

/** Layouts know the channels by this name. */
export { EChatChannelType_Chat_Enum as CHAT_CHANNEL } from '#proxy/ChatProto';

export const ChannelToText: Readonly<Record<number, string>> = {
  [Channel.EChatChannelTypeWorld]: '世界',
  [Channel.SameServer]: '同服',
  [Channel.EChatChannelTypePrivate]: '私聊',
  [Channel.EChatChannelTypeGuild]: '联盟',
};

export const GUILD_INSTANCE_Difficulty: Readonly<Record<number, string>> = {
  [Difficulty.Lower]: '普通',
  [Difficulty.Middle]: '困难',
  [Difficulty.High]: '地狱',
};

/** Tasks that are done when the player's place is at most the goal. */
export const RANKING_TASK: readonly Task[] = [
  Task.ArenaChallengeRank,
  Task.TeamArenaChallengeRank,
  Task.HangUpSectionRank,
];
