import { label, type NodeSpec, renderedBy, row, TEXT_COLORS } from '#component/kit';

/** One property of a torch. The frame is as wide as its text. */
export const torchPropertyRow = (height: number): NodeSpec =>
  renderedBy(
    row('fact', { background: 'panel/value', color: 0xfde4b8, size: [100, height], padding: [12, 0], gap: 8 }, [
      label('lb_fact', '', { style: { size: height * 0.58, color: TEXT_COLORS.soft } }),
      label('lb_value', '', { style: { size: height * 0.6, color: TEXT_COLORS.stress } }),
    ]),
    'TorchFactItem',
  );
