import { fitText } from '#core/tip/fitText';
import type { PopMessage } from '#core/tip/PopMgr';
import { type Toast, ToastView } from '#core/tip/ToastView';
import { RefClass } from '#engine/base/ClassUtils';
import { escapeMarkup } from '#engine/text/markup';
import { RichText } from '#engine/text/RichText';
import { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { MessageEars } from './MessageEars';

const mostShown = 4;
const mostWidth = 540;
/** Seconds needed to notice a message, plus the time to read each letter. */
const NOTICE_TIME = 0.8;
const reading = 0.12;
/** Distance between two messages, with space for the ears of the lower one. */
const gap = 26;
/** Height of each position, above the middle of the screen. */
const heights = { middle: 0, top: 500 } as const;

/** Shows short messages. A new one moves the others up; a repeated one plays its animation again. */
@RefClass
export class PopMsgView extends ToastView<PopMessage, PopMessage[]> {
  override skinName = ResPathUtils.getPrefabPath('view/popMsgView');
  /** Height of messages without a given position, above the middle of the screen. */
  protected usualY = 220;

  override updateView(waiting: PopMessage[]): void {
    for (const message of waiting.splice(0)) this.showMessage(message);
  }

  private showMessage(message: PopMessage): void {
    const said = this.toasts.find(({ note }) => isSame(note, message));
    if (said) {
      this.play(said);
      return;
    }
    if (this.toasts.length === mostShown) this.remove(this.toasts[0]);
    const others = this.toasts.filter(({ note }) => note.place === message.place);
    const toast = this.add(message, message.place ? heights[message.place] : this.usualY);
    this.fill(toast);
    for (const other of others) this.move(other, toast.body.height + gap);
    this.play(toast);
  }

  /** Shows the message for as long as it takes to read. */
  protected override play(toast: Toast<PopMessage>): void {
    const { text, icon } = toast.note;
    const stay = NOTICE_TIME + reading * text.length;
    super.play(toast, stay);
    toast.parts.requireComponent('ScaleRoot', MessageEars).playEars(icon !== undefined, stay);
  }

  private fill({ parts, body, note: { text, icon = '' } }: Toast<PopMessage>): void {
    const line = parts.requireComponent('rt_text', RichText);
    fitText(line, escapeMarkup(text), mostWidth);
    body.height = parts.getNode('plate')!.height = line.node.height + 32;
    parts.requireComponent('icon', GameSprite).source = icon;
    for (const name of ['icon', 'lb_gain']) parts.getNode(name)!.active = icon !== '';
  }
}

const isSame = (one: PopMessage, other: PopMessage): boolean =>
  one.text === other.text && one.icon === other.icon && one.place === other.place;
