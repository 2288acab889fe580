/** What the art of a unit shows. */
export enum AvatarType {
  Character = 0,
  Building = 1,
  Spirit = 2,
}
