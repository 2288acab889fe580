/**
 * Numbers the tip colours from 0 and maps each to RGB; both yellows are equal.
 */
export enum EntranceTipColor {
  YellowTip1,
  YellowTip2,
  Gray,
  Blue,
}

export const TIP_COLORS: Readonly<Record<EntranceTipColor, number>> = {
  [EntranceTipColor.YellowTip1]: 0xe9d39d,
  [EntranceTipColor.YellowTip2]: 0xe9d39d,
  [EntranceTipColor.Gray]: 0x797979,
  [EntranceTipColor.Blue]: 0x3ff6cd,
};
