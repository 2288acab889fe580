import { BABIES } from '../babies';
import { roundButtonFace } from '../boxes';
import { at, circle, gradient, ink, path, rect, stroke } from '../core';
import { label } from '../lettering';
import { paw, spikes } from '../marks';
import { MOODS } from '../moods';
import * as nursery from '../nursery';
import * as nurses from '../nurses';
import { type GradientColors, RED } from '../palette';
import { centered, onPage, type Picture, picture, stretched } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `magical/ui/${name}`;

const roundIconButton = (name: string, icon: string, colors: readonly [string, string]) =>
  centered(
    uiPath(name),
    88,
    88,
    roundButtonFace(36, colors) +
      circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
      at(0, 0, sticker(icon, 46, 2.8)),
  );

/** Wax seal with a paw print. */
const waxSeal = (wax: GradientColors, printColor: string) =>
  path(spikes(24, [32, 29]), gradient(wax), ink(4)) +
  circle(0, 0, 21, 'none', { ...stroke(printColor, 2.5), opacity: 0.5 }) +
  at(0, 1, paw(printColor), 0.8);

/** Treasures (神器), and how they are fed. */
export default onPage('magical/ui/nursery', [
  picture(uiPath('stage'), nursery.STAGE.width, nursery.STAGE.height, nursery.dusk()),
  ...[1, 2, 3, 4, 5, 6, 7].map((quality) =>
    stretched(uiPath(`back_${quality}`), [54, 54, 54, 54], (w, h) => nursery.chairBack(w, h, quality), [4, 40]),
  ),
  centered(uiPath('back_light'), 232, 218, nursery.chairLight()),
  centered(uiPath('legs'), 290, 130, at(0, 56, nursery.chairLegs())),
  centered(uiPath('arms'), 300, 96, nursery.chairArms()),
  centered(uiPath('tray'), 346, 84, at(0, -6, nursery.tray())),
  centered(uiPath('fist'), 52, 130, at(0, 38, nursery.fork())),
  centered(uiPath('bib'), 130, 80, at(0, -33, nursery.bib())),
  centered(uiPath('burp'), 124, 84, at(0, -6, nursery.bubble())),
  ...BABIES.map(([icon, drawing]) => centered(uiPath(`baby/${icon}`), 270, 270, drawing)),
  ...Object.entries(MOODS).map(([mood, drawing]) => centered(uiPath(`mood/${mood}`), 170, 170, drawing)),
  centered(uiPath('nurse'), 260, 260, at(0, 120, nurses.nurse())),
  centered(uiPath('spoon'), 260, 230, at(-90, 80, nurses.feedingArm())),
  centered(uiPath('ladle'), 290, 250, nurses.ladle()),
  centered(uiPath('apron'), 90, 96, at(-4, 48, nurses.apron())),
  centered(uiPath('envious'), 220, 280, at(0, 124, nurses.hungryOnlooker())),
  centered(uiPath('cloth'), 604, 268, at(-302, -134, nursery.tablecloth(604, 268))),
  centered(uiPath('teat'), 100, 60, nursery.teat()),
  centered(uiPath('auto/shenqi_img_quan1'), 96, 96, nursery.ring(true)),
  centered(uiPath('auto/shenqi_img_quan2'), 96, 96, nursery.ring(false)),
  centered(uiPath('auto/shenqi_img_jineng'), 48, 48, sticker('magic-wand', 36, 3)),
  centered(uiPath('selection'), 108, 108, nursery.selection()),
  centered(uiPath('seal'), 76, 76, waxSeal(['#F0705C', '#C03A34'], '#FFD9C0')),
  centered(
    uiPath('seal_chosen'),
    96,
    96,
    circle(0, 0, 42, '#FFF07A', { opacity: 0.8 }) + waxSeal(['#FFE36A', '#F7A823'], '#8E4A12'),
  ),
  centered(
    uiPath('best'),
    84,
    40,
    rect(-39, -17, 78, 34, 17, gradient(RED), ink(3.4)) + at(0, 0, label('推荐', 23, '#FFF6DC', '#6E1710')),
  ),
  centered(uiPath('garland'), 122, 12, nursery.starConnector()),
  roundIconButton('reset', 'counterclockwise-arrows-button', ['#8FDCFF', '#3D9BE6']),
  roundIconButton('help', 'open-book', ['#3CBBAE', '#1B7F7A']),
  centered(uiPath('tab_feed'), 80, 80, sticker('fork-and-knife', 54)),
  centered(uiPath('tab_star'), 80, 80, sticker('star', 54)),
  centered(uiPath('tab_engrave'), 80, 80, sticker('magic-wand', 54)),
]) satisfies Picture[];
