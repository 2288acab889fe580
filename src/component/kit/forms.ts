import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, componentRef, type NodeSpec, node, nodeRef, type Props } from '#engine/layout/kit';
import { frame, label, sprite, TEXT_COLORS, type TextStyle } from './basics';
import { button, countEveryTap } from './buttons';
import { type NodeOptions, withComponents } from './nodeHelpers';

export interface EditBoxOptions extends NodeOptions {
  placeholder?: string;
  align?: 'left' | 'center';
  props?: Props<ComponentTypes['EditBox']>;
}

/** A field in which the player types. */
export function editBox(name: string, options: EditBoxOptions = {}): NodeSpec {
  const { placeholder = '', align = 'left', size = [360, 60], props, ...nodeOptions } = options;
  // Aligns multi-line text to the top, like the browser's text field that replaces it while the player types.
  const lines = props?.multiline && ({ verticalAlign: 'top', lineHeight: 34 } as const);
  const style = { overflow: 'clamp', horizontalAlign: align, size: 26, ...lines } as const;
  const box = frame(name, 'panel/edit', { ...nodeOptions, size }, [
    label('text', '', { size: [size[0] - 32, size[1] - (lines ? 32 : 16)], style }),
  ]);
  return withComponents(box, component('EditBox', { label: componentRef('Label', 'text'), placeholder, ...props }));
}

/** An edit box with a pup on its upper edge, who seems to write what the player types. */
export function editBoxWithPup(name: string, options: EditBoxOptions = {}): NodeSpec[] {
  const [x, y] = options.at ?? [0, 0];
  const writingPen = component('WritingPen', { box: componentRef('EditBox', name) });
  return [
    sprite('writer', 'pup/writer', { at: [x - 22, y + 78] }),
    editBox(name, options),
    node('pen', { at: [x + 82, y + 68], components: [writingPen] }, [sprite('pen_picture', 'pup/pen')]),
  ];
}

export interface CheckBoxOptions extends NodeOptions {
  style?: TextStyle;
  props?: Props<ComponentTypes['Toggle']>;
}

/** A check box with a caption beside it. */
export function checkBox(name: string, caption: string, options: CheckBoxOptions = {}): NodeSpec {
  const { size = [52 + caption.length * 26, 50], style, props, ...nodeOptions } = options;
  const left = -size[0] / 2;
  return node(
    name,
    { ...nodeOptions, size, components: [component('Toggle', { checkMark: nodeRef('check'), ...props })] },
    [
      sprite('box', 'toggle/check_off', { at: [left + 19, 0] }),
      sprite('check', 'toggle/check_on', { at: [left + 19, 2] }),
      label('caption', caption, { at: [left + 48, 0], align: 'left', style: { size: 26, ...style } }),
    ],
  );
}

/**
 * A button that increases or decreases a number. Place it beside a field of the size `COUNT_FIELD_SIZE`, which shows
 * the number.
 */
export const stepButton = (name: string, caption: string, at: [number, number], width = 74): NodeSpec =>
  countEveryTap(button(name, caption, { at, size: [width, 58], skin: 'brown' }));

export const COUNT_FIELD_SIZE: [width: number, height: number] = [164, 58];

/**
 * Lets the player choose an amount by typing, or with buttons for steps of 1 and 10 and for the maximum. `hasLeast`
 * adds a button for the minimum.
 */
export function quantityChooser(
  name: string,
  { hasLeast = false, ...nodeOptions }: NodeOptions & { hasLeast?: boolean } = {},
): NodeSpec {
  const refs = {
    ...(hasLeast && { minBtn: componentRef('GameButton', 'btn_min') }),
    m10Btn: componentRef('GameButton', 'btn_m10'),
    m1Btn: componentRef('GameButton', 'btn_m1'),
    a1Btn: componentRef('GameButton', 'btn_a1'),
    a10Btn: componentRef('GameButton', 'btn_a10'),
    maxBtn: componentRef('GameButton', 'btn_max'),
    eidtBox: componentRef('EditBox', 'edit'),
    tips: componentRef('Label', 'tips'),
  };
  const [limitButtonWidth, bigStepButtonWidth, smallStepButtonWidth] = hasLeast ? [80, 70, 62] : [100, 74, 74];
  const fieldSize: [number, number] = hasLeast ? [124, COUNT_FIELD_SIZE[1]] : COUNT_FIELD_SIZE;
  const buttons = [
    ...(hasLeast ? [stepButton('btn_min', '最小', [0, 0], limitButtonWidth)] : []),
    stepButton('btn_m10', '−10', [0, 0], bigStepButtonWidth),
    stepButton('btn_m1', '−1', [0, 0], smallStepButtonWidth),
    editBox('edit', { size: fieldSize, align: 'center', props: { inputType: 'number', maxLength: 6 } }),
    stepButton('btn_a1', '+1', [0, 0], smallStepButtonWidth),
    stepButton('btn_a10', '+10', [0, 0], bigStepButtonWidth),
    stepButton('btn_max', '最大', [0, 0], limitButtonWidth),
  ];
  return node(name, { size: [600, 100], ...nodeOptions, components: [component('MultOptGroup', refs)] }, [
    ...sideBySide(buttons, hasLeast ? 8 : 6),
    label('tips', '', { at: [0, -50], style: { size: 22, color: TEXT_COLORS.soft } }),
  ]);
}

/** Places nodes in a row from left to right. The middle of the row is at x = 0. */
function sideBySide(nodeSpecs: NodeSpec[], gap: number): NodeSpec[] {
  const widths = nodeSpecs.map(({ size }) => size![0]);
  const sum = (numbers: number[]) => numbers.reduce((total, each) => total + each + gap, 0);
  const left = (gap - sum(widths)) / 2;
  return nodeSpecs.map((nodeSpec, i) => ({ ...nodeSpec, at: [left + sum(widths.slice(0, i)) + widths[i] / 2, 0] }));
}
