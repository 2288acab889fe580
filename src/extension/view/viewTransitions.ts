import { DESIGN_WIDTH } from '#engine/frame/designSize';
import { GroupOpacity } from '#engine/render/GroupOpacity';
import type { Node } from '#engine/scene/Node';
import type { EasingName } from '#engine/tween/easing';
import { type Tween, tween } from '#engine/tween/Tween';
import type { View } from './View';

const runningTweens = new WeakMap<View, Tween>();
/** Seconds that a fading view takes to appear or disappear. */
const VIEW_FADE_SECONDS = 0.4;

/** Plays the opening animation: a page slides in from the side, a window grows from 80 % with a small bounce. */
export function playOpening(view: View, done: () => void): void {
  const root = view.root!;
  if (!view.useDefaultAnimation) {
    playTweens(view, [tween(root).delay(0)], done);
  } else if (view.usesFadeAnimation) {
    GroupOpacity.of(root).opacity = 0;
    playTweens(view, [fade(root, VIEW_FADE_SECONDS, 255)], done);
  } else if (isSlidingPage(view)) {
    root.x = DESIGN_WIDTH;
    playTweens(view, [tween(root).to(0.25, { x: 0 }, { easing: 'outCubic' })], done);
  } else {
    const growNode = (movedNode: Node) => {
      movedNode.scale = 0.8;
      GroupOpacity.of(movedNode).opacity = 0;
      return tween(movedNode).to(0.22, { scale: 1 }, { easing: 'outBack' });
    };
    playTweens(
      view,
      [
        ...view.animatedNodes.map(growNode),
        ...view.animatedNodes.map((movedNode) => fade(movedNode, 0.08, 255, 'outQuad')),
      ],
      done,
    );
  }
}

/** Plays the closing animation. It starts from the current state, even if the opening animation is still running. */
export function playClosing(view: View, done: () => void): void {
  const root = view.root!;
  view.backdrop?.fadeOut(0.12);
  if (!view.useDefaultAnimation) {
    done();
  } else if (view.usesFadeAnimation) {
    playTweens(view, [fade(root, VIEW_FADE_SECONDS, 0)], done);
  } else if (isSlidingPage(view)) {
    playTweens(view, [tween(root).to(0.2, { x: DESIGN_WIDTH }, { easing: 'inQuad' })], done);
  } else {
    const shrinkNode = (movedNode: Node) => tween(movedNode).to(0.12, { scale: 0.9 }, { easing: 'inQuad' });
    const { backdrop } = view;
    // Nodes that fade out together. The backdrop isn't included, because it fades at its own speed.
    const fadingNodes = backdrop ? root.children.filter((child) => child !== backdrop.node) : [root];
    playTweens(
      view,
      [...view.animatedNodes.map(shrinkNode), ...fadingNodes.map((movedNode) => fade(movedNode, 0.12, 0))],
      done,
    );
  }
}

/** Cross-fades from one page to another. Returns a function that ends the animation at once. */
export function crossFadePages(last: Node, next: Node): () => void {
  GroupOpacity.of(next).opacity = 0;
  const transition = tween(next).parallel(fade(last, 0.16, 0), fade(next, 0.16, 255, 'outQuad'));
  const finish = () => {
    transition.stop();
    GroupOpacity.removeFrom(last);
    GroupOpacity.removeFrom(next);
    last.active = false;
  };
  transition.call(finish).start();
  return finish;
}

/** Stops the animation of a view and resets what it has changed. */
export function stopTransition(view: View): void {
  runningTweens.get(view)?.stop();
  runningTweens.delete(view);
  const root = view.root!;
  GroupOpacity.removeFrom(root);
  for (const child of root.children) GroupOpacity.removeFrom(child);
  for (const movedNode of view.animatedNodes) {
    GroupOpacity.removeFrom(movedNode);
    movedNode.scale = 1;
  }
}

const isSlidingPage = ({ root, animatedNodes }: View): boolean => animatedNodes[0] === root;

const fade = (node: Node, seconds: number, opacity: number, easing: EasingName = 'inQuad'): Tween =>
  tween(GroupOpacity.of(node)).to(seconds, { opacity }, { easing });

function playTweens(view: View, parts: Tween[], done: () => void): void {
  runningTweens.get(view)?.stop();
  const transition = tween(view.root!).parallel(...parts);
  runningTweens.set(view, transition);
  transition
    .call(() => {
      stopTransition(view);
      done();
    })
    .start();
}
