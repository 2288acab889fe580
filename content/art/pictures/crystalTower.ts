import { at, path, stroke } from '../core';
import { cave, neighbours } from '../crystalCave';
import { centered, onPage, type Picture, picture } from '../picture';

const ui = (name: string) => `crystalTower/ui/${name}`;

/** Extra cave wall for tall screens. */
const ABOVE = 300;

export default onPage('crystalTower', [
  picture(ui('cave'), 720, 860 + ABOVE, at(0, ABOVE, cave(ABOVE))),
  centered(ui('arrow'), 36, 36, path('M-15 -5H0V-14L16 0L0 14V5H-15Z', '#fff', stroke('#174A85', 3))),
  centered(ui('neighbours'), 460, 360, at(0, 150, neighbours())),
]) satisfies Picture[];
