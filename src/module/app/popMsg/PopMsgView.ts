import { fitText } from '#core/tip/fitText';
import type { PopMessage } from '#core/tip/PopMgr';
import { type Toast, ToastView } from '#core/tip/ToastView';
import { RefClass } from '#engine/base/ClassUtils';
import { escapeMarkup } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { MessageEars } from './MessageEars';

const MAX_MESSAGES = 4;
const MAX_TEXT_WIDTH = 540;
/** Seconds needed to notice a message. */
const NOTICE_TIME = 0.8;
/** Additional seconds for reading each letter of a message. */
const READING_TIME_PER_LETTER = 0.12;
/** Distance between two messages, with space for the ears of the lower one. */
const MESSAGE_GAP = 26;
/** Heights at which messages can appear, measured from the middle of the screen. */
const HEIGHT_BY_POSITION = { middle: 0, top: 500 } as const;

/** Shows short messages. A new one moves the others up; a repeated one plays its animation again. */
@RefClass
export class PopMsgView extends ToastView<PopMessage, PopMessage[]> {
  override skinName = ResPathUtils.getPrefabPath('view/popMsgView');
  /** Height of messages without a given position, above the middle of the screen. */
  protected defaultY = 220;

  override updateView(waiting: PopMessage[]): void {
    for (const message of waiting.splice(0)) this.showMessage(message);
  }

  private showMessage(message: PopMessage): void {
    const existing = this.toasts.find(({ message: note }) => isSameMessage(note, message));
    if (existing) {
      this.play(existing);
      return;
    }
    if (this.toasts.length === MAX_MESSAGES) this.remove(this.toasts[0]);
    const others = this.toasts.filter(({ message: note }) => note.position === message.position);
    const toast = this.add(message, message.position ? HEIGHT_BY_POSITION[message.position] : this.defaultY);
    this.showContent(toast);
    for (const other of others) this.move(other, toast.body.height + MESSAGE_GAP);
    this.play(toast);
  }

  /** Shows the message for as long as it takes to read. */
  protected override play(toast: Toast<PopMessage>): void {
    const { text, icon } = toast.message;
    const duration = NOTICE_TIME + READING_TIME_PER_LETTER * text.length;
    super.play(toast, duration);
    toast.elements.requireComponent('ScaleRoot', MessageEars).playEars(icon !== undefined, duration);
  }

  private showContent({ elements, body, message: { text, icon = '' } }: Toast<PopMessage>): void {
    const richText = elements.requireComponent('rt_text', RichText);
    fitText(richText, escapeMarkup(text), MAX_TEXT_WIDTH);
    body.height = elements.requireNode('plate').height = richText.node.height + 32;
    elements.requireComponent('icon', GameSprite).source = icon;
    for (const name of ['icon', 'lb_gain']) elements.requireNode(name).active = icon !== '';
  }
}

const isSameMessage = (one: PopMessage, other: PopMessage): boolean =>
  one.text === other.text && one.icon === other.icon && one.position === other.position;
