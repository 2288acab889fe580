import * as cellar from '../cellar';
import { at } from '../core';
import { centered, onPage, type Picture, picture } from '../picture';
import { mallet } from '../playThings';

const uiPath = (name: string) => `activity/ui/340/${name}`;

/** Extra wall for tall screens. */
const EXTRA_HEIGHT = 300;

export default onPage('cellar', [
  picture(uiPath('cellar'), 720, 1290 + EXTRA_HEIGHT, at(0, EXTRA_HEIGHT, cellar.cellar(EXTRA_HEIGHT))),
  picture(uiPath('shelves'), cellar.SHELF.width, cellar.SHELF.height, cellar.shelves(), 4),
  ...([1, 2, 3] as const).flatMap((kind) => {
    const colors = cellar.JAR_COLORS[kind];
    // The numbers in the file names run in the opposite direction: kind 3 has number 1.
    const fileNumber = 4 - kind;
    return [
      centered(uiPath(`auto/wsj_icon_guan${fileNumber}`), 104, 96, at(0, 44, cellar.jar(colors), 0.93)),
      centered(uiPath(`auto/wsj_icon_sui${fileNumber}`), 104, 96, at(0, 44, cellar.broken(colors), 0.93)),
      centered(uiPath(`peep${kind}`), 26, 26, cellar.openJarEye(colors)),
      centered(uiPath(`left${kind}`), 110, 110, at(0, 50, cellar.half(colors, -1), 0.93)),
      centered(uiPath(`right${kind}`), 110, 110, at(0, 50, cellar.half(colors, 1), 0.93)),
    ];
  }),
  centered(uiPath('glow'), 142, 142, cellar.glow()),
  centered(uiPath('dome'), 204, 196, at(0, 94, cellar.dome())),
  centered(uiPath('watchman'), 220, 220, at(-20, 104, cellar.watchman(), 0.88)),
  centered(uiPath('hatch'), 96, 76, at(0, 0, cellar.hatch())),
  picture(uiPath('den'), 592, 330, cellar.hideAndSeekScene(592, 330)),
  centered(uiPath('hideout'), 240, 180, at(0, 88, cellar.hideout(cellar.JAR_COLORS[1]), 2.2)),
  centered(uiPath('hideout_back'), 260, 150, at(0, 140, cellar.hideoutBack(cellar.JAR_COLORS[1]), 2.2)),
  centered(uiPath('mallet'), 110, 144, at(0, 48, mallet())),
]) satisfies Picture[];
