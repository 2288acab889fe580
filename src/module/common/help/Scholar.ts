import { RefClass } from '#engine/base/ClassUtils';
import { engine } from '#engine/frame/Engine';
import type { Node } from '#engine/scene/Node';
import { ScrollEvent, type ScrollView } from '#engine/scroll/ScrollView';
import { type Tween, tween } from '#engine/tween/Tween';
import { BaseComponent } from '#extension/component/BaseComponent';
import type { GameSprite } from '#extension/component/GameSprite';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

declare module '#engine/layout/ComponentTypes' {
  interface ComponentTypes {
    Scholar: Scholar;
  }
}

const SCHOLAR_HEIGHT = 124;
/** Distance in pixels between the scholar and the right end of the bubble. */
const RIGHT_DISTANCE = 96;
/** Seconds until the scholar falls asleep. They start again when the player scrolls the text. */
const SLEEP_DELAY = 6;

/**
 * Scholar who stands below the bubble and reads the rules to the player. He turns the pages while the player scrolls.
 */
@RefClass
export class Scholar extends BaseComponent {
  text: ScrollView | null = null;
  body: Node | null = null;
  reader: GameSprite | null = null;
  page: Node | null = null;
  private sleepTimer = 0;
  private pageTween: Tween | null = null;

  /**
   * Places the scholar below the bubble. Hides him if the bubble is above its button, or if there isn't enough space
   * below the bubble.
   */
  standBelowBubble(): void {
    const { node, body } = this;
    node.setPosition(body!.x + body!.width / 2 - RIGHT_DISTANCE, body!.y - body!.height - SCHOLAR_HEIGHT + 6);
    const { height, safeBottom } = engine.viewport;
    const hasSpace = body!.anchorY === 1 && node.toWorld(0, 0).y > safeBottom - height / 2;
    node.opacity = hasSpace ? 255 : 0;
  }

  override onEnable(): void {
    this.listen(this.text!.node, ScrollEvent.Scrolling, this.turnPage);
    this.startReading();
  }

  override onDisable(): void {
    this.pageTween?.stop();
    this.page!.scaleX = 1;
  }

  private startReading(): void {
    this.setAwake(true);
    this.stopTimer(this.sleepTimer);
    this.sleepTimer = this.runLater(SLEEP_DELAY, () => this.setAwake(false));
  }

  private setAwake(isAwake: boolean): void {
    this.reader!.source = ResPathUtils.getCommonTexturePath(`scholar/${isAwake ? 'reads' : 'sleeps'}`);
    this.page!.active = isAwake;
  }

  private turnPage(): void {
    if (this.pageTween?.isRunning) return;
    this.startReading();
    this.pageTween = tween(this.page!).to(0.3, { scaleX: -1 }, { easing: 'inOutSine' }).set({ scaleX: 1 }).start();
  }
}
