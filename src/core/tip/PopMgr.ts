import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { singleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { openTip } from './openTip';

export interface PopMessage {
  text: string;
  /** Picture of a reward. */
  icon?: string;
  /** Position on the screen. Without it the message is shown slightly above the middle. */
  position?: 'middle' | 'top';
}

/** Maximum number of messages that wait while their view loads. Older ones are dropped. */
const MAX_WAITING = 5;

/** Shows short messages that disappear by themselves. */
@RefClass
export class PopMgr {
  static get Ins(): PopMgr {
    return singleton(PopMgr);
  }

  // Messages that wait until their view has loaded. `rewards` contains the messages that another view shows.
  private readonly messages: PopMessage[] = [];
  private readonly rewards: PopMessage[] = [];

  show(text: string): void {
    this.open('PopMsgView', this.messages, { text });
  }

  /** Shows a message near the top of the screen, where it doesn't cover windows. */
  showAtTop(text: string): void {
    this.open('PopMsgView', this.messages, { text, position: 'top' });
  }

  /** Shows why an action isn't possible, with a sound. */
  showReason(text: string): void {
    AudioMgr.Ins.playSound(AudioConfig.Refuse);
    this.show(text);
  }

  addMidMsg(text: string): void {
    this.open('PopMsgView', this.messages, { text, position: 'middle' });
  }

  /** Shows a reward, like "金币 ×100". */
  showReward(icon: string, text: string): void {
    this.open('PopRewardMsgView', this.rewards, { text, icon });
  }

  private open(viewName: string, queue: PopMessage[], message: PopMessage): void {
    queue.push(message);
    if (queue.length > MAX_WAITING) queue.shift();
    openTip(viewName, UILayerType.PopTip, queue);
  }
}
