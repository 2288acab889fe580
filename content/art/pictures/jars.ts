import * as cellar from '../cellar';
import { at } from '../core';
import { centered, onPage, type Picture, picture } from '../picture';
import { mallet } from '../playThings';

const ui = (name: string) => `activity/ui/340/${name}`;

/** Extra wall for tall screens. */
const ABOVE = 300;

export default onPage('cellar', [
  picture(ui('cellar'), 720, 1290 + ABOVE, at(0, ABOVE, cellar.cellar(ABOVE))),
  picture(ui('shelves'), cellar.SHELF.width, cellar.SHELF.height, cellar.shelves(), 4),
  ...([1, 2, 3] as const).flatMap((kind) => {
    const clay = cellar.JAR_COLORS[kind];
    // The numbers in the file names run in the opposite direction: kind 3 has number 1.
    const place = 4 - kind;
    return [
      centered(ui(`auto/wsj_icon_guan${place}`), 104, 96, at(0, 44, cellar.jar(clay), 0.93)),
      centered(ui(`auto/wsj_icon_sui${place}`), 104, 96, at(0, 44, cellar.broken(clay), 0.93)),
      centered(ui(`peep${kind}`), 26, 26, cellar.openJarEye(clay)),
      centered(ui(`left${kind}`), 110, 110, at(0, 50, cellar.half(clay, -1), 0.93)),
      centered(ui(`right${kind}`), 110, 110, at(0, 50, cellar.half(clay, 1), 0.93)),
    ];
  }),
  centered(ui('glow'), 142, 142, cellar.glow()),
  centered(ui('dome'), 204, 196, at(0, 94, cellar.dome())),
  centered(ui('watchman'), 220, 220, at(-20, 104, cellar.watchman(), 0.88)),
  centered(ui('hatch'), 96, 76, at(0, 0, cellar.hatch())),
  picture(ui('den'), 592, 330, cellar.hideAndSeekScene(592, 330)),
  centered(ui('hideout'), 240, 180, at(0, 88, cellar.hideout(cellar.JAR_COLORS[1]), 2.2)),
  centered(ui('hideout_back'), 260, 150, at(0, 140, cellar.hideoutBack(cellar.JAR_COLORS[1]), 2.2)),
  centered(ui('mallet'), 110, 144, at(0, 48, mallet())),
]) satisfies Picture[];
