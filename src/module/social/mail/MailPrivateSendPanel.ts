import { checkTypedText } from '#core/sdk/checkText';
import { PopMgr } from '#core/tip/PopMgr';
import { getAvatarSource } from '#core/utils/getAvatarSource';
import { BasePanel } from '#core/view/BasePanel';
import { RefClass } from '#engine/base/ClassUtils';
import { EditBox } from '#engine/form/EditBox';
import type { RequestFailure } from '#extension/socket/ProtoInfo';
import type { BaseInfo_GameDef_S2C } from '#proxy/GameDefProto';
import { MAX_MESSAGE_LENGTH } from '#proxy/MailProto';
import { MailProxy } from './MailProxy';

interface MessageRecipient {
  /** The player who gets the message. */
  info: BaseInfo_GameDef_S2C;
}

/** Panel for writing a message to another player. */
@RefClass
export class MailPrivateSendPanel extends BasePanel<MessageRecipient> {
  override readonly skinName = 'mail/prefabs/mailPrivateSendPanel';
  private info: BaseInfo_GameDef_S2C = {};

  private get input(): EditBox {
    return this.component('et_input', EditBox);
  }

  override addEvents(): void {
    this.onTap('back_btn', this.close);
    this.onTap('btn_send', this.send);
  }

  override updateView({ info }: MessageRecipient): void {
    if (info.playerId !== this.info.playerId) this.input.string = '';
    this.info = info;
    this.input.maxLength = MAX_MESSAGE_LENGTH;
    this.sprite('img_head').replace(getAvatarSource(info.avatar));
    this.label('lb_name').string = info.name ?? '';
  }

  private send(): void {
    const text = this.input.string;
    if (!text.trim()) PopMgr.Ins.showReason('请输入内容');
    else checkTypedText(this, 'btn_send', text, () => this.sendText(text));
  }

  private sendText(text: string): void {
    const { info, input } = this;
    // If sending fails, puts the text back into the input. The closed panel stays in memory for a while, so the text is
    // there when the player opens the panel again.
    const restoreTextOnFailure = (failure?: RequestFailure) => {
      if (failure && this.info === info && !input.string) input.string = text;
    };
    MailProxy.Ins.AddPersonalMailRequest(
      { playerId: info.playerId, content: JSON.stringify([text]) },
      [],
      restoreTextOnFailure,
    );
    input.string = '';
    this.close();
  }
}
