import { errand } from '../../tree/errand';

/** Interludes: the fight waits until the screen has shown them. */

export const bossDesc = errand<{ code: number }>('BattleBossDescBtNodeVo', (board, { code }, done) =>
  board.playInterlude({ kind: 'bossDesc', code }, done),
);

export const bossTip = errand<{ animation: string }>('BattleBossTipBtNodeVo', (board, { animation }, done) =>
  board.playInterlude({ kind: 'bossTip', animation }, done),
);

export const story = errand<{ id: number }>('BattleStoryBtNodeVo', (board, { id }, done) =>
  board.playInterlude({ kind: 'story', id }, done),
);
