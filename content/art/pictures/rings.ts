import { at } from '../core';
import * as drive from '../drive';
import { centeredPicture, type Picture, picture, placeOnPage } from '../picture';
import * as submarine from '../submarine';
import { tallScene } from '../tallScene';

const luckyWheelPath = (name: string) => `activity/ui/luckyTable/${name}`;
const treasurePath = (name: string) => `activity/ui/22/${name}`;

export default [
  ...placeOnPage('drive', [
    tallScene(luckyWheelPath('desert'), 1290, drive.desert()),
    centeredPicture(luckyWheelPath('road'), 420, 440, at(0, 84, drive.road())),
    centeredPicture(luckyWheelPath('hydrant'), 220, 250, at(0, -10, drive.hydrant())),
    centeredPicture(luckyWheelPath('car'), 210, 110, at(0, 48, drive.car())),
    centeredPicture(luckyWheelPath('driver'), 160, 210, at(0, 70, drive.driver())),
    centeredPicture(luckyWheelPath('scarf'), 80, 50, at(28, 18, drive.scarf())),
    centeredPicture(luckyWheelPath('dust'), 90, 44, at(22, 4, drive.dust())),
    centeredPicture(luckyWheelPath('auto/fcdc_img_jiantou1'), 44, 34, drive.arrow(true)),
    centeredPicture(luckyWheelPath('auto/fcdc_img_jiantou2'), 44, 34, drive.arrow(false)),
  ]),
  ...placeOnPage('submarine', [
    tallScene(treasurePath('sea'), 1010, submarine.seaBackground()),
    ...[1, 2, 3, 4, 5, 6, 7].map((quality) =>
      centeredPicture(treasurePath(`shell${quality}`), 124, 124, at(0, 2, submarine.shell(quality))),
    ),
    centeredPicture(treasurePath('found'), 136, 136, at(0, 2, submarine.shellHighlight())),
    centeredPicture(treasurePath('boat'), 310, 260, at(-4, 30, submarine.submarine())),
    centeredPicture(treasurePath('propeller'), 40, 146, submarine.propeller()),
    picture(treasurePath('beam'), 320, 156, at(0, 78, submarine.searchBeam(300))),
    centeredPicture(treasurePath('bubbles'), 74, 110, at(0, -8, submarine.bubbles())),
    centeredPicture(treasurePath('starfish'), 146, 146, submarine.starfish()),
  ]),
] satisfies Picture[];
