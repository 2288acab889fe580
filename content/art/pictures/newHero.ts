import { HeroRaceType_Hero_Enum as Race } from '#proxy/HeroProto';
import { at, gradient, ink, path, rect } from '../core';
import { label } from '../lettering';
import { type GradientColors, QUALITIES } from '../palette';
import { parcelBack, parcelFront, sunnyLandscape } from '../parcel';
import { centeredPicture, type Picture, picture, stretchedPicture } from '../picture';
import { plainIcon } from '../stickers';

const uiPath = (name: string) => `hero/ui/newHeroGet/${name}`;

/**
 * Rarities of new heroes. Each has a quality, the file names of its badge and its label strip, a short name, and
 * colours.
 */
const RARITIES = [
  { quality: 3, badge: 'xiyou', strip: 'hfzi', grade: 'SR', colors: ['#6B3A7E', '#3F1C52'] },
  { quality: 4, badge: 'jingying', strip: 'hfcheng', grade: 'SSR', colors: ['#9A4A1E', '#5E2812'] },
  { quality: 5, badge: 'chuanshuo', strip: 'hfhong', grade: 'UR', colors: ['#962B33', '#561220'] },
] as const;

function rarityBadge(quality: number, grade: string) {
  const { frame, ground } = QUALITIES[quality];
  return (
    rect(-38, -28, 76, 56, 15, gradient(frame), ink(4)) +
    rect(-31, -21, 62, 42, 10, gradient(ground)) +
    at(0, 0, label(grade, grade.length > 2 ? 28 : 33, '#FFF8D8'))
  );
}

/** Upper part of an address label. */
const labelStrip = (w: number, h: number, colors: GradientColors) =>
  path(`M0 ${h}V12a12 12 0 0 1 12 -12H${w - 12}a12 12 0 0 1 12 12V${h}Z`, gradient(colors));

const raceIcon = (kind: Race, word: string, icon: string, colors: GradientColors, edge: string) =>
  centeredPicture(
    uiPath(`race_${kind}`),
    100,
    50,
    rect(-47, -22, 94, 44, 22, gradient(colors), ink(3.5)) +
      at(-20, 0, plainIcon(icon, 32, '#fff')) +
      at(20, 0, label(word, 28, '#fff', edge, 5)),
  );

/** Scene for a new hero. */
export default [
  picture(uiPath('sunny'), 720, 1280, sunnyLandscape()),
  centeredPicture(uiPath('parcel_back'), 600, 180, at(0, 30, parcelBack())),
  centeredPicture(uiPath('parcel_front'), 780, 400, at(0, -120, parcelFront())),
  stretchedPicture(
    uiPath('label'),
    [18, 18, 18, 24],
    (w, h) => rect(2, 2, w - 4, h - 9, 14, gradient(['#FBEBC8', '#F3DAA6']), ink(4)),
    [4, 40],
  ),
  ...RARITIES.flatMap(({ quality, badge: name, strip: plate, grade, colors }) => [
    centeredPicture(uiPath(`hdxwj_img_${name}`), 84, 64, rarityBadge(quality, grade)),
    stretchedPicture(uiPath(`hdxwj_img_${plate}`), [14, 14, 14, 2], (w, h) => labelStrip(w, h, colors), [4, 40]),
  ]),
  raceIcon(Race.Fire, '火', 'flame', ['#FFB37A', '#D8462B'], '#7A1F12'),
  raceIcon(Race.Water, '水', 'water-drop', ['#8FC8FF', '#2F6FD0'], '#173F85'),
  raceIcon(Race.Soil, '土', 'stone-pile', ['#EBC58A', '#A8713A'], '#5E3A18'),
  raceIcon(Race.Wind, '风', 'wind-slap', ['#8BE3F7', '#2388B8'], '#174A6E'),
] satisfies Picture[];
