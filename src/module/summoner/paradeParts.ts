import { heroModel, sprite, type Tree } from '#component/kit';

/** The player's leader on his drum, before his pack: 636 wide and 478 high, its upper edge at 508. */
export const parade = (): Tree[] => [
  sprite('parade', 'summoner/ui/parade', { at: [0, 269] }),
  sprite('rank_left', 'summoner/ui/rank_left', { at: [-218, 140] }),
  sprite('rank_right', 'summoner/ui/rank_right', { at: [218, 140] }),
  sprite('drum', 'summoner/ui/drum', { at: [0, 92] }),
  heroModel('model', { at: [-3, 92], scale: 0.73 }),
];
