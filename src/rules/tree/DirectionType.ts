/** A facing; it multiplies distances to the side, so that one tree serves both sides of the field. */
export enum DirectionType {
  Front = 1,
  Back = -1,
}
