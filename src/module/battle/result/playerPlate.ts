import { frame, label, type NodeSpec, playerHead } from '#component/kit';

/**
 * Plate with the name of one of two players who fought each other. A `direction` of −1 is the attacker, on the left.
 */
export function playerPlate(
  direction: -1 | 1,
  names: { plate: string; head: string; name: string },
  children: NodeSpec[] = [],
): NodeSpec {
  const [background, outlineColor] = direction < 0 ? ['attacker', 0x6e1710] : ['defender', 0x1c2f63];
  const align = direction < 0 ? 'left' : 'right';
  const style = { size: 25, color: 0xfff6dc, outline: 3, outlineColor };
  return frame(names.plate, `battle/ui/result/${background}`, { at: [158 * direction, 0], size: [304, 88] }, [
    playerHead(names.head, { at: [106 * direction, 6], scale: 0.9 }),
    label(names.name, '', { at: [52 * direction, 20], align, size: [194, 34], style }),
    ...children,
  ]);
}
