/** Item code of the voucher. Each voucher pays 1 yuan of the price of a gift. */
export const VOUCHER_CODE = 34_800_001;

/** A product that the publisher sells, as its service lists it. */
export interface Goods {
  readonly id: number;
  /** Price in yuan. */
  readonly price: number;
  /**
   * Number of diamonds or vouchers that the player gets. Gifts don't have this field, because their content is listed
   * in the tables.
   */
  readonly diamond?: number;
  /** Number of extra vouchers that the player gets with each purchase. */
  readonly give?: number;
}

/**
 * Products with diamonds. The highest price is first, because the index selects the picture. The first purchase of a
 * product gives twice as many diamonds.
 */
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

/**
 * Returns the product id of gifts with this price. All gifts with the same price share this id, so an order must also
 * name the gift.
 */
export const getGiftProductId = (price: (typeof GIFT_PRICES)[number]): number => 2000 + price;

export const GOODS: readonly Goods[] = [
  ...DIAMOND_GOODS,
  ...VOUCHER_GOODS,
  ...GIFT_PRICES.map((price) => ({ id: getGiftProductId(price), price })),
];

export const findGoods = (id: number): Goods | undefined => GOODS.find((goods) => goods.id === id);

const isListed = (goods: Goods, list: readonly Goods[]): boolean => list.some(({ id }) => id === goods.id);

/** Name of the product in the payment dialog. */
export const productNameOf = (goods: Goods): string =>
  isListed(goods, DIAMOND_GOODS)
    ? `${goods.diamond}钻石`
    : isListed(goods, VOUCHER_GOODS)
      ? `${goods.diamond}代金券`
      : `${goods.price}元礼包`;
