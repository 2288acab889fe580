import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** Layouts know the channels by this name. */
export { EChatChannelType_Chat_Enum as CHAT_CHANNEL } from '#proxy/ChatProto';

export const ChannelToText: Readonly<Record<number, string>> = {
  [Channel.EChatChannelTypeWorld]: '世界',
  [Channel.SameServer]: '同服',
  [Channel.EChatChannelTypePrivate]: '私聊',
  [Channel.EChatChannelTypeGuild]: '联盟',
};

/** Whoever writes in a channel needs this module. */
export const ChannelToModule: Readonly<Partial<Record<Channel, Module>>> = {
  [Channel.EChatChannelTypeWorld]: Module.ChatWorld,
  [Channel.SameServer]: Module.ChatWorld,
  [Channel.EChatChannelTypePrivate]: Module.ChatWorld,
  [Channel.EChatChannelTypeGuild]: Module.Guild,
};

/** What the server tells everybody. The rows of `BroadcastLO` have the words. */
export enum BROADCAST {
  LegendRecruited = 1,
  ChapterFinished = 2,
  FinestToy = 3,
}
