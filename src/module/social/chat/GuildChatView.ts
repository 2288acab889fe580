import { MixedListComponent } from '#component/list/MixedListComponent';
import { JumpMgr } from '#core/jump/JumpMgr';
import { RefClass } from '#engine/base/ClassUtils';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { SubView } from '#extension/view/SubView';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { ChatModule, ChatModuleEventType } from './ChatModule';

const CHANNEL_TYPE = Channel.EChatChannelTypeGuild;

/** Chat strip at the bottom of the guild hall. A tap opens the guild chat. */
@RefClass
export class GuildChatView extends SubView {
  override addEvents(): void {
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, this.update);
    this.listen(ChatModule.Ins, ChatModuleEventType.UpdateMessageList, this.update);
    this.listen(this.ResBase.requireComponent('touchArea', GameButton), BtnEventType.OnTouchTap, () =>
      JumpMgr.Ins.jumpTo('ChatView', { channelType: CHANNEL_TYPE }),
    );
    this.update();
  }

  private update(): void {
    this.ResBase.requireComponent('chat_mini_list', MixedListComponent).dataProvider =
      ChatModule.Ins.getDataProvider(CHANNEL_TYPE);
  }
}
