import { component, componentRef, type NodeSpec, node } from '#engine/layout/kit';
import { frame, label, sprite } from './basics';
import { bindComponent, type NodeOptions, withComponents } from './nodeHelpers';
import { column, type LineOptions, row } from './rowAndColumn';

const BUTTON_SKINS = {
  yellow: { path: 'huangse', outline: 0x8a3d0c },
  green: { path: 'lv', outline: 0x235c1f },
  blue: { path: 'lanse', outline: 0x174a85 },
  purple: { path: 'zise', outline: 0x4a2089 },
  red: { path: 'hongse', outline: 0x8a1e14 },
  grey: { path: 'huise', outline: 0x5e5751 },
  brown: { path: 'zongse', outline: 0x4a2517 },
} as const;

const SMALL_BUTTON_PICTURES = {
  yellow: 'huang',
  green: 'lv',
  blue: 'lan',
  purple: 'zi',
  red: 'hong',
  grey: 'hui',
  brown: '',
};

export type ButtonSkin = keyof typeof BUTTON_SKINS;

/** Picture of a button and outline colour of its caption. */
export const getButtonStyle = (skin: ButtonSkin, isSmall = false): { path: string; outline: number } => ({
  path: `btn/common_btn_${isSmall ? `xiaoanniu${SMALL_BUTTON_PICTURES[skin]}` : BUTTON_SKINS[skin].path}`,
  outline: BUTTON_SKINS[skin].outline,
});

/** Adds a space between the characters of a caption that has exactly two Chinese characters. */
export const addSpaceToCaption = (text: string): string =>
  /^\p{Script=Han}{2}$/u.test(text) ? `${text[0]} ${text[1]}` : text;

type ButtonOptions = NodeOptions & { skin?: ButtonSkin };

/** Maximum width of a caption. The smallest buttons have narrow margins, since they show only signs and numbers. */
const getMaxCaptionWidth = (width: number): number => width - (width < 100 ? 16 : 48);

/** Background and caption of a button, without the component that makes it tappable. */
function buttonFace(name: string, caption: string, options: ButtonOptions = {}): NodeSpec {
  const { skin = 'yellow', size = [216, 84], ...nodeOptions } = options;
  const isSmall = size[1] < 70;
  const { path, outline } = getButtonStyle(skin, isSmall);
  const style = {
    size: isSmall ? 25 : size[1] > 84 ? 38 : 32,
    outline: isSmall ? 3.4 : 4,
    outlineColor: outline,
    color: 0xffffff,
  };
  // Moves the caption up, since the lower rim of the picture isn't part of the button's face.
  const text = label('text', addSpaceToCaption(caption), {
    at: [0, 4],
    size: [getMaxCaptionWidth(size[0]), size[1] - 20],
    style,
  });
  return frame(name, path, { ...nodeOptions, size }, [text]);
}

/** A button of normal size. The caption's node is called "text". */
export const button = (name: string, caption: string, options?: ButtonOptions): NodeSpec =>
  withComponents(buttonFace(name, caption, options), component('GameButton'));

/**
 * Makes a button react to every tap, even to several quick ones, for example to change a number. Other buttons ignore a
 * second tap that follows too quickly.
 */
export const countEveryTap = (nodeSpec: NodeSpec): NodeSpec => ({
  ...nodeSpec,
  components: nodeSpec.components?.map((each) =>
    each.type === 'GameButton' ? component('GameButton', { countsEveryTap: true }) : each,
  ),
});

/** Adds a `GrayEffect` to a button, so that a view can grey out the button while it can't be used. */
export const greyable = (nodeSpec: NodeSpec): NodeSpec =>
  withComponents(nodeSpec, component('GrayEffect', { enabled: false }));

/** A picture that can be tapped. */
export const iconButton = (name: string, path: string, nodeOptions: NodeOptions = {}): NodeSpec =>
  withComponents(sprite(name, path, nodeOptions), component('GameButton'));

/** A round icon button with a caption below it. */
export const captionedIconButton = (
  name: string,
  path: string,
  caption: string,
  nodeOptions: NodeOptions = {},
  extraNodes: NodeSpec[] = [],
): NodeSpec =>
  node(name, { size: [88, 100], ...nodeOptions, components: [component('GameButton')] }, [
    sprite('icon', path),
    label('caption', caption, { at: [0, -40], style: { size: 22, color: 0xfff8e2, outline: 3.8 } }),
    ...extraNodes,
  ]);

/** A button whose caption and colour are set by the view. */
export function commonButton(name: string, caption: string, options: ButtonOptions = {}): NodeSpec {
  const face = { ColorBtn: componentRef('GameSprite', name), label: componentRef('Label', 'text') };
  return withComponents(buttonFace(name, caption, options), component('CommonButtonComponent', face));
}

/** A button that shows its price above the caption. */
export function costButton(name: string, caption: string, options: ButtonOptions = {}): NodeSpec {
  const { size = [300, 108], skin = 'yellow', ...rest } = options;
  const nodeSpec = buttonFace(name, caption, { ...rest, skin, size });
  const [text] = nodeSpec.children!;
  const isNarrow = size[0] < 200;
  const icon = isNarrow ? 34 : 42;
  const style = { size: isNarrow ? 24 : 28, color: 0xffffff, outline: 3.6, outlineColor: getButtonStyle(skin).outline };
  const price = row('costNode', { background: 'pill/faint', size: [0, 40], padding: [8, 0], gap: 4, active: false }, [
    sprite('costIcon', '', { size: [icon, icon] }),
    label('costNum', '', { style }),
  ]);
  const face = column('face', { at: [0, 6], gap: -2 }, [price, { ...text, size: [getMaxCaptionWidth(size[0]), 46] }]);
  return bindComponent(
    { ...nodeSpec, children: [face] },
    'ColorCostBtnComponent',
    { costNode: 'Node', costIcon: 'GameSprite', costNum: 'Label' },
    { ColorBtn: componentRef('GameSprite', name), label: componentRef('Label', 'text') },
  );
}

/** Buttons side by side. If some are hidden, the others stay centred. */
export const buttonRow = (buttons: NodeSpec[], options: LineOptions = {}): NodeSpec =>
  row('buttons', { gap: 36, ...options }, buttons);
