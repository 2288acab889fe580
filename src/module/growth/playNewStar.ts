/*
 * Shrinks the last active star from four times its size while it fades in; without an active star
 * nothing happens.
 */
import type { HeroStarComponent } from '#component/item/HeroStarComponent';
import { tween } from '#engine/tween/Tween';

/** Drops the newest star into its place. */
export function playNewStar({ stars }: HeroStarComponent): void {
  const star = stars.findLast(({ node }) => node.active)?.node;
  if (!star) return;
  // Applied before the delay, so the star stays invisible for the first 0.25 seconds.
  Object.assign(star, { scale: 4, opacity: 0 });
  tween(star).delay(0.25).to(0.3, { scale: 1, opacity: 255 }, { easing: 'inCubic' }).start();
}
