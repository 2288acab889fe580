/** The sign of a comparison. */
export enum SortType {
  Upper = 1,
  Lower = -1,
}
