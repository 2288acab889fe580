import { type Tween, tween } from '#engine/tween/Tween';

/**
 * Returns a tween that shakes a target. The target moves `count` times along a figure of eight and ends at its original
 * position. With `damping` 0, the movement keeps its size until the end; a higher value makes it shrink faster. `move`
 * must add an offset to the position, so that other animations can run at the same time.
 */
export function shake<T extends object>(
  target: T,
  move: (target: T, dx: number, dy: number) => void,
  seconds: number,
  amplitude: number,
  count: number,
  damping: number,
): Tween<T> {
  let x = 0;
  let y = 0;
  const updateOffset = (_: T, ratio: number) => {
    const size = ratio === 1 ? 0 : amplitude * (1 - ratio) ** damping;
    const nextX = size * Math.sin(2 * Math.PI * count * ratio);
    const nextY = (size / 2) * Math.sin(4 * Math.PI * count * ratio);
    move(target, nextX - x, nextY - y);
    x = nextX;
    y = nextY;
  };
  return tween(target).to(seconds, {}, { onUpdate: updateOffset });
}
