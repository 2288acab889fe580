import * as tree from '../catTower';
import { at, gradient, rect, svg } from '../core';
import { centered, onPage, type Picture, picture, tile } from '../picture';
import { cloud } from '../scenery';
import { sticker } from '../stickers';

const ui = (name: string) => `champion/ui/${name}`;
const main = (name: string) => ui(`mainView/${name}`);

const colors = Object.keys(tree.PLUSH) as tree.Plush[];

/** Climbing towers of the cats. */
export default onPage('champion', [
  tile(ui('sky'), 8, 320, rect(0, 0, 8, 320, 0, gradient(tree.SKY))),
  centered(ui('cloud'), 130, 80, at(0, 16, cloud())),
  tile(ui('hills'), 1080, 400, tree.hills(1080, 400)),

  picture(ui('post'), 48, 176, tree.post(176)),
  ...colors.flatMap((color) => [
    picture(ui(`board_${color}`), 536, 63, tree.board(536, color)),
    picture(ui(`fringe_${color}`), 536, 20, tree.fringe(536, color)),
    picture(ui(`den_${color}`), 213, 177, tree.catHouse(color)),
  ]),
  ...(['bulldog', 'shiba', 'corgi'] as const).map((breed, i) =>
    centered(ui(`sleeper${i}`), 170, 150, tree.sleeper(breed)),
  ),
  ...Object.entries(tree.HANGING_TOYS).map(([name, draw]) => ({
    path: ui(`dangler_${name}`),
    svg: svg(52, 90, draw(), -26, 0),
  })),
  centered(ui('yarn'), 72, 72, sticker('yarn', 58)),
  centered(ui('fish'), 76, 72, sticker('fish', 60)),

  picture(main('pata_img_weitongguan2'), 356, 54, tree.nameplate(false)),
  picture(main('pata_img_yitonguan2'), 356, 54, tree.nameplate(true)),
  centered(main('preview'), 62, 66, tree.magnifier()),
  picture(main('roof_fringe'), 504, 20, tree.fringe(504, 'grape')),
  picture(main('roof_board'), 504, 63, tree.board(504, 'grape')),
  picture(main('roof'), 412, 212, at(206, 206, tree.roof())),
  centered(main('pata_icon_baoxiangguan'), 100, 100, at(0, 20, tree.CHESTS.shut())),
  centered(main('pata_icon_baoxiangkai'), 100, 110, at(0, 22, tree.CHESTS.open())),
  centered(main('glow'), 200, 200, tree.glow(96)),
  picture(main('foot'), 640, 116, tree.foot(640)),
  picture(main('label'), 240, 58, tree.label()),
]) satisfies Picture[];
