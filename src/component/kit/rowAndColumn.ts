import { component, type NodeSpec, node } from '#engine/layout/kit';
import { frame } from './basics';
import { type NodeOptions, withComponents } from './nodeHelpers';

export interface LineOptions extends NodeOptions {
  gap?: number;
  /** Horizontal padding (left and right) and vertical padding (top and bottom). */
  padding?: [x: number, y: number];
  /**
   * Vertical alignment of the children in a row, or horizontal alignment in a column. With 'none', the children keep
   * their positions.
   */
  align?: 'none' | 'start' | 'center' | 'end';
  /** Path of the picture behind the children. */
  background?: string;
  /**
   * Whether both the width and the height of the node adapt to its children. By default, only the width of a row or the
   * height of a column does.
   */
  fitsChildren?: boolean;
}

const createLineFunction =
  (type: 'horizontal' | 'vertical') =>
  (name: string, options: LineOptions, children: NodeSpec[]): NodeSpec => {
    const { gap = 0, padding: [x, y] = [0, 0], align = 'center', background, fitsChildren, ...otherOptions } = options;
    // Returns the largest width (`axis` 0) or height (`axis` 1) of all children.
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
