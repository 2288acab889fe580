import { engine } from '#engine/frame/Engine';
import type { Rect } from '#engine/scene/BaseNode';
import { findDrawnNodes, getBackgroundColor } from './drawnNodes';
import { createPointGrid } from './rects';

/**
 * Returns where a full-screen view leaves a gap: behind the notch or behind the home bar. Views that don't fill the area
 * between them are windows, and have no gaps.
 */
export function findUncoveredBars(): string[] {
  const drawnNodes = findDrawnNodes();
  const isCovered = (area: Rect) =>
    createPointGrid(area, 5, 12).every((point) => getBackgroundColor(point, drawnNodes)[3] > 0.9);
  const { width, height, safeTop, safeBottom } = engine.viewport;
  const [x, y] = [-width / 2, -height / 2];
  if (!isCovered({ x, y: y + safeBottom, width, height: height - safeTop - safeBottom })) return [];
  const bars = {
    notch: { x, y: height / 2 - safeTop, width, height: safeTop },
    'home bar': { x, y, width, height: safeBottom },
  };
  return Object.entries(bars).flatMap(([name, area]) => (isCovered(area) ? [] : [name]));
}
