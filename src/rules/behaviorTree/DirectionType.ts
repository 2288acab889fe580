/**
 * Direction that a unit faces. Horizontal distances are multiplied by it, so that one tree works for both sides of the
 * field.
 */
export enum DirectionType {
  Front = 1,
  Back = -1,
}
