/** The activities that other features name; each has a code. */
export enum EActivityType_Activity_Enum {
  HangUpGain = 1,
  CareerGift = 2,
  FirstRecharge = 3,
  HangUpSystemWarOrder = 5,
  SevenLoginDay = 12,
  CutDownTrees = 19,
  UserNameRecharge = 21,
  NoRechargeGift = 32,
  PassGift = 334,
  SmallGift = 341,
  Newfirstrecharge = 345,
  HitWatermelon = 2017,
}
