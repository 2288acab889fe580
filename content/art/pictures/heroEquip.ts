import { at, circle, gradient, ink, path, rect, stroke, svg } from '../core';
import { GRASS, liftedShield, recruit, trainingGround, YARD } from '../drillYard';
import { BRASS, QUALITIES } from '../palette';
import { centeredPicture, type Picture, placeOnPage, tiledPicture } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `heroEquip/ui/mainView/${name}`;

const GREY = '#8593A8';

/** Silhouette of the equipment that fits into an empty slot. */
const silhouetteOf = (outline: string) => path(outline, GREY, stroke(GREY, 4));

const trainingGroundPicture: Picture = {
  path: uiPath('yard'),
  svg: svg(YARD.width, YARD.above + YARD.below, trainingGround(), -YARD.width / 2, -YARD.above),
};

/** Brass corners for cells of equipped items. The rivets have the colour of the quality. */
function cellCorners(quality: number) {
  const plate =
    path('M-60 -30V-46a14 14 0 0 1 14 -14H-30L-34 -50H-44a6 6 0 0 0 -6 6V-34Z', gradient(BRASS), ink(3)) +
    circle(-48, -48, 5, QUALITIES[quality].frame[1], ink(2.4));
  return [0, 90, 180, 270].map((angle) => at(0, 0, plate, 1, angle)).join('');
}

const BEAR_OUTLINE =
  'M-30 -14a12 12 0 1 1 17 -13Q0 -32 13 -27a12 12 0 1 1 17 13Q36 2 24 12Q32 20 26 30Q18 36 12 30H-12Q-18 36 -26 30Q-32 20 -24 12Q-36 2 -30 -14Z';

export default [
  ...placeOnPage('heroEquip', [
    trainingGroundPicture,
    centeredPicture(uiPath('shield'), 420, 100, liftedShield()),
    centeredPicture(uiPath('recruit_left'), 150, 190, recruit(true)),
    centeredPicture(uiPath('recruit_right'), 160, 190, recruit(false)),
  ]),
  tiledPicture(uiPath('sky'), 8, 256, rect(0, 0, 8, 256, 0, gradient(['#43B4F2', '#9FE0FB', '#FFF0C6']))),
  tiledPicture(uiPath('grass'), 8, 8, rect(0, 0, 8, 8, 0, GRASS)),
  centeredPicture(uiPath('toy_icon_07'), 96, 96, silhouetteOf(BEAR_OUTLINE)),
  centeredPicture(
    uiPath('magical_icon_607'),
    96,
    96,
    silhouetteOf('M-26 10L-34 -20L-15 -6L0 -28L15 -6L34 -20L26 10ZM-26 16H26V25H-26Z'),
  ),
  ...[1, 2, 3, 4, 5, 6].map((quality) =>
    centeredPicture(`hero/ui/equipSpecialFrame/common_img_jskuang_${quality}`, 130, 130, cellCorners(quality)),
  ),
  centeredPicture('hero/ui/mainView/juese_img_wkf', 96, 96, at(0, 0, sticker('locked', 56))),
] satisfies Picture[];
