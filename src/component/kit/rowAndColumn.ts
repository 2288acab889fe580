import { component, type NodeSpec, node } from '#engine/layout/kit';
import { frame } from './basics';
import { type NodeOptions, withComponents } from './nodeHelpers';

export interface LineOptions extends NodeOptions {
  gap?: number;
  /** Padding at the left and right, and above and below. */
  padding?: [x: number, y: number];
  /** Alignment of the children across the row or column. With 'none' they keep their positions. */
  align?: 'none' | 'start' | 'center' | 'end';
  /** Picture of a frame behind the children. */
  background?: string;
  /** Whether the node's size adapts to its children in both directions. By default only its length does. */
  fitsChildren?: boolean;
}

const createLineFunction =
  (type: 'horizontal' | 'vertical') =>
  (name: string, options: LineOptions, children: NodeSpec[]): NodeSpec => {
    const { gap = 0, padding: [x, y] = [0, 0], align = 'center', background, fitsChildren, ...otherOptions } = options;
    // Returns the width or height of the largest child. The node gets this size first, and then its length adapts to
    // all children.
    const maxChildSize = (axis: 0 | 1) => Math.max(0, ...children.map(({ size }) => size?.[axis] ?? 0));
    const nodeOptions: NodeOptions = { size: [maxChildSize(0) + 2 * x, maxChildSize(1) + 2 * y], ...otherOptions };
    const nodeSpec = background ? frame(name, background, nodeOptions, children) : node(name, nodeOptions, children);
    const padding = { paddingLeft: x, paddingRight: x, paddingTop: y, paddingBottom: y };
    return withComponents(
      nodeSpec,
      component('Arrangement', {
        type,
        resizeMode: fitsChildren ? 'both' : 'container',
        align,
        spacingX: gap,
        spacingY: gap,
        ...padding,
      }),
    );
  };

/** A node with its children side by side. Hidden ones take no space. */
export const row = createLineFunction('horizontal');
/** A node with its children below one another. Hidden ones take no space. */
export const column = createLineFunction('vertical');
