import * as night from '../bedtime';
import { bar, roundButtonFace } from '../boxes';
import { at, gradient, rect } from '../core';
import { bigWord, label, SILVER_WORD_COLORS } from '../lettering';
import { ears } from '../marks';
import type { GradientColors } from '../palette';
import { centeredPicture, type Picture, picture, placeOnPage, stretchedPicture, tiledPicture } from '../picture';
import * as bed from '../pillowFight';
import { feather, pillow, type TeamColor } from '../pillows';
import { glow } from '../scenery';
import { plainIcon, sticker } from '../stickers';

const uiPath = (name: string) => `guild_war/ui/ui_atlas/${name}`;
const { width, height } = bed.QUILT_SIZE;

const TEAM_COLORS = [
  ['blue', 'lan'],
  ['red', 'hong'],
] as const satisfies [TeamColor, string][];

/** Picture of a standing object. Its foot is centred horizontally, slightly above the lower edge. */
const standingPicture = (name: string, w: number, h: number, body: string): Picture =>
  picture(uiPath(name), w, h, at(w / 2, h - bed.FOOT_MARGIN, body));

const teamPictures = ([team, color]: (typeof TEAM_COLORS)[number], i: number): Picture[] => [
  standingPicture(`gj_img_${color}ta`, 136, 182, bed.pillowTower(team)),
  standingPicture(`gj_img_${color}shuijing`, 212, 176, bed.pillowCrystal(team)),
  standingPicture(`gj_img_${color}shuijing2`, 212, 150, bed.brokenPillowCrystal(team)),
  standingPicture(`gj_img_${color}shuijing3`, 180, 110, bed.destroyedTower(team)),
  centeredPicture(
    uiPath(`gj_icon_jiangbei${i + 1}`),
    44,
    48,
    roundButtonFace(19, bed.FLAG_COLORS[team], 3.4) + sticker('trophy', 24, 2.2),
  ),
  centeredPicture(uiPath(`plate_${team}`), 272, 96, bed.guildNamePlate(team)),
  ...[0, 1, 2].map((i) =>
    centeredPicture(uiPath(`sleeper_${team}${i + 1}`), 236, 240, at(0, 0, night.sleepingHead(team, i), 0.94)),
  ),
  picture(uiPath(`blanket_${team}`), 560, 300, at(372, 10, night.blanket(team))),
  picture(uiPath(`torn_${team}`), 380, 300, at(372, 10, night.blanket(team, true))),
  centeredPicture(uiPath(`losers_${team}`), 340, 300, at(0, 100, night.losingDogs(team))),
];

/** Word for the result of a duel or of a whole lane. */
const resultWord = (name: string, text: string, color: string, shadow: string) =>
  centeredPicture(uiPath(name), 56, 56, label(text, 42, color, shadow, 7));

const iconButton = (name: string, colors: GradientColors, icon: string) =>
  centeredPicture(uiPath(`way_${name}`), 88, 88, roundButtonFace(36, colors) + sticker(icon, 46, 2.4));

const [GOLD, BLUE]: GradientColors[] = [
  ['#FFE26A', '#F7A823'],
  ['#8FDCFF', '#3D9BE6'],
];

/** Pictures of the bed on which guilds fight, and of the teams that sleep on it after the war. */
export default placeOnPage('guild_war', [
  tiledPicture(
    uiPath('night'),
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
  picture(uiPath('stars'), 720, 130, bed.nightStars()),
  picture(uiPath('headboard'), 720, 124, at(0, 8, bed.headboard())),
  stretchedPicture(uiPath('shelf'), [2, 18, 2, 4], bed.controlsBackground, [4, 110]),
  stretchedPicture(uiPath('mattress'), [44, 44, 44, 44], bed.mattress),
  centeredPicture(uiPath('quilt'), width + 10, height + 26, bed.quilt()),
  ...TEAM_COLORS.flatMap(teamPictures),
  centeredPicture(
    uiPath('gj_icon_jiangbei3'),
    44,
    48,
    roundButtonFace(19, ['#7A88B4', '#4F5D8C'], 3.4) + plainIcon('trophy', 24, '#A9B6DC'),
  ),
  centeredPicture(uiPath('glow'), 80, 80, glow(40, '#FFF6B0', 0.9)),
  centeredPicture(uiPath('versus'), 84, 90, bed.versusDisc()),
  centeredPicture(uiPath('swords'), 40, 40, sticker('crossed-swords', 32, 2)),
  centeredPicture(uiPath('crown'), 36, 32, sticker('crown', 28, 2.4)),
  centeredPicture(uiPath('own'), 50, 50, roundButtonFace(20, GOLD, 3.4) + sticker('paw-prints', 26, 0)),
  centeredPicture(uiPath('rocket'), 44, 44, sticker('rocket', 36, 2.4)),
  centeredPicture(uiPath('peace'), 150, 150, glow(74, '#FFFFFF', 0.9) + sticker('handshake', 100, 4)),
  centeredPicture(uiPath('feather'), 30, 52, feather()),
  centeredPicture(uiPath('trophy'), 96, 96, sticker('trophy', 74, 4)),
  resultWord('gj_img_shengli', '胜', '#FFF2A6', '#8A3D0C'),
  resultWord('gj_img_shibai', '败', '#DCE8FF', '#2C3350'),
  resultWord('gj_img_ping', '平', '#FFFFFF', '#1B5F5A'),
  iconButton('format', ['#FF8A6B', '#D8392A'], 'crossed-swords'),
  iconButton('schedule', BLUE, 'spiral-calendar'),
  iconButton('log', ['#6BE0C6', '#1B7F7A'], 'scroll'),
  iconButton('team', ['#D6A4FF', '#9457E0'], 'bar-chart'),
  iconButton('shop', GOLD, 'shopping-bags'),
  iconButton('rank', GOLD, '1st-place-medal'),
  iconButton('peak', BLUE, 'mountain'),
  centeredPicture(uiPath('banner'), 480, 250, at(0, 0, pillow('white'), [4.3, 2.6])),
  stretchedPicture(uiPath('duel'), [24, 24, 24, 26], bed.duelPlate),
  stretchedPicture(uiPath('score'), [34, 34, 34, 40], (w, h) => bar(w, h, 34, ['#FFE98A', '#F59C26'])),
  centeredPicture(uiPath('bed'), 724, 510, at(0, -245, night.bed())),
  centeredPicture(uiPath('footboard'), 746, 72, at(0, -33, night.footboard())),
  centeredPicture(uiPath('draw'), 470, 260, at(0, -52, ears(250, 1.2)) + bigWord('平局', 150, SILVER_WORD_COLORS, 5)),
]) satisfies Picture[];
