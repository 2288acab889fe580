import { touchPoint } from '#engine/input/hitTest';
import { pointer } from '#engine/input/Pointer';
import type { Node } from '#engine/scene/Node';
import { TimeMgr } from '#extension/time/TimeMgr';

/** Seconds in which the player sees what he has got. */
const PAUSE = 0.8;

/**
 * Goes on to the next step of growth by itself after a moment, unless the player has touched something since `lastDown`, or something
 * has come that lies over the node: then he has something else in mind.
 */
export function leadOn(from: Node, next: () => unknown, lastDown = pointer.lastDown): void {
  TimeMgr.Ins.callLater(PAUSE, () => {
    if (pointer.lastDown === lastDown && touchPoint(from)) next();
  });
}
