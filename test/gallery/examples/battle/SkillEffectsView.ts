/*
 * Shows one page of effect rows at a time and restarts the live effect of each row on that page
 * about every two seconds. Turning the page refreshes the view, which freezes the stills and then
 * replays; changing the speed only replays. Page turns, speed changes and the timer all end in
 * `replay`, which refills the countdown, so an effect started by a tap gets a full interval before
 * the next repetition.
 */
import { BaseView } from '#core/view/BaseView';
import { RefClass } from '#engine/base/ClassUtils';
import type { Node } from '#engine/scene/Node';
import { SkeletonAnimation } from '#engine/skeleton/SkeletonAnimation';

/** Seconds between two repetitions, at normal speed. */
const REPEAT_INTERVAL = 2;
/**
 * The countdown is scaled as well: at 0.2 each tick takes off 0.02, so a repetition comes after
 * about 10 seconds instead of 2.
 */
const SLOW_SPEED = 0.2;

/** Shows all skill effects: each one plays, with still frames beside it. */
@RefClass
export class SkillEffectsView extends BaseView {
  override readonly skinName = 'gallery/prefabs/effectsView';
  private pageIndex = 0;
  private speed = 1;
  private timeLeft = 0;

  override addEvents(): void {
    this.onTap('btn_close', this.close);
    this.onTap('btn_next', this.showNextPage);
    this.onTap('btn_speed', this.changeSpeed);
    this.runEvery(0.1, this.countDown);
  }

  override updateView(): void {
    this.pages.forEach((page, i) => {
      page.active = i === this.pageIndex;
    });
    for (const row of this.pages[this.pageIndex].children) {
      const stills = row.children.filter(({ name }) => name === 'still').map(effectOf);
      stills.forEach((still, i) => {
        still.paused = true;
        // With seven stills the argument runs from 0.3 / 7, about 0.04, to 6.3 / 7 = 0.9, so it
        // stays above 0 and below 1.
        still.seek((i + 0.3) / stills.length);
      });
    }
    this.replay();
  }

  private get pages(): readonly Node[] {
    return this.node('pages').children;
  }

  private showNextPage(): void {
    this.pageIndex = (this.pageIndex + 1) % this.pages.length;
    this.updateView();
  }

  private changeSpeed(): void {
    this.speed = this.speed === 1 ? SLOW_SPEED : 1;
    this.replay();
  }

  private countDown(): void {
    this.timeLeft -= 0.1 * this.speed;
    if (this.timeLeft <= 0) this.replay();
  }

  private replay(): void {
    this.timeLeft = REPEAT_INTERVAL;
    for (const row of this.pages[this.pageIndex].children) {
      const effect = effectOf(row.find('live')!);
      effect.timeScale = this.speed;
      effect.setAnimation(0, effect.defaultAnimation, effect.loop);
    }
  }
}

const effectOf = (node: Node) => node.find('effect')!.getComponent(SkeletonAnimation)!;
