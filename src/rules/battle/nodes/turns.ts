import { instantNode } from '../../behaviorTree/instantNode';

/** Reports that all units have entered, so that the first round can begin. */
export const battleReady = instantNode('BattleReadyBtNodeVo', (blackboard) => blackboard.playBattleStart());

export const roundStart = instantNode<{ round: number }>('RoundStartBtNodeVo', (blackboard, { round }) =>
  blackboard.setBattleRound(round),
);

export const roundFinish = instantNode<{ round: number }>('RoundFinishBtNodeVo', (blackboard, { round }) =>
  blackboard.setBattleRound(round),
);

export const entityStart = instantNode<{ entityID: number }>('EntityStartBtNodeVo', (blackboard, { entityID }) =>
  blackboard.onEnitityBeiginAction(entityID),
);

/**
 * Applies the remaining results of the skill that was played. The results of the unit's next skill aren't applied yet.
 */
export const applySkillResults = instantNode('BattleSkillPlayDoneBtNodeVo', (blackboard, _data, _source, results) => {
  for (const result of results) if (result.skillId === results[0].skillId) blackboard.executeRes(result);
});

/** Applies all remaining results of a unit's turn, and then ends the turn. */
export const entityEnd = instantNode<{ entityID: number }>(
  'EntityEndBtNodeVo',
  (blackboard, { entityID }, _source, results) => {
    // The length is read again in each step, because applying a result can add new ones to the list.
    for (let i = 0; i < results.length; i++) blackboard.executeRes(results[i]);
    blackboard.onEnitityEndAction(entityID);
    blackboard.focusEntites([]);
  },
);

/** Reports that the whole fight has been played. */
export const battleEnd = instantNode<{ flag: number; ext?: unknown }>('BattleEndBtNodeVo', (blackboard) =>
  blackboard.onWillFinish(),
);
