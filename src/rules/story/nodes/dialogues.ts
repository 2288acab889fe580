import { errand } from '../../tree/errand';

/** The speaker says a line, and the player reads it. Who likes can do something meanwhile. */
export const dialogue = errand<{ Line: number; Action?: string }>(
  'SDialogueBtNodeVo',
  (board, { Line, Action = '' }, done) => board.showDialogue(Line, [], Action, done),
);

/** A line that the player answers. The answer's line is kept under the key, where `hasText` finds it. */
export const choice = errand<{ Line: number; Answers: readonly number[]; Key: string; Action?: string }>(
  'SOptBtNodeVo',
  (board, { Line, Answers, Key, Action = '' }, done) =>
    board.showDialogue(Line, Answers, Action, (answer) => {
      board.writeStringData(Key, String(answer));
      done();
    }),
);
