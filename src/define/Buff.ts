/** Where on a unit the mark of a buff hangs. */
export enum BuffPlace {
  Head = 1,
  Body = 2,
  Feet = 3,
}
