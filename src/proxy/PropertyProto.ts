/** Currencies: the code of a money entity. The player's money arrives as a list in this order, from 1 on. */
export enum EPropertyType_Property_Enum {
  EPropertyTypeDiamond = 1,
  EPropertyTypeGold = 2,
  EPropertyTypeDevote = 3,
}
