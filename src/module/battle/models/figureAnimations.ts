import type { Node } from '#engine/scene/Node';
import { type Tween, tween } from '#engine/tween/Tween';
import { HIT_HEIGHT } from '#rules/battle/BattleClientDef';

// Poses and movements of a whole figure, independent of its skeleton animation.

const STANDING_POSE = { x: 0, y: HIT_HEIGHT, scale: 1, angle: 0 };
const enlargedPose = (scale: number) => ({ scale, y: HIT_HEIGHT * scale });

export function resetFigure(figure: Node): void {
  Object.assign(figure, STANDING_POSE);
}

/** Makes a figure grow and tremble with rage. */
export const trembleWithRage = (figure: Node, seconds: number): Tween<Node> => {
  const trembling = tween(figure).to(0.04, { x: -5 }).to(0.04, { x: 5 });
  return tween(figure)
    .to(seconds / 2, enlargedPose(1.25), { easing: 'outBack' })
    .repeat(Math.round(seconds / 0.16), trembling)
    .to(0.1, STANDING_POSE, { easing: 'inQuad' });
};

/** Makes a figure do a somersault backwards and land on its feet. */
export const rollOver = (figure: Node, seconds: number): Tween<Node> => {
  const flight = tween(figure)
    .by(0.4 * seconds, { y: 90 }, { easing: 'outQuad' })
    .by(0.4 * seconds, { y: -90 }, { easing: 'inQuad' });
  const bump = tween(figure)
    .by(0.1 * seconds, { y: 12 }, { easing: 'outQuad' })
    .by(0.1 * seconds, { y: -12 }, { easing: 'inQuad' });
  const somersault = tween(figure).to(0.8 * seconds, { angle: 360 });
  return tween(figure).parallel(flight, somersault).chain(bump).set(STANDING_POSE);
};

export const hopForJoy = (figure: Node, seconds: number): Tween<Node> => {
  const hop = tween(figure)
    .by(seconds / 8, { y: 46, angle: 6 }, { easing: 'outQuad' })
    .by(seconds / 8, { y: -46, angle: -6 }, { easing: 'inQuad' });
  return tween(figure).repeat(4, hop);
};
