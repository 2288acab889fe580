import { at } from '../core';
import { centered, type Picture, picture, stretched } from '../picture';
import { sticker } from '../stickers';
import * as toys from '../toys';

const ui = (name: string) => `toyMain/ui/${name}`;

/** Badges of a toy's quality, by file name. The game shows `xiyou` for all qualities without a badge of their own. */
const ROSETTES = [
  ['xiyou', ['#D6A4FF', '#8E3FCB'], '#F7B93A'],
  ['jingying', ['#FFD58A', '#F07F1C'], '#B4510F'],
  ['chuanshuo', ['#FF9C7D', '#D9262F'], '#8E1526'],
] as const;

export default [
  // Every toy has a file of its own and fills it, whatever its real size.
  ...Object.entries(toys.TOYS).map(([name, thing]) => centered(`shuzhi/toy/${name}`, 280, 280, sticker(thing, 250, 8))),

  picture(ui('portrait'), 580, 208, toys.portraitWall(580, 208, 106)),
  picture(ui('playroom'), 632, 236, toys.playroom(632, 236)),
  picture(ui('sewing'), 580, 236, toys.sewingTable(580, 236)),
  centered(ui('dream'), 320, 170, toys.dream()),
  centered(ui('patch'), 164, 84, toys.patch(['#F6E3C0', '#E2BE84'], '#A0613D')),
  centered(ui('patch_next'), 164, 84, toys.patch(['#FFF0A0', '#FFC24A'], '#C4601F')),
  centered(ui('heart'), 52, 52, toys.friendshipHeart()),
  ...ROSETTES.map(([name, colors, edge]) =>
    centered(ui(`hdxwj_img_${name}`), 132, 170, at(0, -14, toys.rosette(colors, edge))),
  ),
  stretched(ui('night'), [34, 34, 34, 34], toys.night),
  centered(ui('night_light'), 148, 148, toys.nightLight()),
  stretched(ui('certificate'), [50, 50, 50, 58], toys.certificate, [4, 40]),

  centered('toyMaker/ui/get/lid', 420, 220, at(0, 84, toys.lid())),
  centered('toyMaker/ui/get/shell', 420, 220, at(0, -84, toys.shell())),
] satisfies Picture[];
