/** Which shop. */
export enum ShopType_Shop_Enum {
  ShopTypeRefresh = 1,
  ShopTypeGuild = 2,
  ShopTypeArena = 3,
  ShopTypeDecompose = 4,
  ShopTypeRaceGashapon = 5,
  ShopTypeExpedition = 6,
  ShopTypeHeroChallenge = 7,
  ShopTypeHeroSpirit = 8,
  ShopTypeNationalDay = 9,
  ShopTypeShare = 10,
  ShopTypeToyGash = 11,
}

/** How a shop's goods change. */
export enum ShopWorkType_Shop_Enum {
  /** They stay. */
  Common = 0,
  /** Some refreshes are free, further ones are bought. */
  FreeAndBuyRefresh = 1,
  /** Refreshes are bought. */
  NoneGridRefresh = 2,
  /** What other features leave behind. */
  Drop = 3,
}

/** How long a purchase limit lasts. */
export enum ShopBuyLimitType_Shop_Enum {
  Unlimit = 0,
  Daily = 1,
  Week = 2,
  Month = 3,
  Year = 4,
  Career = 5,
}
