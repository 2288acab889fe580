import { rubberDuck } from '../../characters/draw/costumes';
import { roundButtonFace } from '../boxes';
import { at, circle, gradient, INK, ink, path, rect, stroke } from '../core';
import { charmRing, charmStrap, photoStep, stampedPlate, tagCollar } from '../dogTag';
import { FEATURE_ICONS } from '../features';
import { headOf } from '../heads';
import { portraitFrame } from '../icons';
import { label } from '../lettering';
import { tick } from '../marks';
import type { GradientColors } from '../palette';
import { centeredPicture, type Picture, picture, placeOnHomePage, placeOnPage, stretchedPicture } from '../picture';
import { plainIcon, sticker } from '../stickers';
import { heldBlanket, pullingDog } from '../toss';

const entryIconPath = (name: string) => `resources/ui/common/entry_icon/${name}`;

/** Background of a round button that opens another view. */
const buttonBackground = (name: string, colors: GradientColors) =>
  centeredPicture(
    entryIconPath(name),
    88,
    88,
    roundButtonFace(36, colors) + circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }),
  );

const entryIcon = (name: string, drawing: string) =>
  centeredPicture(entryIconPath(name), 64, 64, sticker(drawing, 48, 2.8));

const toggleTrack = (name: string, colors: GradientColors) =>
  centeredPicture(`player/ui/${name}`, 128, 56, rect(-62, -26, 124, 50, 25, gradient(colors), ink(4)));

const rubberDuckPicture =
  path('M-54 4C-34 14 -14 2 8 6C32 10 34 42 4 46H-24C-48 44 -56 24 -54 4Z', gradient(['#FFE56A', '#F7A823']), ink()) +
  at(0, -10, rubberDuck(), 1.3);

const soundSettingIcon = (name: string, drawing: string) =>
  centeredPicture(`player/ui/heard_${name}`, 160, 110, drawing);

const soundWave = (i: number) =>
  path(`M${58 + 11 * i} ${-26 - 5 * i}Q${68 + 14 * i} -8 ${58 + 11 * i} ${10 + 5 * i}`, 'none', ink(4.5));

const textBadge = (text: string, colors: GradientColors) => {
  const width = 24 * text.length + 16;
  return rect(-width / 2, -16, width, 32, 10, gradient(colors), ink(3.5)) + at(0, 0, label(text, 21, '#FFFBEA'));
};

/** Player profile: portraits, frames, and buttons. */
export default [
  ...placeOnHomePage([
    centeredPicture('resources/ui/battle/ui/zd_img_touxianghongbian', 96, 96, portraitFrame(['#FFD58A', '#F07F1C'])),
  ]),
  centeredPicture('resources/ui/hero/formation/bz_img_gou', 48, 44, tick(34, INK, 13) + tick(34, '#8BDE4B', 7)),
  centeredPicture('player/ui/tx_img_shiyong', 96, 40, textBadge('使用中', ['#8BCB4A', '#3F8F35'])),
  centeredPicture('friend/ui/hy_img_zhuren', 80, 40, textBadge('主人', ['#F2583C', '#C4301F'])),
  centeredPicture('friend/ui/hy_img_mengchong', 80, 40, textBadge('萌宠', ['#3CBBAE', '#1B7F7A'])),

  toggleTrack('sz_img_anjiandi', ['#C9B48F', '#A58D66']),
  toggleTrack('sz_img_anjiandi2', ['#7CC653', '#4C9A38']),
  centeredPicture('player/ui/sz_img_anjian', 56, 56, circle(0, 0, 20, '#FFFFFF', ink(4))),

  // Icons for the settings music, sound effects and vibration.
  soundSettingIcon(
    'music',
    at(-14, 8, headOf('husky_wrecker'), 0.56, -20) + at(56, -22, plainIcon('musical-notes', 40, '#1E645F')),
  ),
  soundSettingIcon('effect', rubberDuckPicture + [0, 1].map(soundWave).join('')),
  soundSettingIcon(
    'shake',
    at(0, 6, headOf('corgi_rookie'), 0.52, 10) +
      at(-62, -14, sticker('sweat-droplets', 30, 2.2), [-1, 1]) +
      at(62, -14, sticker('sweat-droplets', 30, 2.2)),
  ),

  // Tag on a collar. It is the background of the player's profile card.
  centeredPicture('player/ui/collar', 500, 180, tagCollar()),
  stretchedPicture('player/ui/plate', [28, 28, 28, 33], stampedPlate, [4, 60]),
  stretchedPicture('player/ui/step', [16, 44, 16, 16], photoStep),
  picture('player/ui/strap', 584, 20, charmStrap(584, 20)),
  centeredPicture('player/ui/charm_ring', 32, 40, charmRing()),

  buttonBackground('common_icon_rukouk', ['#5FD3C6', '#1F8A85']),
  buttonBackground('common_icon_rukouk2', ['#C3BCB2', '#8A8279']),
  entryIcon('common_btn_shezhi', 'gear'),
  entryIcon('common_btn_kefu', 'headphone'),
  entryIcon('common_btn_gonggao', 'megaphone'),
  entryIcon('common_btn_libaoma', 'ticket'),
  entryIcon('common_btn_xuanfu', 'castle'),
  entryIcon('common_btn_shouji', 'mobile-phone'),
  centeredPicture(entryIconPath('common_btn_youjian'), 64, 64, FEATURE_ICONS.PersonalMail),
  entryIcon('common_btn_qiecuo', 'crossed-swords'),
  entryIcon('common_btn_siliao', 'speech-balloon'),
  entryIcon('common_btn_haoyou', 'handshake'),
  entryIcon('common_btn_lahei', 'prohibited'),
  centeredPicture(
    'player/ui/edit',
    56,
    56,
    roundButtonFace(22, ['#FFFBEF', '#F5D596']) + at(1, -1, sticker('pencil', 26, 2)),
  ),
  centeredPicture(
    'player/ui/arrow',
    64,
    44,
    path('M-26 -8H4V-18L27 0L4 18V8H-26Z', gradient(['#B4E863', '#5FB83A']), ink(4)),
  ),
  ...placeOnPage('toss', [
    picture('player/ui/blanket', 344, 78, at(172, 4, heldBlanket())),
    picture('player/ui/puller1', 150, 170, at(75, 162, pullingDog('corgi_rookie'))),
    picture('player/ui/puller2', 150, 170, at(75, 162, pullingDog('husky_scout'))),
  ]),
] satisfies Picture[];
