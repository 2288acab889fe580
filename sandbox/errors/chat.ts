import { MAX_CHAT_LENGTH } from '#proxy/ChatProto';
import { defineErrors } from '#sandbox/core/RequestError';

export const ChatError = defineErrors('Chat', {
  ChannelClosed: '这个频道还没有开放',
  LevelTooLow: '再通关几关，就可以在这里发言了',
  EmptyText: '不能发送空消息',
  TextTooLong: `一次最多说${MAX_CHAT_LENGTH}个字`,
  TooFast: '说得太快了，喝口水再说吧',
  ToOneself: '不能和自己私聊',
  LineRefused: '对方拒收了你的消息',
});
