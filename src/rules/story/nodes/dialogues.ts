import { asyncNode } from '../../behaviorTree/asyncNode';

/** Shows what a character says until the player has read it. The character can play an animation meanwhile. */
export const dialogue = asyncNode<{ Line: number; Action?: string }>(
  'SDialogueBtNodeVo',
  (blackboard, { Line, Action = '' }, done) => blackboard.showDialogue(Line, [], Action, done),
);

/**
 * Shows what a character says, and lets the player choose an answer. The id of the answer is stored under `Key`, where
 * `hasText` can check it.
 */
export const choice = asyncNode<{ Line: number; Answers: readonly number[]; Key: string; Action?: string }>(
  'SOptBtNodeVo',
  (blackboard, { Line, Answers, Key, Action = '' }, done) =>
    blackboard.showDialogue(Line, Answers, Action, (answer) => {
      blackboard.writeStringData(Key, String(answer));
      done();
    }),
);
