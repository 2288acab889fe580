import { touchableCenter } from '#engine/input/hitTest';
import { pointer } from '#engine/input/Pointer';
import type { Node } from '#engine/scene/Node';
import { TimeMgr } from '#extension/time/TimeMgr';

/** Seconds in which the player sees the result before the next step. */
const PAUSE_SECONDS = 0.8;

/**
 * Starts the next upgrade after a short pause. Does nothing if the player has touched the screen since `lastDown`, or
 * if another view covers the node.
 */
export function autoContinue(node: Node, continueUpgrade: () => unknown, lastDown = pointer.lastDownTime): void {
  TimeMgr.Ins.callLater(PAUSE_SECONDS, () => {
    if (pointer.lastDownTime === lastDown && touchableCenter(node)) continueUpgrade();
  });
}
