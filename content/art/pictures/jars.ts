import { toyHammer } from '../boardGamePieces';
import * as cellar from '../cellar';
import { at } from '../core';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import { tallScene } from '../tallScene';

const uiPath = (name: string) => `activity/ui/340/${name}`;

export default placeOnPage('cellar', [
  tallScene(uiPath('cellar'), 1290, cellar.cellar()),
  picture(uiPath('shelves'), cellar.SHELF.width, cellar.SHELF.height, cellar.shelves(), 4),
  ...([1, 2, 3] as const).flatMap((kind) => {
    const colors = cellar.JAR_COLORS[kind];
    // Number in the file name of a kind of jar. The files are numbered in opposite order: kind 3 has file number 1.
    const fileNumber = 4 - kind;
    return [
      centeredPicture(uiPath(`auto/wsj_icon_guan${fileNumber}`), 104, 96, at(0, 44, cellar.jar(colors), 0.93)),
      centeredPicture(uiPath(`auto/wsj_icon_sui${fileNumber}`), 104, 96, at(0, 44, cellar.jarShards(colors), 0.93)),
      centeredPicture(uiPath(`peep${kind}`), 26, 26, cellar.openJarEye(colors)),
      centeredPicture(uiPath(`left${kind}`), 110, 110, at(0, 50, cellar.jarHalf(colors, -1), 0.93)),
      centeredPicture(uiPath(`right${kind}`), 110, 110, at(0, 50, cellar.jarHalf(colors, 1), 0.93)),
    ];
  }),
  centeredPicture(uiPath('glow'), 142, 142, cellar.jarGlow()),
  centeredPicture(uiPath('dome'), 204, 196, at(0, 94, cellar.dome())),
  centeredPicture(uiPath('watchman'), 220, 220, at(-20, 104, cellar.watchman(), 0.88)),
  centeredPicture(uiPath('hatch'), 96, 76, at(0, 0, cellar.hatch())),
  picture(uiPath('den'), 592, 330, cellar.hideAndSeekScene(592, 330)),
  centeredPicture(uiPath('hideout'), 240, 180, at(0, 88, cellar.hideoutFront(cellar.JAR_COLORS[1]), 2.2)),
  centeredPicture(uiPath('hideout_back'), 260, 150, at(0, 140, cellar.hideoutBack(cellar.JAR_COLORS[1]), 2.2)),
  centeredPicture(uiPath('mallet'), 110, 144, at(0, 48, toyHammer())),
]) satisfies Picture[];
