/*
 * Builds layout trees for buttons that a view can change at runtime, and a row to hold them. Both
 * button builders start from the kit's plain button, keep its first part and bind a component to
 * nodes by name. The cost variant also rebuilds the children, and buttonRow relies on the size
 * that a button's tree carries.
 */
import { type ButtonSkin, button, frame, label, type Spot, sprite } from '#component/kit/basics';
import { node, nodeRef, part, partRef, type Tree } from '#engine/layout/kit';

type ButtonOptions = Spot & { skin?: ButtonSkin };

/** A button whose words and colour the view sets. */
export function commonButton(name: string, caption: string, options: ButtonOptions = {}): Tree {
  const tree = button(name, caption, options);
  const refs = { ColorBtn: partRef('GameSprite', name), label: partRef('Label', 'text') };
  return { ...tree, parts: [tree.parts![0], part('CommonButtonComponent', refs)] };
}

/** A button with its price above the caption. */
export function costButton(name: string, caption: string, options: ButtonOptions = {}): Tree {
  const { size = [300, 108], ...rest } = options;
  const tree = button(name, caption, { ...rest, size });
  // Only the first child is kept. It returns below the price, resized to 300 - 28 = 272 by 46 for
  // the default size.
  const [face] = tree.children!;
  const price = node('costNode', { size: [170, 40], active: false }, [
    frame('costBg', 'pill/dark', { size: [170, 40], opacity: 64 }),
    sprite('costIcon', '', { at: [-56, 1], size: [44, 44] }),
    label('costNum', '', { at: [22, 1], size: [108, 38], style: { size: 28, color: 0xffffff, outline: 3.6 } }),
  ]);
  const refs = {
    ColorBtn: partRef('GameSprite', name),
    label: partRef('Label', 'text'),
    costNode: nodeRef('costNode'),
    costIcon: partRef('GameSprite', 'costIcon'),
    costNum: partRef('Label', 'costNum'),
  };
  // The price starts inactive and takes no room in this column, so the caption sits alone until
  // costNode is switched on.
  const column = part('Arrangement', { type: 'vertical', resizeMode: 'container', align: 'center', spacingY: -2 });
  return {
    ...tree,
    parts: [tree.parts![0], part('ColorCostBtnComponent', refs)],
    children: [node('face', { at: [0, 6], parts: [column] }, [price, { ...face, size: [size[0] - 28, 46] }])],
  };
}

/** Buttons side by side; those that stay keep the middle when others are off. */
export const buttonRow = (buttons: Tree[]): Tree =>
  node(
    'buttons',
    {
      size: [100, Math.max(...buttons.map(({ size }) => size![1]))],
      parts: [part('Arrangement', { type: 'horizontal', resizeMode: 'container', align: 'center', spacingX: 36 })],
    },
    buttons,
  );
