import { AudioConfig } from '#define/AudioConfig';
import { RefClass } from '#engine/base/ClassUtils';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { singleton } from '#extension/base/singleton';
import { UILayerType } from '#extension/view/layers';
import { openTip } from './openTip';

export interface PopMessage {
  text: string;
  /** For what the player has got: its picture. */
  icon?: string;
  /** Somewhat above the middle, unless it says where. */
  place?: 'middle' | 'top';
}

/** More at once than anybody reads. */
const mostWaiting = 5;

/** Tells the player something in passing. */
@RefClass
export class PopMgr {
  static get Ins(): PopMgr {
    return singleton(PopMgr);
  }

  // The views take the messages out of here, since several may come while they still load.
  private readonly messages: PopMessage[] = [];
  private readonly rewards: PopMessage[] = [];

  show(text: string): void {
    this.open('PopMsgView', this.messages, { text });
  }

  /** Stands above the windows in which the player may already read. */
  greet(text: string): void {
    this.open('PopMsgView', this.messages, { text, place: 'top' });
  }

  /** Tells the player why something that was asked for doesn't happen. */
  refuse(text: string): void {
    AudioMgr.Ins.playSound(AudioConfig.Refuse);
    this.show(text);
  }

  addMidMsg(text: string): void {
    this.open('PopMsgView', this.messages, { text, place: 'middle' });
  }

  /** Tells what the player has got, like "金币 ×100". */
  showReward(icon: string, text: string): void {
    this.open('PopRewardMsgView', this.rewards, { text, icon });
  }

  private open(viewName: string, waiting: PopMessage[], message: PopMessage): void {
    waiting.push(message);
    if (waiting.length > mostWaiting) waiting.shift();
    openTip(viewName, UILayerType.PopTip, waiting);
  }
}
