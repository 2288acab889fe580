import { asyncNode } from '../../behaviorTree/asyncNode';

/** Shows a line of the speaker until the player has read it. The speaker can play an animation meanwhile. */
export const dialogue = asyncNode<{ Line: number; Action?: string }>(
  'SDialogueBtNodeVo',
  (blackboard, { Line, Action = '' }, done) => blackboard.showDialogue(Line, [], Action, done),
);

/** Shows a line with answers. The chosen answer's line is stored under `Key`, where `hasText` can check it. */
export const choice = asyncNode<{ Line: number; Answers: readonly number[]; Key: string; Action?: string }>(
  'SOptBtNodeVo',
  (blackboard, { Line, Answers, Key, Action = '' }, done) =>
    blackboard.showDialogue(Line, Answers, Action, (answer) => {
      blackboard.writeStringData(Key, String(answer));
      done();
    }),
);
