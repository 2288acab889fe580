import { at } from '../core';
import * as drive from '../drive';
import { centered, onPage, type Picture, picture } from '../picture';
import * as submarine from '../submarine';

const wheel = (name: string) => `activity/ui/luckyTable/${name}`;
const treasure = (name: string) => `activity/ui/22/${name}`;

/** Extra height above the scenes for tall screens. */
const ABOVE = 300;

export default [
  ...onPage('drive', [
    picture(wheel('desert'), 720, 1290 + ABOVE, at(0, ABOVE, drive.desert(ABOVE))),
    centered(wheel('road'), 420, 440, at(0, 84, drive.road())),
    centered(wheel('hydrant'), 220, 250, at(0, -10, drive.hydrant())),
    centered(wheel('car'), 210, 110, at(0, 48, drive.car())),
    centered(wheel('driver'), 160, 210, at(0, 70, drive.driver())),
    centered(wheel('scarf'), 80, 50, at(28, 18, drive.scarf())),
    centered(wheel('dust'), 90, 44, at(22, 4, drive.dust())),
    centered(wheel('auto/fcdc_img_jiantou1'), 44, 34, drive.arrow(true)),
    centered(wheel('auto/fcdc_img_jiantou2'), 44, 34, drive.arrow(false)),
  ]),
  ...onPage('submarine', [
    picture(treasure('sea'), 720, 1010 + ABOVE, at(0, ABOVE, submarine.sea(ABOVE))),
    ...[1, 2, 3, 4, 5, 6, 7].map((quality) =>
      centered(treasure(`shell${quality}`), 124, 124, at(0, 2, submarine.shell(quality))),
    ),
    centered(treasure('found'), 136, 136, at(0, 2, submarine.shellRing())),
    centered(treasure('boat'), 310, 260, at(-4, 30, submarine.boat())),
    centered(treasure('propeller'), 40, 146, submarine.propeller()),
    picture(treasure('beam'), 320, 156, at(0, 78, submarine.beam(300))),
    centered(treasure('bubbles'), 74, 110, at(0, -8, submarine.bubbles())),
    centered(treasure('starfish'), 146, 146, submarine.starfish()),
  ]),
] satisfies Picture[];
