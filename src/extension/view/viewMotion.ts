import { type Tween, tween } from '#engine/tween/Tween';
import type { View } from './View';

const motions = new WeakMap<View, Tween>();

/** The parts grow from 80 % and come to rest with a small bounce. */
export function playOpening(view: View, done: () => void): void {
  if (!view.useDefaultAnimation) {
    run(view, tween(view.root!).delay(0), done);
    return;
  }
  const parts = view.movingParts.map((part) => {
    part.scale = 0.8;
    part.opacity = 0;
    return tween(part).parallel(
      tween(part).to(0.22, { scale: 1 }, { easing: 'outBack' }),
      tween(part).to(0.12, { opacity: 255 }),
    );
  });
  run(view, tween(view.root!).parallel(...parts), done);
}

/** The picture of a closed view fades on its layer. */
export function playClosing(view: View, done: () => void): void {
  if (view.useDefaultAnimation) run(view, tween(view.root!).to(0.12, { opacity: 0 }, { easing: 'inQuad' }), done);
  else done();
}

/** Leaves nothing of a motion behind. */
export function stopMotion(view: View): void {
  motions.get(view)?.stop();
  motions.delete(view);
  view.root!.opacity = 255;
  for (const part of view.movingParts) {
    part.scale = 1;
    part.opacity = 255;
  }
}

function run(view: View, motion: Tween, done: () => void): void {
  motions.set(view, motion);
  motion
    .call(() => {
      motions.delete(view);
      done();
    })
    .start();
}
