import { at } from '../core';
import { centeredPicture, type Picture, picture, stretchedPicture } from '../picture';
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
  // Icons of the toys. Each toy fills its picture, whatever its real size is.
  ...Object.entries(toys.TOY_ICONS).map(([name, stickerName]) =>
    centeredPicture(`shuzhi/toy/${name}`, 280, 280, sticker(stickerName, 250, 8)),
  ),

  picture(uiPath('portrait'), 580, 208, toys.portraitWall(580, 208, 106)),
  picture(uiPath('playroom'), 632, 236, toys.toyRoom(632, 236)),
  picture(uiPath('sewing'), 580, 236, toys.sewingTable(580, 236)),
  centeredPicture(uiPath('dream'), 320, 170, toys.thoughtBubble()),
  centeredPicture(uiPath('patch'), 164, 84, toys.feltPatch(['#F6E3C0', '#E2BE84'], '#A0613D')),
  centeredPicture(uiPath('patch_next'), 164, 84, toys.feltPatch(['#FFF0A0', '#FFC24A'], '#C4601F')),
  centeredPicture(uiPath('heart'), 52, 52, toys.friendshipHeart()),
  ...QUALITY_BADGES.map(([name, colors, edge]) =>
    centeredPicture(uiPath(`hdxwj_img_${name}`), 132, 170, at(0, -14, toys.rosette(colors, edge))),
  ),
  stretchedPicture(uiPath('night'), [34, 34, 34, 34], toys.darkBackground),
  centeredPicture(uiPath('night_light'), 148, 148, toys.nightLight()),
  stretchedPicture(uiPath('certificate'), [50, 50, 50, 58], toys.certificate, [4, 40]),

  centeredPicture('toyMaker/ui/get/lid', 420, 220, at(0, 84, toys.upperBallHalf())),
  centeredPicture('toyMaker/ui/get/shell', 420, 220, at(0, -84, toys.lowerBallHalf())),
] satisfies Picture[];
