import { ResPathUtils } from '#extension/resource/ResPathUtils';

type ByColor<T> = Readonly<Record<number, T>>;

/** Styles of item cells. Layouts store the numeric values. */
export enum BaseItemType {
  Normal = 0,
  Plus = 1,
}

/** Paths of the frame pictures by colour. Only the colours 2 to 7 have a frame. */
const framePaths = (name: string): ByColor<string> =>
  Array.from({ length: 9 }, (_, color) =>
    color >= 2 && color <= 7 ? ResPathUtils.getCommonTexturePath(`item_frame/${name}_${color - 1}`) : '',
  );

export const ITEM_COLOR_2_FRAME = framePaths('common_img_wppzk');
export const ITEM_COLOR_2_FRAME_PLUS = framePaths('common_img_newpinzhikuang');
/** Frames of heroes. */
export const HERO_COLOR_2_FRAME = framePaths('common_img_pinzhikuang');
export const SHOP_ITEM_BG_FRAME_COLOR = ITEM_COLOR_2_FRAME_PLUS;

export const COLOR_2_FONT_COLOR: ByColor<string> = [
  '#ffffff',
  '#ffffff',
  '#a2c636',
  '#84cbe9',
  '#f788f0',
  '#f47a5e',
  '#ff6f77',
  '#fff498',
  '#e7ec74',
];

const HERO_BG: ByColor<string> = [
  '#C8D0DC',
  '#C8D0DC',
  '#82BB48',
  '#529DDC',
  '#A462D7',
  '#F0943C',
  '#DE4C50',
  '#A552A8',
];

/** Background colour of an owned hero, skin or toy. */
export const getHeroBgByColor = (color: number): string => HERO_BG[color] ?? HERO_BG[0];

/** Name of each quality, for all types of entities. */
export const COLOR_CONFIG: ByColor<{ readonly qualityName: string }> = {
  1: { qualityName: '入门' },
  2: { qualityName: '见习' },
  3: { qualityName: '普通' },
  4: { qualityName: '稀有' },
  5: { qualityName: '精英' },
  6: { qualityName: '传说' },
  7: { qualityName: '传奇' },
};
