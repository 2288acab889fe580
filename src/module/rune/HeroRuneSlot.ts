/** Slot of one of the player's heroes, in a battle team if `teamId` is set. */
export interface HeroRuneSlot {
  readonly heroUuid: string;
  readonly pos: number;
  readonly teamId?: number;
}
