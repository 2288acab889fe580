/**
 * Rune slot of one of the player's heroes. Heroes can wear different runes in each battle team; `teamId` selects the
 * team.
 */
export interface HeroRuneSlot {
  readonly heroUuid: string;
  readonly pos: number;
  readonly teamId?: number;
}
