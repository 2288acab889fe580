import { singleton } from '#extension/base/singleton';
import type { CacheArgs } from '#extension/socket/ProtoInfo';
import { ProxyRegister, proxy } from '#extension/socket/Proxy';
import * as ChatProto from '#proxy/ChatProto';
import { ChatModule } from './ChatModule';

@ProxyRegister
export class ChatProxy extends proxy(ChatProto) {
  static get Ins(): ChatProxy {
    return singleton(ChatProxy);
  }

  GetChatListRResponse({ messages }: ChatProto.GetChatListR_Chat_S2C, [request]: CacheArgs): void {
    ChatModule.Ins.handleMessageList(request as ChatProto.GetChatList_Chat_C2S, [...(messages ?? [])]);
  }

  RemoveChatListRResponse(
    _answer: object,
    _cache: CacheArgs,
    { tPlayerId = 0 }: ChatProto.RemoveChatList_Chat_C2S,
  ): void {
    ChatModule.Ins.removePrivateChat(tPlayerId);
  }

  NewMessagePPush({ message }: ChatProto.NewMessageP_Chat_S2C): void {
    if (message) ChatModule.Ins.AddNewMsg(message);
  }
}
