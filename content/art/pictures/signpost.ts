import { type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { directionBoard, LAND_HEIGHT, leatherSign, meadow, signpostLandscape, signpostPole } from '../signpost';

const uiPath = (name: string) => `resources/ui/common/signpost/${name}`;

export default placeOnPage('signpost', [
  stretchedPicture(uiPath('land'), [0, 20, 0, LAND_HEIGHT], (_, h) => signpostLandscape(h), [604, 64]),
  stretchedPicture(uiPath('post'), [0, 12, 0, 12], (_, h) => signpostPole(h), [32, 8]),
  stretchedPicture(uiPath('sign'), [20, 20, 20, 20], leatherSign),
  picture(uiPath('board'), 520, 104, directionBoard(520, 104, true)),
  picture(uiPath('broken'), 520, 104, directionBoard(520, 104, false)),
  picture(uiPath('meadow'), 604, 160, meadow()),
]) satisfies Picture[];
