import { frame, label, type NodeSpec, TEXT_COLORS } from '#component/kit';

/** A titled panel across the page. The positions of `children` are relative to its centre. */
export const section = (title: string, top: number, height: number, children: NodeSpec[]): NodeSpec =>
  frame('section', 'panel/biscuit', { at: [0, 480 - top - height / 2], size: [648, height] }, [
    label('title', title, {
      at: [-304, height / 2 - 26],
      align: 'left',
      style: { size: 24, color: TEXT_COLORS.soft },
    }),
    ...children,
  ]);
