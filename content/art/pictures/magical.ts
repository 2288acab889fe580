import { BABIES } from '../babies';
import { roundButtonFace } from '../boxes';
import { at, circle, gradient, ink, path, rect, stroke } from '../core';
import { label } from '../lettering';
import { paw, spikedOutline } from '../marks';
import { MOODS } from '../moods';
import * as nursery from '../nursery';
import * as nurses from '../nurses';
import { type GradientColors, RED } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `magical/ui/${name}`;

const roundIconButton = (name: string, icon: string, colors: readonly [string, string]) =>
  centeredPicture(
    uiPath(name),
    88,
    88,
    roundButtonFace(36, colors) +
      circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
      at(0, 0, sticker(icon, 46, 2.8)),
  );

/** Wax seal with a paw print. */
const waxSeal = (wax: GradientColors, printColor: string) =>
  path(spikedOutline(24, [32, 29]), gradient(wax), ink(4)) +
  circle(0, 0, 21, 'none', { ...stroke(printColor, 2.5), opacity: 0.5 }) +
  at(0, 1, paw(printColor), 0.8);

/** Pictures of the relics and of how they are fed. */
export default placeOnPage('magical/ui/nursery', [
  picture(uiPath('stage'), nursery.ROOM_SIZE.width, nursery.ROOM_SIZE.height, nursery.eveningSky()),
  ...[1, 2, 3, 4, 5, 6, 7].map((quality) =>
    stretchedPicture(uiPath(`back_${quality}`), [54, 54, 54, 54], (w, h) => nursery.chairBack(w, h, quality), [4, 40]),
  ),
  centeredPicture(uiPath('back_light'), 232, 218, nursery.chairLight()),
  centeredPicture(uiPath('legs'), 290, 130, at(0, 56, nursery.chairLegs())),
  centeredPicture(uiPath('arms'), 300, 96, nursery.chairArms()),
  centeredPicture(uiPath('tray'), 346, 84, at(0, -6, nursery.tray())),
  centeredPicture(uiPath('fist'), 52, 130, at(0, 38, nursery.fork())),
  centeredPicture(uiPath('bib'), 130, 80, at(0, -33, nursery.bib())),
  centeredPicture(uiPath('burp'), 124, 84, at(0, -6, nursery.burpBubble())),
  ...BABIES.map(([icon, drawing]) => centeredPicture(uiPath(`baby/${icon}`), 270, 270, drawing)),
  ...Object.entries(MOODS).map(([mood, drawing]) => centeredPicture(uiPath(`mood/${mood}`), 170, 170, drawing)),
  centeredPicture(uiPath('nurse'), 260, 260, at(0, 120, nurses.nurse())),
  centeredPicture(uiPath('spoon'), 260, 230, at(-90, 80, nurses.feedingArm())),
  centeredPicture(uiPath('ladle'), 290, 250, nurses.ladle()),
  centeredPicture(uiPath('apron'), 90, 96, at(-4, 48, nurses.apron())),
  centeredPicture(uiPath('envious'), 220, 280, at(0, 124, nurses.hungryOnlooker())),
  centeredPicture(uiPath('cloth'), 604, 268, at(-302, -134, nursery.tablecloth(604, 268))),
  centeredPicture(uiPath('teat'), 100, 60, nursery.teat()),
  centeredPicture(uiPath('auto/shenqi_img_quan1'), 96, 96, nursery.starRing(true)),
  centeredPicture(uiPath('auto/shenqi_img_quan2'), 96, 96, nursery.starRing(false)),
  centeredPicture(uiPath('auto/shenqi_img_jineng'), 48, 48, sticker('magic-wand', 36, 3)),
  centeredPicture(uiPath('selection'), 108, 108, nursery.selectionRing()),
  centeredPicture(uiPath('seal'), 76, 76, waxSeal(['#F0705C', '#C03A34'], '#FFD9C0')),
  centeredPicture(
    uiPath('seal_chosen'),
    96,
    96,
    circle(0, 0, 42, '#FFF07A', { opacity: 0.8 }) + waxSeal(['#FFE36A', '#F7A823'], '#8E4A12'),
  ),
  centeredPicture(
    uiPath('best'),
    84,
    40,
    rect(-39, -17, 78, 34, 17, gradient(RED), ink(3.4)) + at(0, 0, label('推荐', 23, '#FFF6DC', '#6E1710')),
  ),
  centeredPicture(uiPath('garland'), 122, 12, nursery.starConnector()),
  roundIconButton('reset', 'counterclockwise-arrows-button', ['#8FDCFF', '#3D9BE6']),
  roundIconButton('help', 'open-book', ['#3CBBAE', '#1B7F7A']),
  centeredPicture(uiPath('tab_feed'), 80, 80, sticker('fork-and-knife', 54)),
  centeredPicture(uiPath('tab_star'), 80, 80, sticker('star', 54)),
  centeredPicture(uiPath('tab_engrave'), 80, 80, sticker('magic-wand', 54)),
]) satisfies Picture[];
