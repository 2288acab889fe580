import { JumpMgr } from '#core/jump/JumpMgr';
import { ChannelToText } from '#define/Chat';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { Label } from '#engine/text/Label';
import { RichText } from '#engine/text/RichText';
import { tween } from '#engine/tween/Tween';
import { BtnEventType, GameButton } from '#extension/component/GameButton';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { SubView } from '#extension/view/SubView';
import { EChatChannelType_Chat_Enum as Channel } from '#proxy/ChatProto';
import { type ChatEntry, ChatItemType } from '../ChatEntry';
import { ChatModule, ChatModuleEventType } from '../ChatModule';
import { getMessageWithSender } from '../chatText';

const { EChatChannelTypeWorld: World, EChatChannelTypePrivate: Private, EChatChannelTypeGuild: Guild } = Channel;

/** Background colour of the channel's name. */
const CHANNEL_COLORS: Partial<Record<Channel, string>> = {
  [Channel.SameServer]: 'teal',
  [Private]: 'green',
  [Guild]: 'gold',
};

/** Chat strip on the home screen. It shows the latest message of all channels, and a tap opens that channel. */
@RefClass
export class ChatMinMsgView extends SubView {
  private shownEntry: ChatEntry | undefined;

  override init(root: Node): void {
    super.init(root);
    this.listen(ChatModule.Ins, ChatModuleEventType.NewMsg, this.update);
    this.listen(ChatModule.Ins, ChatModuleEventType.UpdateMessageList, this.update);
    this.listen(ChatModule.Ins, ChatModuleEventType.RemovePrivateTalk, this.update);
    this.listen(root.getComponent(GameButton)!, BtnEventType.OnTouchTap, this.openChannel);
    this.update();
  }

  private update(): void {
    const entry = ChatModule.Ins.newestMessage;
    if (entry === this.shownEntry && entry) return;
    this.shownEntry = entry;
    const { type, info: { channelType = World } = {} } = entry ?? {};
    const isSystemMessage = type === ChatItemType.System;
    const background = isSystemMessage ? 'red' : (CHANNEL_COLORS[channelType] ?? 'blue');
    this.ResBase.requireComponent('img_channel', GameSprite).source = ResPathUtils.getCommonTexturePath(
      `pill/${background}`,
    );
    this.ResBase.requireComponent('lb_channel', Label).string = isSystemMessage ? '系统' : ChannelToText[channelType];
    const richText = this.ResBase.requireComponent('rt_line', RichText);
    richText.string = entry ? getMessageWithSender(entry) : '';
    // The new message slides in from below.
    richText.node.y = -richText.node.parent!.height;
    tween(richText.node).to(0.25, { y: 0 }, { easing: 'outCubic' }).start();
  }

  private openChannel(): void {
    const { channelType = World } = this.shownEntry?.info ?? {};
    if (channelType === Guild) JumpMgr.Ins.jumpTo('ChatView', { channelType });
    else if (channelType === Private)
      JumpMgr.Ins.jumpTo('ChatMainPanel', { targetType: Private, targetPlayerId: this.shownEntry?.partnerId });
    else JumpMgr.Ins.jumpTo('ChatMainPanel', { targetType: channelType });
  }
}
