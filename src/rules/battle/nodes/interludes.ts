import { asyncNode } from '../../behaviorTree/asyncNode';

/** Nodes that pause the fight while the screen shows something: a boss's introduction, a warning or a story. */

export const bossDesc = asyncNode<{ code: number }>('BattleBossDescBtNodeVo', (board, { code }, done) =>
  board.playInterlude({ kind: 'bossDesc', code }, done),
);

export const bossTip = asyncNode<{ animation: string }>('BattleBossTipBtNodeVo', (board, { animation }, done) =>
  board.playInterlude({ kind: 'bossTip', animation }, done),
);

export const story = asyncNode<{ id: number }>('BattleStoryBtNodeVo', (board, { id }, done) =>
  board.playInterlude({ kind: 'story', id }, done),
);
