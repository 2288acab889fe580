import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';

/** Chat channels, under the name that layouts use. */
export { EChatChannelType_Chat_Enum as CHAT_CHANNEL } from '#proxy/ChatProto';

export const ChannelToText: Readonly<Record<number, string>> = {
  [Channel.EChatChannelTypeWorld]: '世界',
  [Channel.SameServer]: '同服',
  [Channel.EChatChannelTypePrivate]: '私聊',
  [Channel.EChatChannelTypeGuild]: '联盟',
};

/** Module that must be unlocked to write in a channel. */
export const ChannelToModule: Readonly<Partial<Record<Channel, Module>>> = {
  [Channel.EChatChannelTypeWorld]: Module.ChatWorld,
  [Channel.SameServer]: Module.ChatWorld,
  [Channel.EChatChannelTypePrivate]: Module.ChatWorld,
  [Channel.EChatChannelTypeGuild]: Module.Guild,
};

/** Events that the server announces to all players. `BroadcastLO` has the texts. */
export enum BROADCAST {
  LegendRecruited = 1,
  ChapterFinished = 2,
  FinestToy = 3,
}
