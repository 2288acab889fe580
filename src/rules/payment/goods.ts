/** The code of 代金券: each pays 1元 of a gift. */
export const VOUCHER = 34_800_001;

/** What the publisher sells, as its service lists it. */
export interface Goods {
  readonly id: number;
  /** 元 */
  readonly price: number;
  /** How many diamonds or 代金券 it brings; gifts bring what their own rows say. */
  readonly diamond?: number;
  /** So much more each time. */
  readonly give?: number;
}

/** The dearest come first: their place chooses the picture. The first time brings twice as many. */
export const DIAMOND_GOODS: readonly Goods[] = [
  { id: 1006, price: 648, diamond: 6480 },
  { id: 1005, price: 328, diamond: 3280 },
  { id: 1004, price: 198, diamond: 1980 },
  { id: 1003, price: 98, diamond: 980 },
  { id: 1002, price: 30, diamond: 300 },
  { id: 1001, price: 6, diamond: 60 },
];

export const VOUCHER_GOODS: readonly Goods[] = [
  { id: 1013, price: 328, diamond: 328, give: 20 },
  { id: 1012, price: 98, diamond: 98, give: 5 },
  { id: 1011, price: 30, diamond: 30, give: 1 },
];

const GIFT_PRICES = [1, 3, 6, 12, 18, 30, 45, 68, 98, 128, 198, 328] as const;

/** All gifts of a price are the same goods: which gift it is, the order says. */
export const giftOf = (price: (typeof GIFT_PRICES)[number]): number => 2000 + price;

export const GOODS: readonly Goods[] = [
  ...DIAMOND_GOODS,
  ...VOUCHER_GOODS,
  ...GIFT_PRICES.map((price) => ({ id: giftOf(price), price })),
];

export const findGoods = (id: number): Goods | undefined => GOODS.find((goods) => goods.id === id);

const isIn = (goods: Goods, list: readonly Goods[]): boolean => list.some(({ id }) => id === goods.id);

/** What it is called where it is paid for. */
export const nameOf = (goods: Goods): string =>
  isIn(goods, DIAMOND_GOODS)
    ? `${goods.diamond}钻石`
    : isIn(goods, VOUCHER_GOODS)
      ? `${goods.diamond}代金券`
      : `${goods.price}元礼包`;
