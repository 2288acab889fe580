import { disc } from '../boxes';
import { at, circle, ellipse, gradient, INK, ink, stroke } from '../core';
import { bowl, inkedPaw, tick } from '../marks';
import type { Fade } from '../palette';
import { centered, type Picture } from '../picture';
import { sticker } from '../stickers';

const TOKENS = {
  teal: ['#5FD3C6', '#1F8A85'],
  red: ['#FF9A6B', '#DE432E'],
  gold: ['#FFE27A', '#F2992A'],
  violet: ['#C79BFF', '#7A48CF'],
  blue: ['#8FDCFF', '#3486D6'],
} satisfies Record<string, Fade>;

/** A round token whose icon breaks its edge. */
const token = (name: string, icon: string, color: keyof typeof TOKENS, folder = 'hangup/ui') =>
  centered(
    `${folder}/${name}`,
    88,
    88,
    disc(36, TOKENS[color]) +
      circle(0, 0, 31, 'none', { ...stroke('#fff', 2.5), opacity: 0.5 }) +
      at(0, -4, sticker(icon, 50, 2.8)),
  );

const plain = (name: string, icon: string) => centered(`hangup/ui/${name}`, 72, 72, sticker(icon, 60));

/** A fight on the way to the end of the stage. */
const wave = (name: string, radius: number, colors: Fade, sign: string) =>
  centered(`hangup/ui/wave_${name}`, 56, 56, circle(0, 0, radius, gradient(colors), ink(3.5)) + sign);

/** Buttons of the home screen. */
export default [
  token('common_icon_renwu', 'scroll', 'teal'),
  token('common_icon_youjian', 'love-letter', 'teal'),
  token('common_icon_haoyou', 'handshake', 'teal'),
  token('common_icon_paihang', '1st-place-medal', 'teal'),
  token('common_icon_sccz', 'money-bag', 'red'),
  token('common_icon_scrk', 'red-envelope', 'red'),
  token('common_icon_qrqd', 'spiral-calendar', 'blue'),
  token('common_icon_thhd', 'party-popper', 'violet'),
  token('common_icon_xshd', 'alarm-clock', 'gold'),
  token('common_icon_mrth', 'wrapped-gift', 'violet'),
  token('common_icon_zgfw', 'crown', 'gold'),
  token('common_icon_xslh', 'hourglass-not-done', 'red'),
  token('common_icon_xylb', 'four-leaf-clover', 'gold'),
  token('common_icon_tgzl', 'ticket', 'blue'),
  token('common_icon_zqjj', 'moon-cake', 'gold'),
  token('common_icon_hqsyy', 'fireworks', 'red'),
  token('common_icon_sqfl', 'rosette', 'violet'),
  token('sq_icon_zhibo', 'clapper-board', 'violet'),
  token('common_icon_xkzt', 'milky-way', 'violet'),
  token('common_icon_flfd', 'money-with-wings', 'gold', 'ext_ui/activity/entranceIcon'),
  plain('common_icon_heishi', 'shopping-bags'),
  plain('common_icon_zhaomu', 'egg'),
  plain('common_icon_wanju', 'joystick'),
  plain('common_icon_gonghui', 'classical-building'),
  centered('hangup/ui/common_icon_mengchong', 72, 72, inkedPaw(1.35)),
  wave('done', 20, ['#BDEB6E', '#5FB83A'], tick(22, '#fff', 5)),
  wave('now', 25, ['#FFE26A', '#FDA022'], sticker('crossed-swords', 32, 1.8)),
  wave('next', 20, ['#E2C698', '#CBA974'], sticker('ghost', 26, 1.6)),
  wave('boss', 20, ['#E2C698', '#CBA974'], sticker('skull-and-crossbones', 28, 1.6)),
  centered('hangup/ui/bowl', 200, 160, at(0, 14, fullBowl())),
] satisfies Picture[];

/** The pot of the rewards that wait for the player. */
function fullBowl() {
  const things: [icon: string, x: number, y: number, size: number, angle: number][] = [
    ['poultry-leg', -40, -26, 60, -24],
    ['gem-stone', 40, -22, 50, 14],
    ['bone', 4, -40, 62, 8],
    ['coin', -14, -14, 42, 0],
    ['coin', 20, -10, 38, 0],
    ['coin', -54, -6, 32, 0],
    ['coin', 56, -4, 32, 0],
  ];
  return (
    ellipse(0, 50, 88, 14, INK, { opacity: 0.28 }) +
    things.map(([icon, x, y, size, angle]) => at(x, y, sticker(icon, size, size * 0.06), 1, angle)).join('') +
    bowl()
  );
}
