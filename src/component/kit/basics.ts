import { node, type Props, part, picture, type Tree } from '#engine/layout/kit';
import type { Parts } from '#engine/layout/Parts';
import { ResPathUtils } from '#extension/resource/ResPathUtils';

/** Where a node stands and how it looks. */
export type Spot = Omit<Tree, 'name' | 'children' | 'parts'>;

/** Where the pictures lie that all features share. */
export const common = ResPathUtils.getCommonTexturePath('');

/** Texts on light ground, on dark ground, and what marks something. */
export const ink = {
  text: 0x62351c,
  soft: 0xa66c46,
  stress: 0x277671,
  warning: 0xd44c31,
  light: 0xfff6dc,
  lightSoft: 0xffe3b8,
  number: 0xfff2a6,
  outline: 0x3a1c12,
} as const;

/** A picture as the artist drew it, or stretched to a size. */
export const sprite = (name: string, path: string, spot: Spot = {}, props: Props<Parts['GameSprite']> = {}): Tree =>
  node(name, {
    ...spot,
    parts: [
      part('GameSprite', {
        ...(path && { spriteFrame: picture(path.replace(/\.png$/, '')) }),
        sizeMode: spot.size ? 'custom' : 'raw',
        ...props,
      }),
    ],
  });

/** A frame whose borders keep their size; `path` may leave out the folder that frames lie in. */
export const frame = (name: string, path: string, spot: Spot, children: Tree[] = []): Tree => ({
  ...sprite(name, path.includes('/ui/') ? path : common + path, spot, { type: 'sliced' }),
  children,
});

export interface TextStyle extends Props<Parts['Label']> {
  size?: number;
  /** Width of the outline that shows outside the letters. */
  outline?: number;
}

/** One text. With a box it stays in it: it wraps, and shrinks when it is too long. */
export function label(name: string, text: string, spot: Spot & { style?: TextStyle } = {}): Tree {
  const { style = {}, ...place } = spot;
  const { size = 24, outline = 0, ...props } = style;
  const look = { string: text, fontSize: size, color: ink.text, outlineWidth: outline, outlineColor: ink.outline };
  return node(name, {
    ...place,
    parts: [part('Label', { ...look, ...(place.size && { overflow: 'shrink' as const }), ...props })],
  });
}

export const richText = (name: string, width: number, spot: Spot & { style?: Props<Parts['RichText']> } = {}): Tree => {
  const { style, ...place } = spot;
  return node(name, {
    anchor: [0, 1],
    ...place,
    parts: [part('RichText', { maxWidth: width, fontSize: 24, color: ink.text, lineHeight: 36, ...style })],
  });
};

const buttonSkins = {
  yellow: { path: 'huangse', outline: 0x8a3d0c },
  green: { path: 'lv', outline: 0x235c1f },
  blue: { path: 'lanse', outline: 0x174a85 },
  purple: { path: 'zise', outline: 0x4a2089 },
  red: { path: 'hongse', outline: 0x8a1e14 },
  grey: { path: 'huise', outline: 0x5e5751 },
  brown: { path: 'zongse', outline: 0x4a2517 },
} as const;

const smallSkins = { yellow: 'huang', green: 'lv', blue: 'lan', purple: 'zi', red: 'hong', grey: 'hui', brown: '' };

export type ButtonSkin = keyof typeof buttonSkins;

/** The picture of a button, and the rim of its letters. */
export const buttonLook = (skin: ButtonSkin, isSmall = false): { path: string; outline: number } => ({
  path: `btn/common_btn_${isSmall ? `xiaoanniu${smallSkins[skin]}` : buttonSkins[skin].path}`,
  outline: buttonSkins[skin].outline,
});

/** Words of two Chinese letters get a blank between them. */
export const spaced = (text: string): string => (/^\p{Script=Han}{2}$/u.test(text) ? `${text[0]} ${text[1]}` : text);

/** A button of the usual size; the caption's node is called "text". */
export function button(name: string, caption: string, spot: Spot & { skin?: ButtonSkin } = {}): Tree {
  const { skin = 'yellow', size = [216, 84], ...place } = spot;
  const isSmall = size[1] < 70;
  const { path, outline } = buttonLook(skin, isSmall);
  const style = {
    size: isSmall ? 25 : size[1] > 84 ? 38 : 32,
    outline: isSmall ? 3.4 : 4,
    outlineColor: outline,
    color: 0xffffff,
  };
  // The lip below the face is part of the button, but not of where the caption stands.
  const face = label('text', spaced(caption), { at: [0, 4], size: [size[0] - 28, size[1] - 20], style });
  const tree = frame(name, path, { ...place, size }, [face]);
  return { ...tree, parts: [...tree.parts!, part('GameButton')] };
}

/** A button whose view shows with its `GrayEffect` that a tap does nothing now. */
export const greyable = (tree: Tree): Tree => ({
  ...tree,
  parts: [...(tree.parts ?? []), part('GrayEffect', { enabled: false })],
});

/** A picture that can be tapped. */
export function iconButton(name: string, path: string, spot: Spot = {}): Tree {
  const tree = sprite(name, path.includes('/ui/') || path.startsWith('shuzhi/') ? path : common + path, spot);
  return { ...tree, parts: [...tree.parts!, part('GameButton')] };
}

/** Spreads a node over its parent, or keeps it at the named edges. */
export const pinned = (tree: Tree, edges: Props<Parts['Widget']>): Tree => ({
  ...tree,
  parts: [...(tree.parts ?? []), part('Widget', edges)],
});

export const everywhere = { top: 0, bottom: 0, left: 0, right: 0 } as const;
