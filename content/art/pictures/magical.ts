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

const own = (name: string) => `magical/ui/${name}`;

const token = (name: string, icon: string, colors: readonly [string, string]) =>
  centered(
    own(name),
    88,
    88,
    roundButtonFace(36, colors) +
      circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
      at(0, 0, sticker(icon, 46, 2.8)),
  );

/** Wax seal with a paw print. */
const seal = (wax: GradientColors, print: string) =>
  path(spikes(24, [32, 29]), gradient(wax), ink(4)) +
  circle(0, 0, 21, 'none', { ...stroke(print, 2.5), opacity: 0.5 }) +
  at(0, 1, paw(print), 0.8);

/** Treasures (神器), and how they are fed. */
export default onPage('magical/ui/nursery', [
  picture(own('stage'), nursery.STAGE.width, nursery.STAGE.height, nursery.dusk()),
  ...[1, 2, 3, 4, 5, 6, 7].map((quality) =>
    stretched(own(`back_${quality}`), [54, 54, 54, 54], (w, h) => nursery.chairBack(w, h, quality), [4, 40]),
  ),
  centered(own('back_light'), 232, 218, nursery.chairLight()),
  centered(own('legs'), 290, 130, at(0, 56, nursery.chairLegs())),
  centered(own('arms'), 300, 96, nursery.chairArms()),
  centered(own('tray'), 346, 84, at(0, -6, nursery.tray())),
  centered(own('fist'), 52, 130, at(0, 38, nursery.fork())),
  centered(own('bib'), 130, 80, at(0, -33, nursery.bib())),
  centered(own('burp'), 124, 84, at(0, -6, nursery.bubble())),
  ...BABIES.map(([icon, drawing]) => centered(own(`baby/${icon}`), 270, 270, drawing)),
  ...Object.entries(MOODS).map(([mood, drawing]) => centered(own(`mood/${mood}`), 170, 170, drawing)),
  centered(own('nurse'), 260, 260, at(0, 120, nurses.nurse())),
  centered(own('spoon'), 260, 230, at(-90, 80, nurses.feedingArm())),
  centered(own('ladle'), 290, 250, nurses.ladle()),
  centered(own('apron'), 90, 96, at(-4, 48, nurses.apron())),
  centered(own('envious'), 220, 280, at(0, 124, nurses.hungryOnlooker())),
  centered(own('cloth'), 604, 268, at(-302, -134, nursery.tablecloth(604, 268))),
  centered(own('teat'), 100, 60, nursery.teat()),
  centered(own('auto/shenqi_img_quan1'), 96, 96, nursery.ring(true)),
  centered(own('auto/shenqi_img_quan2'), 96, 96, nursery.ring(false)),
  centered(own('auto/shenqi_img_jineng'), 48, 48, sticker('magic-wand', 36, 3)),
  centered(own('selection'), 108, 108, nursery.selection()),
  centered(own('seal'), 76, 76, seal(['#F0705C', '#C03A34'], '#FFD9C0')),
  centered(
    own('seal_chosen'),
    96,
    96,
    circle(0, 0, 42, '#FFF07A', { opacity: 0.8 }) + seal(['#FFE36A', '#F7A823'], '#8E4A12'),
  ),
  centered(
    own('best'),
    84,
    40,
    rect(-39, -17, 78, 34, 17, gradient(RED), ink(3.4)) + at(0, 0, label('推荐', 23, '#FFF6DC', '#6E1710')),
  ),
  centered(own('garland'), 122, 12, nursery.starConnector()),
  token('reset', 'counterclockwise-arrows-button', ['#8FDCFF', '#3D9BE6']),
  token('help', 'open-book', ['#3CBBAE', '#1B7F7A']),
  centered(own('tab_feed'), 80, 80, sticker('fork-and-knife', 54)),
  centered(own('tab_star'), 80, 80, sticker('star', 54)),
  centered(own('tab_engrave'), 80, 80, sticker('magic-wand', 54)),
]) satisfies Picture[];
