import { component, type NodeSpec, node } from '#engine/layout/kit';
import { frame } from './basics';
import { type NodeOptions, withComponents } from './tree';

export interface LineOptions extends NodeOptions {
  gap?: number;
  /** Padding at the left and right, and above and below. */
  padding?: [x: number, y: number];
  /** Alignment of the children across the row or column. With 'none' they keep their positions. */
  align?: 'none' | 'start' | 'center' | 'end';
  /** Picture of a frame behind the children. */
  ground?: string;
  /** Whether the node also adapts its size across the row or column to its children. */
  hugs?: boolean;
}

const line =
  (type: 'horizontal' | 'vertical') =>
  (name: string, options: LineOptions, children: NodeSpec[]): NodeSpec => {
    const { gap = 0, padding: [x, y] = [0, 0], align = 'center', ground, hugs, ...place } = options;
    // The node's length adapts to its children. This is its size in the other direction.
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

/** A node with its children side by side. Hidden ones take no space. */
export const row = line('horizontal');
/** A node with its children below one another. Hidden ones take no space. */
export const column = line('vertical');
