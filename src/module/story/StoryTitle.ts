import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import type { TweenGroup } from '#engine/tween/TweenGroup';
import { BaseComponent } from '#extension/component/BaseComponent';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    StoryTitle: StoryTitle;
  }
}

/** Horizontal distance from the centre of the title to the points where the flying bone appears and disappears. */
const FLIGHT_DISTANCE = 460;

/** Title of a chapter: a golden bone flies past and reveals the text, which then lights up as the scene opens. */
@RefClass
export class StoryTitle extends BaseComponent {
  lb_chapter!: Label;
  lb_chapterName!: Label;
  light!: Node;
  /** Node that shows only the part of the text that the bone has already passed. */
  written!: Node;
  pen!: Node;

  revealText(chapter: string, name: string, seconds: number, clock: TweenGroup): void {
    const { light, written, pen } = this;
    this.lb_chapter.string = chapter;
    this.lb_chapterName.string = name;
    for (const node of [light, written, pen]) clock.stopTweensOf(node);
    Object.assign(light, { scale: 0.4, opacity: 0 });
    Object.assign(pen, { x: -FLIGHT_DISTANCE, y: -20, angle: 30 });
    written.width = 0;
    tween(pen).to(seconds, { x: FLIGHT_DISTANCE, y: 130, angle: -330 }).start(clock);
    tween(written)
      .delay((seconds * (FLIGHT_DISTANCE + written.x)) / (2 * FLIGHT_DISTANCE))
      .to((seconds * -written.x) / FLIGHT_DISTANCE, { width: -2 * written.x })
      .start(clock);
    tween(light).delay(seconds).to(0.3, { scale: 0.9, opacity: 255 }, { easing: 'outQuad' }).start(clock);
  }

  lightUp(seconds: number, clock: TweenGroup): void {
    clock.stopTweensOf(this.light);
    tween(this.light).to(seconds, { scale: 3 }, { easing: 'inQuad' }).start(clock);
  }
}
