/** Currencies: the codes of money entities. The player's money is sent as a list in this order. */
export enum EPropertyType_Property_Enum {
  EPropertyTypeDiamond = 1,
  EPropertyTypeGold = 2,
  EPropertyTypeDevote = 3,
}
