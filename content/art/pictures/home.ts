import { bar } from '../boxes';
import { at, circle, ellipse, gradient, INK, ink, line, path, rect } from '../core';
import { FEATURE_ICONS } from '../features';
import { label } from '../lettering';
import { rankCrown } from '../loads';
import { bowl, crystals, tick } from '../marks';
import { BRASS, type GradientColors } from '../palette';
import { centeredPicture, type Picture, placeOnHomePage, placeOnPage } from '../picture';
import { type RoundIconColor, roundIcon } from '../roundIcons';
import { sticker } from '../stickers';

/** Button that opens a feature. */
const featureButton = (name: string, feature: keyof typeof FEATURE_ICONS) =>
  centeredPicture(`hangup/ui/common_icon_${name}`, 88, 88, FEATURE_ICONS[feature]);

/** Round button whose icon exceeds its edge. */
const roundIconButton = (name: string, icon: string, color: RoundIconColor, folder = 'hangup/ui') =>
  centeredPicture(`${folder}/${name}`, 88, 88, roundIcon(icon, color));

/** Round button that needs no caption, because its name is part of the picture. */
const labelledButton = (name: string, icon: string, color: RoundIconColor, text: string) =>
  centeredPicture(
    `hangup/ui/${name}`,
    108,
    116,
    roundIcon(icon, color) + at(0, 42, label(text, 24, '#FFF8E2', INK, 4.2)),
  );

/** Point on the progress line of a stage. `more` is an icon that is drawn on it. */
const stagePoint = (name: string, radius: number, colors: GradientColors, more = '') =>
  centeredPicture(`hangup/ui/${name}`, 56, 56, circle(0, 0, radius, gradient(colors), ink(3.5)) + more);
const waveIcon = (name: string, sign: string) => centeredPicture(`hangup/ui/wave_${name}`, 40, 40, sign);

const trophy = (name: string, colors: GradientColors) => {
  const handle = 'M-14 -15C-29 -15 -27 4 -9 5';
  const handles = [INK, colors[1]].map((color, i) => line(handle, color, i ? 4 : 10)).join('');
  const body =
    rect(-5, 6, 10, 10, 0, colors[1], ink(3.5)) +
    path('M-17 -21H17C18 -2 12 10 0 11C-12 10 -18 -2 -17 -21Z', gradient(colors), ink(3.5)) +
    rect(-14, 14, 28, 9, 3, gradient(['#8F5633', '#5E341E']), ink(3.5)) +
    line('M-9 -15C-9 -7 -8 -3 -5 2', '#fff', 3.5, { opacity: 0.75 });
  return centeredPicture(`hangup/ui/${name}`, 60, 56, handles + at(0, 0, handles, [-1, 1]) + body);
};

/** Button that collapses a column of buttons. Its arrow turns. */
const collapseButton = () => at(-28, -16, bar(56, 34, 15, ['#5A3020', '#42200F'], 0.16));

/** Buttons of the home screen. */
export default [
  ...placeOnHomePage([
    centeredPicture('hangup/ui/vip', 64, 58, at(0, 5, rankCrown(true), 0.52)),
    featureButton('renwu', 'Task'),
    roundIconButton('common_icon_youjian', 'love-letter', 'teal'),
    featureButton('haoyou', 'Friend'),
    roundIconButton('common_icon_paihang', '1st-place-medal', 'teal'),
    featureButton('heishi', 'ShopMystical'),
    featureButton('zhaomu', 'HeroGaCha'),
    featureButton('wanju', 'ToyMaker'),
    featureButton('gonghui', 'Guild'),
    featureButton('mengchong', 'FriendPet'),
    stagePoint('common_icon_youling', 20, ['#BDEB6E', '#5FB83A'], tick(22, '#fff', 5)),
    stagePoint('wave_next', 20, ['#E2C698', '#CBA974']),
    stagePoint('wave_now', 25, ['#FFE26A', '#FDA022']),
    centeredPicture('hangup/ui/way_done', 32, 12, rect(-15, -5, 30, 10, 3, '#5FB83A', ink(2.5))),
    centeredPicture('hangup/ui/way_next', 32, 12, rect(-15, -5, 30, 10, 3, '#B98348', ink(2.5))),
    waveIcon('foe', sticker('ghost', 27, 1.6)),
    waveIcon('boss', sticker('skull-and-crossbones', 29, 1.6)),
    waveIcon('tower', sticker('castle', 29, 1.6)),
    waveIcon('crystal', at(0, 3, crystals(0.46))),
    trophy('cup', BRASS),
    trophy('cup_gray', ['#DCD8D2', '#ACA69E']),
    trophy('cup_red', ['#FF9C7D', '#E8492F']),
    centeredPicture('hangup/ui/fold', 64, 44, collapseButton()),
    centeredPicture('hangup/ui/fold_arrow', 24, 16, line('M-8 4L0 -4L8 4', '#FFE3B8', 5)),
    centeredPicture('hangup/ui/bowl', 200, 160, at(0, 14, ellipse(0, 50, 88, 14, INK, { opacity: 0.28 }) + bowl())),
  ]),
  // The buttons of offers have an atlas page of their own, because a player sees only a few of these buttons.
  ...placeOnPage('offers', [
    roundIconButton('common_icon_sccz', 'money-bag', 'red'),
    roundIconButton('common_icon_scth', 'wrapped-gift', 'red'),
    roundIconButton('common_icon_cjlb', 'sparkles', 'blue'),
    roundIconButton('common_icon_sylh', 'full-moon', 'violet'),
    roundIconButton('common_icon_sxlb', 'star', 'blue'),
    roundIconButton('common_icon_scrk', 'red-envelope', 'red'),
    labelledButton('common_icon_qrqd', 'spiral-calendar', 'blue', '7日签到'),
    labelledButton('common_icon_thhd', 'party-popper', 'violet', '精彩活动'),
    labelledButton('common_icon_xshd', 'alarm-clock', 'gold', '限时活动'),
    roundIconButton('common_icon_mrth', 'sun-with-face', 'violet'),
    roundIconButton('common_icon_zgfw', 'crown', 'gold'),
    labelledButton('common_icon_xslh', 'hourglass-not-done', 'red', '限时礼盒'),
    roundIconButton('common_icon_xylb', 'four-leaf-clover', 'gold'),
    labelledButton('common_icon_tgzl', 'ticket', 'blue', '通关战令'),
    roundIconButton('common_icon_zqjj', 'moon-cake', 'gold'),
    roundIconButton('common_icon_hqsyy', 'shopping-cart', 'red'),
    roundIconButton('common_icon_sqfl', 'rosette', 'violet'),
    roundIconButton('sq_icon_zhibo', 'clapper-board', 'violet'),
    roundIconButton('common_icon_xkzt', 'milky-way', 'violet'),
  ]),
  roundIconButton('common_icon_flfd', 'money-with-wings', 'gold', 'ext_ui/activity/entranceIcon'),
] satisfies Picture[];
