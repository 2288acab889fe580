import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';

/** Layouts know the channels by this name. */
export { EChatChannelType_Chat_Enum as CHAT_CHANNEL } from '#proxy/ChatProto';

export const ChannelToText: Readonly<Record<number, string>> = {
  [Channel.EChatChannelTypeWorld]: '世界',
  [Channel.SameServer]: '同服',
  [Channel.EChatChannelTypePrivate]: '私聊',
  [Channel.EChatChannelTypeGuild]: '联盟',
};
