import * as tree from '../catTower';
import { at, gradient, rect, svg } from '../core';
import { centeredPicture, type Picture, picture, placeOnPage, tiledPicture } from '../picture';
import { cloud } from '../scenery';
import { sticker } from '../stickers';

const uiPath = (name: string) => `champion/ui/${name}`;
const mainViewPath = (name: string) => uiPath(`mainView/${name}`);

const COLORS = Object.keys(tree.PLUSH_COLORS) as tree.PlushColor[];

/** Pictures of the towers that the cats climb. */
export default placeOnPage('champion', [
  tiledPicture(uiPath('sky'), 8, 320, rect(0, 0, 8, 320, 0, gradient(tree.SKY))),
  centeredPicture(uiPath('cloud'), 130, 80, at(0, 16, cloud())),
  tiledPicture(uiPath('hills'), 1080, 400, tree.hills(1080, 400)),

  picture(uiPath('post'), 48, 176, tree.scratchingPost(176)),
  ...COLORS.flatMap((color) => [
    picture(uiPath(`board_${color}`), 536, 63, tree.board(536, color)),
    picture(uiPath(`fringe_${color}`), 536, 20, tree.fringe(536, color)),
    picture(uiPath(`den_${color}`), 213, 177, tree.catHouse(color)),
  ]),
  ...(['bulldog', 'shiba', 'corgi'] as const).map((breed, i) =>
    centeredPicture(uiPath(`sleeper${i}`), 170, 150, tree.sleepingDog(breed)),
  ),
  ...Object.entries(tree.HANGING_TOYS).map(([name, draw]) => ({
    path: uiPath(`dangler_${name}`),
    svg: svg(52, 90, draw(), -26, 0),
  })),
  centeredPicture(uiPath('yarn'), 72, 72, sticker('yarn', 58)),
  centeredPicture(uiPath('fish'), 76, 72, sticker('fish', 60)),

  picture(mainViewPath('pata_img_weitongguan2'), 356, 54, tree.nameplate(false)),
  picture(mainViewPath('pata_img_yitonguan2'), 356, 54, tree.nameplate(true)),
  centeredPicture(mainViewPath('preview'), 62, 66, tree.magnifier()),
  picture(mainViewPath('roof_fringe'), 504, 20, tree.fringe(504, 'grape')),
  picture(mainViewPath('roof_board'), 504, 63, tree.board(504, 'grape')),
  picture(mainViewPath('roof'), 412, 212, at(206, 206, tree.roof())),
  centeredPicture(mainViewPath('pata_icon_baoxiangguan'), 100, 100, at(0, 20, tree.CHESTS.shut())),
  centeredPicture(mainViewPath('pata_icon_baoxiangkai'), 100, 110, at(0, 22, tree.CHESTS.open())),
  centeredPicture(mainViewPath('glow'), 200, 200, tree.chestGlow(96)),
  picture(mainViewPath('foot'), 640, 116, tree.towerBase(640)),
  picture(mainViewPath('label'), 240, 58, tree.towerLabel()),
]) satisfies Picture[];
