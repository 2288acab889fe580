import type { ComponentTypes } from '#engine/layout/ComponentTypes';
import { component, componentRef, type NodeSpec, node, type Props, picture } from '#engine/layout/kit';
import { ResPathUtils } from '#extension/resource/ResPathUtils';
import { hidden, type NodeOptions, withComponents } from './tree';

/** Texts on light ground, on dark ground, and what marks something. */
export const ink = {
  text: 0x62351c,
  soft: 0x8a5432,
  stress: 0x1e645f,
  warning: 0xae351b,
  light: 0xfff6dc,
  lightSoft: 0xffe3b8,
  number: 0xfff2a6,
  outline: 0x3a1c12,
} as const;

/** What lists lie on: its colour at their upper edge, and at the lower one. */
export const grounds = {
  cream: [0xfff6e2, 0xfbe9c6],
  sheet: [0xfff9e8, 0xfae2b4],
  biscuit: [0xf4dcac, 0xf4dcac],
  band: [0x5a2e1c, 0x3a1c12],
  /** The lower part of `joyBackdrop`. */
  joy: [0x183a7d, 0x0f2353],
} as const;

/** Pictures that all features share may leave out their folder: "panel/card", but "mail/ui/letter" and "shuzhi/bone". */
const whole = (path: string): string =>
  path.includes('/ui/') || path.startsWith('shuzhi/') ? path : ResPathUtils.getCommonTexturePath(path);

/** A picture as the artist drew it, or stretched to a size. */
export const sprite = (
  name: string,
  path: string,
  spot: NodeOptions = {},
  props: Props<ComponentTypes['GameSprite']> = {},
): NodeSpec =>
  node(name, {
    ...spot,
    components: [
      component('GameSprite', {
        ...(path && { spriteFrame: picture(whole(path)) }),
        sizeMode: spot.size ? 'custom' : 'raw',
        ...props,
      }),
    ],
  });

/** Calls the player, and is off until its view shows it. `ground` names the picture that it sits on. */
export const redDot = (name: string, spot: Pick<NodeOptions, 'at'> = {}, ground?: string): NodeSpec => {
  const dot = component('RedDot', ground ? { ground: componentRef('GameSprite', ground) } : {});
  return hidden(withComponents(sprite(name, 'btn/red_dot', spot), dot));
};

/** A frame whose borders keep their size. */
export const frame = (name: string, path: string, spot: NodeOptions, children: NodeSpec[] = []): NodeSpec => ({
  ...sprite(name, path, spot, { type: 'sliced' }),
  children,
});

export interface TextStyle extends Props<ComponentTypes['Label']> {
  size?: number;
  /** Width of the outline that shows outside the letters. */
  outline?: number;
}

export interface LabelOptions extends NodeOptions {
  /** The text begins at its point, or ends there, instead of having its middle there. */
  align?: 'left' | 'right';
  style?: TextStyle;
}

/** One text. With a box it stays in it: it wraps where there is room for a second line, and shrinks when it is too long. */
export function label(name: string, text: string, options: LabelOptions = {}): NodeSpec {
  const { align, style = {}, ...spot } = options;
  const { size = 24, outline = 0, ...props } = style;
  const lineHeight = props.lineHeight ?? size * 1.25;
  const isParagraph = props.overflow === 'resize-height';
  return node(name, {
    ...(align && { anchor: [align === 'left' ? 0 : 1, 0.5] }),
    ...spot,
    components: [
      component('Label', {
        string: text,
        fontSize: size,
        color: ink.text,
        outlineWidth: outline,
        outlineColor: ink.outline,
        ...(align && { horizontalAlign: align }),
        ...(spot.size && { overflow: 'shrink', wrap: isParagraph || spot.size[1] >= 1.6 * lineHeight }),
        ...props,
      }),
    ],
  });
}

/** A text as high as its lines, which begin at the left. */
export const paragraph = (name: string, width: number, { style, ...spot }: LabelOptions = {}): NodeSpec =>
  label(name, '', {
    size: [width, 40],
    ...spot,
    style: { overflow: 'resize-height', horizontalAlign: 'left', lineHeight: 36, ...style },
  });

/** A text with markup; without a width it has one line. */
export const richText = (
  name: string,
  width = 0,
  spot: NodeOptions & { style?: Props<ComponentTypes['RichText']> } = {},
): NodeSpec => {
  const { style, ...place } = spot;
  return node(name, {
    ...place,
    components: [component('RichText', { maxWidth: width, fontSize: 24, color: ink.text, lineHeight: 36, ...style })],
  });
};
