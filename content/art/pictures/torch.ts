import { ellipse, INK, svg } from '../core';
import { centeredPicture, picture, placeOnPage, tiledPicture } from '../picture';
import {
  FLAME_HEIGHT,
  flameDog,
  lickingTongue,
  NOTCH_DISTANCE,
  stickPiece,
  TORCH_KINDS,
  torchClearing,
  torchHandle,
} from '../torches';

const uiPath = (name: string) => `hangup/ui/torch/${name}`;

/**
 * Pictures of the torches and of the clearing where they stand. The numbers in the file names are the codes of the
 * torches.
 */
export default placeOnPage('torch', [
  picture(uiPath('camp'), 636, 494, torchClearing(636, 494)),
  ...TORCH_KINDS.flatMap((kind, i) => [
    { path: uiPath(`flame_${i + 1}`), svg: svg(280, 300, flameDog(kind), -140, -276) },
    { path: uiPath(`handle_${i + 1}`), svg: svg(110, 190, torchHandle(kind), -55, -FLAME_HEIGHT - 20) },
    tiledPicture(uiPath(`stick_${i + 1}`), NOTCH_DISTANCE, 30, stickPiece(kind)),
  ]),
  centeredPicture(uiPath('tongue'), 100, 60, lickingTongue()),
  centeredPicture(uiPath('shadow'), 80, 20, ellipse(0, 0, 38, 8, INK, { opacity: 0.35 })),
]);
