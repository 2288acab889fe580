import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, componentRef, type NodeSpec, node, type Props, picture } from '#engine/layout/kit';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { hidden, type NodeOptions, withComponents } from './nodeHelpers';

/** Colours of texts. The first four are for light backgrounds, the next three for dark ones. */
export const TEXT_COLORS = {
  text: 0x62351c,
  soft: 0x8a5432,
  stress: 0x1e645f,
  warning: 0xae351b,
  light: 0xfff6dc,
  lightSoft: 0xffe3b8,
  number: 0xfff2a6,
  outline: 0x3a1c12,
} as const;

/** Background colours of lists, at their upper and their lower edge. */
export const LIST_BACKGROUND_COLORS = {
  cream: [0xfff6e2, 0xfbe9c6],
  sheet: [0xfff9e8, 0xfae2b4],
  biscuit: [0xf4dcac, 0xf4dcac],
  band: [0x5a2e1c, 0x3a1c12],
  /** For lists in front of the lower part of `celebrationBackdrop`. */
  joy: [0x183a7d, 0x0f2353],
} as const;

/**
 * Completes the path of a picture. Pictures shared by all features may omit their folder, like "panel/card"; others are
 * complete, like "mail/ui/letter" or "shuzhi/bone".
 */
const fullPicturePath = (path: string): string =>
  path.includes('/ui/') || path.startsWith('shuzhi/') ? path : ResPathUtils.getCommonTexturePath(path);

/** A picture in its original size, or stretched to `size`. */
export const sprite = (
  name: string,
  path: string,
  nodeOptions: NodeOptions = {},
  props: Props<ComponentTypes['GameSprite']> = {},
): NodeSpec =>
  node(name, {
    ...nodeOptions,
    components: [
      component('GameSprite', {
        ...(path && { spriteFrame: picture(fullPicturePath(path)) }),
        sizeMode: nodeOptions.size ? 'custom' : 'raw',
        ...props,
      }),
    ],
  });

/**
 * A red dot, hidden until its view shows it. `backgroundName` is the name of the button's sprite. On yellow buttons the
 * dot is smaller and isn't animated.
 */
export const redDot = (name: string, nodeOptions: Pick<NodeOptions, 'at'> = {}, backgroundName?: string): NodeSpec => {
  const dot = component('RedDot', backgroundName ? { host: componentRef('GameSprite', backgroundName) } : {});
  return hidden(withComponents(sprite(name, 'btn/red_dot', nodeOptions), dot));
};

/** A picture that is stretched to the node's size. Only its borders keep their thickness. */
export const frame = (name: string, path: string, nodeOptions: NodeOptions, children: NodeSpec[] = []): NodeSpec => ({
  ...sprite(name, path, nodeOptions, { type: 'sliced' }),
  children,
});

export interface TextStyle extends Props<ComponentTypes['Label']> {
  size?: number;
  /** Width of the text's outline, measured outwards from the edge of the letters. */
  outline?: number;
}

export interface LabelOptions extends NodeOptions {
  /** Side of the text that is at the node's position. By default, the text is centred there. */
  align?: 'left' | 'right';
  style?: TextStyle;
}

/**
 * A single text. If `size` is set, the text fits into it: it wraps if there is space for a second line, and shrinks if
 * it is too long.
 */
export function label(name: string, text: string, options: LabelOptions = {}): NodeSpec {
  const { align, style = {}, ...nodeOptions } = options;
  const { size = 24, outline = 0, ...props } = style;
  const lineHeight = props.lineHeight ?? size * 1.25;
  const isParagraph = props.overflow === 'resize-height';
  return node(name, {
    ...(align && { anchor: [align === 'left' ? 0 : 1, 0.5] }),
    ...nodeOptions,
    components: [
      component('Label', {
        string: text,
        fontSize: size,
        color: TEXT_COLORS.text,
        outlineWidth: outline,
        outlineColor: TEXT_COLORS.outline,
        ...(align && { horizontalAlign: align }),
        ...(nodeOptions.size && { overflow: 'shrink', wrap: isParagraph || nodeOptions.size[1] >= 1.6 * lineHeight }),
        ...props,
      }),
    ],
  });
}

/** A left-aligned text of the given width. The node's height adapts to the text. */
export const paragraph = (name: string, width: number, { style, ...nodeOptions }: LabelOptions = {}): NodeSpec =>
  label(name, '', {
    size: [width, 40],
    ...nodeOptions,
    style: { overflow: 'resize-height', horizontalAlign: 'left', lineHeight: 36, ...style },
  });

/** A text with markup. If `width` is 0, the text doesn't wrap. */
export const richText = (
  name: string,
  width = 0,
  nodeOptions: NodeOptions & { style?: Props<ComponentTypes['RichText']> } = {},
): NodeSpec => {
  const { style, ...otherOptions } = nodeOptions;
  return node(name, {
    ...otherOptions,
    components: [
      component('RichText', { maxWidth: width, fontSize: 24, color: TEXT_COLORS.text, lineHeight: 36, ...style }),
    ],
  });
};
