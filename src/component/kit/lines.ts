import { component, type NodeSpec, node } from '#engine/layout/kit';
import { frame } from './basics';
import { type NodeOptions, withComponents } from './tree';

export interface LineOptions extends NodeOptions {
  gap?: number;
  /** Left and right, above and below. */
  padding?: [x: number, y: number];
  /** Where the children stand across the line; 'none' leaves that to them. */
  align?: 'none' | 'start' | 'center' | 'end';
  /** The picture of a frame that lies behind them. */
  ground?: string;
  /** Takes the size of the children across the line, too. */
  hugs?: boolean;
}

const line =
  (type: 'horizontal' | 'vertical') =>
  (name: string, options: LineOptions, children: NodeSpec[]): NodeSpec => {
    const { gap = 0, padding: [x, y] = [0, 0], align = 'center', ground, hugs, ...place } = options;
    // Along the line it grows with the children; this is how much room it takes across.
    const extent = (axis: 0 | 1) => Math.max(0, ...children.map(({ size }) => size?.[axis] ?? 0));
    const spot: NodeOptions = { size: [extent(0) + 2 * x, extent(1) + 2 * y], ...place };
    const tree = ground ? frame(name, ground, spot, children) : node(name, spot, children);
    const padding = { paddingLeft: x, paddingRight: x, paddingTop: y, paddingBottom: y };
    return withComponents(
      tree,
      component('Arrangement', {
        type,
        resizeMode: hugs ? 'both' : 'container',
        align,
        spacingX: gap,
        spacingY: gap,
        ...padding,
      }),
    );
  };

/** A node with its children side by side; those that are off take no room. */
export const row = line('horizontal');
/** A node with its children one below the other; those that are off take no room. */
export const column = line('vertical');
