import { asyncNode } from '../../behaviorTree/asyncNode';

// The nodes in this file pause the fight while the screen shows a boss's introduction, a warning or a story.

export const showBossIntroduction = asyncNode<{ code: number }>(
  'BattleBossDescBtNodeVo',
  (blackboard, { code }, done) => blackboard.playInterlude({ kind: 'bossDesc', code }, done),
);

export const showBossWarning = asyncNode<{ animation: string }>(
  'BattleBossTipBtNodeVo',
  (blackboard, { animation }, done) => blackboard.playInterlude({ kind: 'bossTip', animation }, done),
);

export const story = asyncNode<{ id: number }>('BattleStoryBtNodeVo', (blackboard, { id }, done) =>
  blackboard.playInterlude({ kind: 'story', id }, done),
);
