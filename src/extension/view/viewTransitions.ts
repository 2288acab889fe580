import { designWidth } from '#engine/frame/designSize';
import { GroupOpacity } from '#engine/render/GroupOpacity';
import type { Node } from '#engine/scene/Node';
import type { EasingName } from '#engine/tween/easing';
import { type Tween, tween } from '#engine/tween/Tween';
import type { View } from './View';

const motions = new WeakMap<View, Tween>();
/** Seconds in which a view fades that doesn't move. */
const dusk = 0.4;

/** A page slides in from the side; a window grows from 80 % with a small bounce. */
export function playOpening(view: View, done: () => void): void {
  const root = view.root!;
  if (!view.useDefaultAnimation) {
    run(view, [tween(root).delay(0)], done);
  } else if (view.isFading) {
    GroupOpacity.of(root).opacity = 0;
    run(view, [fade(root, dusk, 255)], done);
  } else if (isPage(view)) {
    root.x = designWidth;
    run(view, [tween(root).to(0.25, { x: 0 }, { easing: 'outCubic' })], done);
  } else {
    const grow = (part: Node) => {
      part.scale = 0.8;
      GroupOpacity.of(part).opacity = 0;
      return tween(part).to(0.22, { scale: 1 }, { easing: 'outBack' });
    };
    run(
      view,
      [...view.movingParts.map(grow), ...view.movingParts.map((part) => fade(part, 0.08, 255, 'outQuad'))],
      done,
    );
  }
}

/** The picture of a closed view leaves its layer, from wherever its opening has come to. */
export function playClosing(view: View, done: () => void): void {
  const root = view.root!;
  view.backdrop?.fadeOut(0.12);
  if (!view.useDefaultAnimation) {
    done();
  } else if (view.isFading) {
    run(view, [fade(root, dusk, 0)], done);
  } else if (isPage(view)) {
    run(view, [tween(root).to(0.2, { x: designWidth }, { easing: 'inQuad' })], done);
  } else {
    const shrink = (part: Node) => tween(part).to(0.12, { scale: 0.9 }, { easing: 'inQuad' });
    const { backdrop } = view;
    // The darkness behind a window has its own pace.
    const fading = backdrop ? root.children.filter((child) => child !== backdrop.node) : [root];
    run(view, [...view.movingParts.map(shrink), ...fading.map((part) => fade(part, 0.12, 0))], done);
  }
}

/** One page takes the place of another on the same ground. Gives what ends the motion at once. */
export function turnPage(last: Node, next: Node): () => void {
  GroupOpacity.of(next).opacity = 0;
  const motion = tween(next).parallel(fade(last, 0.16, 0), fade(next, 0.16, 255, 'outQuad'));
  const end = () => {
    motion.stop();
    GroupOpacity.end(last);
    GroupOpacity.end(next);
    last.active = false;
  };
  motion.call(end).start();
  return end;
}

/** Leaves nothing of a motion behind. */
export function stopMotion(view: View): void {
  motions.get(view)?.stop();
  motions.delete(view);
  const root = view.root!;
  GroupOpacity.end(root);
  for (const child of root.children) GroupOpacity.end(child);
  for (const part of view.movingParts) {
    GroupOpacity.end(part);
    part.scale = 1;
  }
}

const isPage = ({ root, movingParts }: View): boolean => movingParts[0] === root;

const fade = (node: Node, seconds: number, opacity: number, easing: EasingName = 'inQuad'): Tween =>
  tween(GroupOpacity.of(node)).to(seconds, { opacity }, { easing });

function run(view: View, parts: Tween[], done: () => void): void {
  motions.get(view)?.stop();
  const motion = tween(view.root!).parallel(...parts);
  motions.set(view, motion);
  motion
    .call(() => {
      stopMotion(view);
      done();
    })
    .start();
}
