import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';

/**
 * Start of the path on which points move from the crystal to the bar. The path passes above the character that has just
 * fallen over.
 */
const DRIFT_START_POS = { x: 0, y: 55 };
const DRIFT_CENTRE_POS = { x: -245, y: 55 };
const DRIFT_TARGET_POS = { x: -245, y: 486 };

export function createPointsFlight(pointsNode: Node): Tween<Node> {
  Object.assign(pointsNode, { ...DRIFT_START_POS, scale: 0.4, opacity: 255 });
  return tween(pointsNode)
    .to(0.3, { ...DRIFT_CENTRE_POS, scale: 1.1 }, { easing: 'outQuad' })
    .to(0.35, { ...DRIFT_TARGET_POS, scale: 0.8 }, { easing: 'inQuad' })
    .to(0.08, { opacity: 0 });
}

/** Creates an animation in which the content jumps out of the broken crystal, pauses, and fades out. */
export function createContentFlight(contentNode: Node): Tween<Node> {
  Object.assign(contentNode, { x: 6, y: 170, scale: 0.3, opacity: 255 });
  return tween(contentNode)
    .to(0.24, { y: 330, scale: 1.15 }, { easing: 'outBack' })
    .to(0.1, { scale: 1 })
    .delay(0.55)
    .to(0.2, { y: 380, opacity: 0 }, { easing: 'inQuad' });
}
