import { asyncNode } from '../../behaviorTree/asyncNode';

/** Shows a line of the speaker until the player has read it. The speaker can play an animation meanwhile. */
export const dialogue = asyncNode<{ Line: number; Action?: string }>(
  'SDialogueBtNodeVo',
  (board, { Line, Action = '' }, done) => board.showDialogue(Line, [], Action, done),
);

/** Shows a line with answers. The chosen answer's line is stored under `Key`, where `hasText` can check it. */
export const choice = asyncNode<{ Line: number; Answers: readonly number[]; Key: string; Action?: string }>(
  'SOptBtNodeVo',
  (board, { Line, Answers, Key, Action = '' }, done) =>
    board.showDialogue(Line, Answers, Action, (answer) => {
      board.writeStringData(Key, String(answer));
      done();
    }),
);
