/** A slot of one of the player's heroes, beside the battle teams or in one of them. */
export interface RunePlace {
  readonly heroUuid: string;
  readonly pos: number;
  readonly teamId?: number;
}
