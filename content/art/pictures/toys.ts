import { at } from '../core';
import { centered, type Picture, picture, stretched } from '../picture';
import { sticker } from '../stickers';
import * as toys from '../toys';

const uiPath = (name: string) => `toyMain/ui/${name}`;

/** Badges of a toy's quality, by file name. The game shows `xiyou` for all qualities without a badge of their own. */
const QUALITY_BADGES = [
  ['xiyou', ['#D6A4FF', '#8E3FCB'], '#F7B93A'],
  ['jingying', ['#FFD58A', '#F07F1C'], '#B4510F'],
  ['chuanshuo', ['#FF9C7D', '#D9262F'], '#8E1526'],
] as const;

export default [
  // Every toy has a file of its own and fills it, whatever its real size.
  ...Object.entries(toys.TOYS).map(([name, stickerName]) =>
    centered(`shuzhi/toy/${name}`, 280, 280, sticker(stickerName, 250, 8)),
  ),

  picture(uiPath('portrait'), 580, 208, toys.portraitWall(580, 208, 106)),
  picture(uiPath('playroom'), 632, 236, toys.playroom(632, 236)),
  picture(uiPath('sewing'), 580, 236, toys.sewingTable(580, 236)),
  centered(uiPath('dream'), 320, 170, toys.dream()),
  centered(uiPath('patch'), 164, 84, toys.patch(['#F6E3C0', '#E2BE84'], '#A0613D')),
  centered(uiPath('patch_next'), 164, 84, toys.patch(['#FFF0A0', '#FFC24A'], '#C4601F')),
  centered(uiPath('heart'), 52, 52, toys.friendshipHeart()),
  ...QUALITY_BADGES.map(([name, colors, edge]) =>
    centered(uiPath(`hdxwj_img_${name}`), 132, 170, at(0, -14, toys.rosette(colors, edge))),
  ),
  stretched(uiPath('night'), [34, 34, 34, 34], toys.night),
  centered(uiPath('night_light'), 148, 148, toys.nightLight()),
  stretched(uiPath('certificate'), [50, 50, 50, 58], toys.certificate, [4, 40]),

  centered('toyMaker/ui/get/lid', 420, 220, at(0, 84, toys.lid())),
  centered('toyMaker/ui/get/shell', 420, 220, at(0, -84, toys.shell())),
] satisfies Picture[];
