/** Sort direction, used as the sign of a comparison. */
export enum SortType {
  Upper = 1,
  Lower = -1,
}
