import { errand } from '../../tree/errand';

/** What a fight waits for while the screen shows it. */

export const bossDesc = errand<{ code: number }>('BattleBossDescBtNodeVo', (board, { code }, done) =>
  board.playInterlude({ kind: 'bossDesc', code }, done),
);

export const bossTip = errand<{ animation: string }>('BattleBossTipBtNodeVo', (board, { animation }, done) =>
  board.playInterlude({ kind: 'bossTip', animation }, done),
);

export const story = errand<{ id: number }>('BattleStoryBtNodeVo', (board, { id }, done) =>
  board.playInterlude({ kind: 'story', id }, done),
);
