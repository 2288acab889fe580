/** Kind of unit that the art shows. */
export enum AvatarType {
  Character = 0,
  Building = 1,
  Spirit = 2,
}
