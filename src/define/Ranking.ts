/** The medals of the first three places. */
export const rankMapToImg: Readonly<Record<number, string>> = {
  1: 'rank/ui/rank/phb_img_diyiming',
  2: 'rank/ui/rank/phb_img_dierming',
  3: 'rank/ui/rank/phb_img_disanming',
};

export const GUILD_INSTANCE_SCORE: Readonly<Record<number, string>> = { 1: 'SS', 2: 'S', 3: 'A', 4: 'B', 5: 'C' };
