import { deed } from '../../tree/deed';

/** All have come on: the first round can begin. */
export const battleReady = deed('BattleReadyBtNodeVo', (board) => board.playBattleStart());

export const roundStart = deed<{ round: number }>('RoundStartBtNodeVo', (board, { round }) =>
  board.setBattleRound(round),
);

export const roundFinish = deed<{ round: number }>('RoundFinishBtNodeVo', (board, { round }) =>
  board.setBattleRound(round),
);

export const entityStart = deed<{ entityID: number }>('EntityStartBtNodeVo', (board, { entityID }) =>
  board.onEnitityBeiginAction(entityID),
);

/** A skill has been played: what its blows have not brought lands now. Those of the next skill are yet to come. */
export const skillDone = deed('BattleSkillPlayDoneBtNodeVo', (board, _data, _source, results) => {
  for (const result of results) if (result.skillId === results[0].skillId) board.executeRes(result);
});

/** Whatever no blow has brought lands now. */
export const entityEnd = deed<{ entityID: number }>('EntityEndBtNodeVo', (board, { entityID }, _source, results) => {
  // More results can follow from those that land.
  for (let i = 0; i < results.length; i++) board.executeRes(results[i]);
  board.onEnitityEndAction(entityID);
  board.focusEntites([]);
});

/** The report has been played. */
export const battleEnd = deed<{ flag: number; ext?: unknown }>('BattleEndBtNodeVo', (board) => board.onWillFinish());
