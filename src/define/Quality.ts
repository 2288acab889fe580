import { ResPathUtils } from '#extension/resource/ResPathUtils';

type ByColor<T> = Readonly<Record<number, T>>;

/** Styles of item cells. Layouts store the numbers. */
export enum BaseItemType {
  Normal = 0,
  Plus = 1,
}

/** Colours 2 to 7 have a frame each, the others none. */
const frames = (name: string): ByColor<string> =>
  Array.from({ length: 9 }, (_, color) =>
    color >= 2 && color <= 7 ? ResPathUtils.getCommonTexturePath(`item_frame/${name}_${color - 1}`) : '',
  );

export const ITEM_COLOR_2_FRAME = frames('common_img_wppzk');
export const ITEM_COLOR_2_FRAME_PLUS = frames('common_img_newpinzhikuang');
/** Those of heroes. */
export const HERO_COLOR_2_FRAME = frames('common_img_pinzhikuang');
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

/** The colour behind the figure of what the player has. */
export const getHeroBgByColor = (color: number): string => HERO_BG[color] ?? HERO_BG[0];

/** What each quality is called, whatever has it. */
export const COLOR_CONFIG: ByColor<{ readonly qualityName: string }> = {
  1: { qualityName: '入门' },
  2: { qualityName: '见习' },
  3: { qualityName: '普通' },
  4: { qualityName: '稀有' },
  5: { qualityName: '精英' },
  6: { qualityName: '传说' },
  7: { qualityName: '传奇' },
};
