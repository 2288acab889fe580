import * as night from '../bedtime';
import { bar, roundButtonFace } from '../boxes';
import { at, gradient, rect } from '../core';
import { bigWord, label, SILVER_WORD_COLORS } from '../lettering';
import { ears } from '../marks';
import type { GradientColors } from '../palette';
import { centered, onPage, type Picture, picture, stretched, tile } from '../picture';
import * as bed from '../pillowFight';
import { type Cotton, feather, pillow } from '../pillows';
import { glow } from '../scenery';
import { sign, sticker } from '../stickers';

const ui = (name: string) => `guild_war/ui/ui_atlas/${name}`;
const { width, height } = bed.QUILT;

const COTTONS = [
  ['blue', 'lan'],
  ['red', 'hong'],
] as const satisfies [Cotton, string][];

/** Picture of a standing object. Its foot is centred horizontally, slightly above the lower edge. */
const standing = (name: string, w: number, h: number, body: string): Picture =>
  picture(ui(name), w, h, at(w / 2, h - bed.FOOT_MARGIN, body));

const ofSide = ([cotton, color]: (typeof COTTONS)[number], i: number): Picture[] => [
  standing(`gj_img_${color}ta`, 136, 182, bed.tower(cotton)),
  standing(`gj_img_${color}shuijing`, 212, 176, bed.crystal(cotton)),
  standing(`gj_img_${color}shuijing2`, 212, 150, bed.brokenCrystal(cotton)),
  standing(`gj_img_${color}shuijing3`, 180, 110, bed.ruin(cotton)),
  centered(
    ui(`gj_icon_jiangbei${i + 1}`),
    44,
    48,
    roundButtonFace(19, bed.FLAGS[cotton], 3.4) + sticker('trophy', 24, 2.2),
  ),
  centered(ui(`plate_${cotton}`), 272, 96, bed.plate(cotton)),
  ...[0, 1, 2].map((i) =>
    centered(ui(`sleeper_${cotton}${i + 1}`), 236, 240, at(0, 0, night.sleeper(cotton, i), 0.94)),
  ),
  picture(ui(`blanket_${cotton}`), 560, 300, at(372, 10, night.blanket(cotton))),
  picture(ui(`torn_${cotton}`), 380, 300, at(372, 10, night.blanket(cotton, true))),
  centered(ui(`losers_${cotton}`), 340, 300, at(0, 100, night.losers(cotton))),
];

/** Result of a duel or a route. */
const verdict = (name: string, text: string, color: string, deep: string) =>
  centered(ui(name), 56, 56, label(text, 42, color, deep, 7));

const way = (name: string, colors: GradientColors, icon: string) =>
  centered(ui(`way_${name}`), 88, 88, roundButtonFace(36, colors) + sticker(icon, 46, 2.4));

const [GOLD, BLUE]: GradientColors[] = [
  ['#FFE26A', '#F7A823'],
  ['#8FDCFF', '#3D9BE6'],
];

/** Bed on which guilds fight, and the sleeping teams after the war. */
export default onPage('guild_war', [
  tile(
    ui('night'),
    8,
    1280,
    rect(
      0,
      0,
      8,
      1280,
      0,
      gradient([
        [0, '#101A4C'],
        [0.3, '#2B4690'],
        [1, '#1A2A66'],
      ]),
    ),
  ),
  picture(ui('stars'), 720, 130, bed.stars()),
  picture(ui('headboard'), 720, 124, at(0, 8, bed.headboard())),
  stretched(ui('shelf'), [2, 18, 2, 4], bed.shelf, [4, 110]),
  stretched(ui('mattress'), [44, 44, 44, 44], bed.mattress),
  centered(ui('quilt'), width + 10, height + 26, bed.quilt()),
  ...COTTONS.flatMap(ofSide),
  centered(
    ui('gj_icon_jiangbei3'),
    44,
    48,
    roundButtonFace(19, ['#7A88B4', '#4F5D8C'], 3.4) + sign('trophy', 24, '#A9B6DC'),
  ),
  centered(ui('glow'), 80, 80, glow(40, '#FFF6B0', 0.9)),
  centered(ui('versus'), 84, 90, bed.versusDisc()),
  centered(ui('swords'), 40, 40, sticker('crossed-swords', 32, 2)),
  centered(ui('crown'), 36, 32, sticker('crown', 28, 2.4)),
  centered(ui('own'), 50, 50, roundButtonFace(20, GOLD, 3.4) + sticker('paw-prints', 26, 0)),
  centered(ui('rocket'), 44, 44, sticker('rocket', 36, 2.4)),
  centered(ui('peace'), 150, 150, glow(74, '#FFFFFF', 0.9) + sticker('handshake', 100, 4)),
  centered(ui('feather'), 30, 52, feather()),
  centered(ui('trophy'), 96, 96, sticker('trophy', 74, 4)),
  verdict('gj_img_shengli', '胜', '#FFF2A6', '#8A3D0C'),
  verdict('gj_img_shibai', '败', '#DCE8FF', '#2C3350'),
  verdict('gj_img_ping', '平', '#FFFFFF', '#1B5F5A'),
  way('format', ['#FF8A6B', '#D8392A'], 'crossed-swords'),
  way('schedule', BLUE, 'spiral-calendar'),
  way('log', ['#6BE0C6', '#1B7F7A'], 'scroll'),
  way('team', ['#D6A4FF', '#9457E0'], 'bar-chart'),
  way('shop', GOLD, 'shopping-bags'),
  way('rank', GOLD, '1st-place-medal'),
  way('peak', BLUE, 'mountain'),
  centered(ui('banner'), 480, 250, at(0, 0, pillow('white'), [4.3, 2.6])),
  stretched(ui('duel'), [24, 24, 24, 26], bed.duelPlate),
  stretched(ui('score'), [34, 34, 34, 40], (w, h) => bar(w, h, 34, ['#FFE98A', '#F59C26'])),
  centered(ui('bed'), 724, 510, at(0, -245, night.bed())),
  centered(ui('footboard'), 746, 72, at(0, -33, night.footboard())),
  centered(ui('draw'), 470, 260, at(0, -52, ears(250, 1.2)) + bigWord('平局', 150, SILVER_WORD_COLORS, 5)),
]) satisfies Picture[];
