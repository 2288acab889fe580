/*
 * Shows one story line in a bubble that pops up, waits and shrinks away on the caller's clock.
 * Another call replaces both the text and the running animation.
 */
import type { StorySubLO } from '#config/tables/notice';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { type Tween, tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import { AudioMgr } from '#extension/audio/AudioMgr';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    StoryTalkComponent: StoryTalkComponent;
  }
}

/** A speech bubble as large as its text. Its tail points at the node's origin. */
@RefClass
export class StoryTalkComponent extends BaseComponent {
  bg!: Node;
  lb_content!: Label;
  private bubbleTween: Tween | undefined;

  showLine({ content, voice }: StorySubLO, seconds: number, clock: TweenGroup): void {
    const { node, bg, lb_content } = this;
    lb_content.string = content;
    bg.setSize(lb_content.node.width + 44, lb_content.node.height + 32);
    lb_content.node.y = bg.height / 2 + 2;
    node.active = true;
    node.scale = 0.4;
    // The old tween ends by hiding the node, which would cut the new line short.
    this.bubbleTween?.stop();
    // The three parts add up to `seconds`: for 2 seconds, 0.16 + 1.74 + 0.1. Below 0.26 the wait
    // is 0, and the bubble still takes 0.26 seconds.
    this.bubbleTween = tween(node)
      .to(0.16, { scale: 1 }, { easing: 'outBack' })
      .delay(Math.max(0, seconds - 0.26))
      .to(0.1, { scale: 0 })
      .call(() => {
        node.active = false;
      })
      .start(clock);
    if (voice) AudioMgr.Ins.playVoice(voice);
  }
}
