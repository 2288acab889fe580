import { onPage, type Picture, picture, stretched } from '../picture';
import { board, GROUND, land, meadow, post, sign } from '../signpost';

const uiPath = (name: string) => `resources/ui/common/signpost/${name}`;

export default onPage('signpost', [
  stretched(uiPath('land'), [0, 20, 0, GROUND], (_, h) => land(h), [604, 64]),
  stretched(uiPath('post'), [0, 12, 0, 12], (_, h) => post(h), [32, 8]),
  stretched(uiPath('sign'), [20, 20, 20, 20], sign),
  picture(uiPath('board'), 520, 104, board(520, 104, true)),
  picture(uiPath('broken'), 520, 104, board(520, 104, false)),
  picture(uiPath('meadow'), 604, 160, meadow()),
]) satisfies Picture[];
