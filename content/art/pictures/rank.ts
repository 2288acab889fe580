import * as boxes from '../boxes';
import { at, boxOutline, circle, clip, gradient, INK, ink, line, path } from '../core';
import { label } from '../lettering';
import * as living from '../livingRoom';
import { crown } from '../marks';
import type { GradientColors } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `rank/ui/rank/${name}`;
const commonPath = (name: string) => `resources/ui/common/common/${name}`;

const ROOM_SIZE = [636, 500] as const;

/**
 * Pictures of a seat's back and front. The seat stands 52 pixels above the lower edge of the picture, which leaves
 * space for the shadow.
 */
const seatPictures = (name: string, width: number, height: number, { back, front }: living.SeatDrawing): Picture[] => [
  picture(uiPath(`${name}_back`), width, height, at(width / 2, height - 52, back)),
  picture(uiPath(`${name}_front`), width, height, at(width / 2, height - 52, front)),
];

const rankRow = (path: string, ...[colors, edge]: (typeof RANK_COLORS)[number]) =>
  stretchedPicture(path, [24, 24, 24, 29], (w, h) => boxes.card(w, h, colors, edge), [4, 60]);

/** Colours of the first three ranks: gold, silver and bronze. */
const RANK_COLORS = [
  [['#FFF3A0', '#FFD057'], '#C98A1B'],
  [['#F4F8FF', '#CBD7EA'], '#8193B5'],
  [['#FFEEDB', '#F9D3AE'], '#B36B33'],
] as const satisfies [GradientColors, string][];

export default [
  ...placeOnPage('rank', [
    picture(
      uiPath('room'),
      ...ROOM_SIZE,
      clip(boxOutline(0, 0, ROOM_SIZE[0], ROOM_SIZE[1] + 40, 20), living.livingRoom(...ROOM_SIZE)) +
        line(`M0 498H${ROOM_SIZE[0]}`, INK, 4.5),
    ),
    ...seatPictures('sofa', 400, 318, living.sofa),
    ...seatPictures('armchair', 200, 228, living.armchair),
    ...seatPictures('basket', 200, 138, living.dogBasket),
    centeredPicture(uiPath('plate1'), 214, 132, living.rankPlate(0, 214)),
    centeredPicture(uiPath('plate2'), 190, 132, living.rankPlate(1, 190)),
    centeredPicture(uiPath('plate3'), 190, 132, living.rankPlate(2, 190)),
    picture(uiPath('dream'), 560, 300, living.dreamBubble(560, 300), 6),
    picture(uiPath('rug'), 632, 350, living.rug(632, 350)),
    picture(uiPath('long_rug'), 632, 450, living.rug(632, 450)),
    stretchedPicture(
      uiPath('own'),
      [26, 26, 26, 32],
      (w, h) => boxes.bar(w, h, 20, ['#237F79', '#12524F'], 0.35),
      [4, 30],
    ),
    centeredPicture(uiPath('crown'), 48, 36, at(0, 2, crown(), 0.3)),
    centeredPicture(uiPath('pack'), 26, 26, sticker('dog-face', 22, 1.6)),
    // Title plates for the guild leagues, and badges for promotion and relegation.
    titlePlate('paihang'),
    titlePlate('dianfeng1', '巅峰赛区', 'mountain', ['#FFC94A', '#E8811C'], '#FFF3B0', '#8A3D0C'),
    titlePlate('xingyao1', '大师赛区', 'glowing-star', ['#5B86DC', '#2A4689'], '#A9D4FF', '#1D2F66'),
    leagueBadge('jinji', '晋级', 'rocket', ['#A6E05C', '#4E9F30'], '#235C1F'),
    leagueBadge('taotai', '淘汰', 'parachute', ['#FF9C7D', '#D8432B'], '#8A1E14'),
  ]),
  // Backgrounds of the reward rows for the first two ranks. All other ranks use a picture of the rune screen.
  rankRow(commonPath('phb_img_mcdi1'), ...RANK_COLORS[0]),
  rankRow(commonPath('phb_img_mcdi2'), ...RANK_COLORS[1]),
  // Rows of the best guilds in the upper league
  ...placeOnPage(
    'guild_war',
    ['dymk', 'dermk', 'dsmk'].map((name, i) => rankRow(`guild_war/ui/ui_atlas/dfsq_img_${name}`, ...RANK_COLORS[i])),
  ),
  // Medals for the first three ranks
  centeredPicture(uiPath('phb_img_diyiming'), 84, 96, medal('1', ['#FFF3A0', '#F7A823'])),
  centeredPicture(uiPath('phb_img_dierming'), 84, 96, medal('2', ['#FFFFFF', '#A9B8D0'])),
  centeredPicture(uiPath('phb_img_disanming'), 84, 96, medal('3', ['#FFC79A', '#C9713A'])),
] satisfies Picture[];

/**
 * Title plate of a ranking. It has the same size as the normal title plate of a panel, which it replaces. Without
 * `words` it also looks like the normal one.
 */
function titlePlate(
  name: string,
  words = '',
  icon = '',
  colors?: GradientColors,
  light?: string,
  shadow?: string,
): Picture {
  const [w, h] = [286, 83];
  const ornaments = icon && [36, w - 36].map((x) => at(x, 37, sticker(icon, 27, 2.4))).join('');
  return picture(
    uiPath(`phb_img_${name}`),
    w,
    h,
    boxes.titlePlate(w, h, colors, light) + ornaments + at(w / 2, 37, label(words, 41, '#FFFBEA', shadow, 5)),
  );
}

function leagueBadge(name: string, words: string, icon: string, colors: GradientColors, shadow: string): Picture {
  const [w, h] = [80, 32];
  return picture(
    uiPath(`gj_img_${name}`),
    w,
    h,
    boxes.bar(w, h, 14, colors) +
      at(17, 14, sticker(icon, 20, 2)) +
      at(50, 14, label(words, 20.5, '#fff', shadow, 3.4)),
  );
}

function medal(rank: string, colors: GradientColors) {
  return (
    path('M-26 -40H-4L8 -4H-14ZM26 -40H4L-8 -4H14Z', '#E5482D', ink(4)) +
    circle(0, 12, 28, gradient(colors), ink(4)) +
    circle(0, 12, 20, 'none', { stroke: INK, 'stroke-width': 2.5, opacity: 0.3 }) +
    at(0, 12, label(rank, 32, '#FFFBEA'))
  );
}
