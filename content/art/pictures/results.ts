import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import { bar, progressFill } from '../boxes';
import { at, clip, ellipse, gradient, INK, ink, line, path, rect, type Stop, stroke } from '../core';
import { bait } from '../fishing';
import { headOf } from '../heads';
import { ribbon } from '../marks';
import { type GradientColors, TEAL } from '../palette';
import { centeredPicture, type Picture, stretchedPicture, tiledPicture } from '../picture';
import { plaster } from '../plaster';
import { castle, pine, rays } from '../scenery';
import { sticker } from '../stickers';

const uiPath = (name: string) => `battle/ui/result/${name}`;

const skyStrip = (name: string, stops: readonly Stop[]) =>
  tiledPicture(uiPath(name), 8, 256, rect(0, 0, 8, 256, 0, gradient(stops)));

/** Picture of a feature in which the player's heroes can become stronger. The game shows it after a defeat. */
const modulePicture = (module: Module, drawing: string) => centeredPicture(uiPath(`way/${module}`), 110, 100, drawing);

const playerRow = (name: string, colors: GradientColors) =>
  stretchedPicture(uiPath(name), [30, 30, 30, 34], (w, h) => bar(w, h, 26, colors), [4, 16]);

/** Bar and icons for one of the three columns of fight statistics. */
const statisticsPictures = (name: string, colors: GradientColors, sign: string, award = sign) => [
  stretchedPicture(uiPath(`${name}/bar`), [13, 13, 13, 13], (w, h) => progressFill(w, h, colors), [4, 1]),
  centeredPicture(uiPath(`${name}/sign`), 48, 48, sign),
  centeredPicture(uiPath(`${name}/award`), 56, 56, award),
];

export default [
  skyStrip('dusk', [
    [0, '#3646A8', 0.94],
    [0.3, '#8A5FC4', 0.94],
    [0.52, '#F0907E', 0.94],
    [0.62, '#A2559A', 0.94],
    [1, '#2C1A5C', 0.94],
  ]),
  skyStrip('veil', [
    [0, '#0B1230', 0],
    [0.25, '#0B1230', 0.42],
    [1, '#0B1230', 0.5],
  ]),
  centeredPicture(
    uiPath('podium'),
    800,
    132,
    ellipse(0, 4, 400, 60, gradient(['#F7C650', '#D9822B'])) +
      ellipse(0, -4, 380, 48, gradient(['#FFE9A0', '#FBC455'])),
  ),
  centeredPicture(uiPath('trophy'), 104, 104, sticker('trophy', 92, 4.4)),
  centeredPicture(uiPath('ribbon'), 560, 100, ribbon(440, 62, TEAL, '#125B58')),

  modulePicture(Module.Hero, at(0, 6, headOf('shiba_flame'), 0.54)),
  modulePicture(Module.Equip, sticker('shield', 74) + at(12, -2, sticker('dagger', 62))),
  modulePicture(Module.HeroGaCha, at(0, 0, bait(), 1.2)),
  modulePicture(Module.ToyMaker, sticker('joystick', 76)),

  playerRow('attacker', ['#F2583C', '#B92B1E']),
  playerRow('defender', ['#5B8DE8', '#2B4F98']),
  stretchedPicture(uiPath('trough'), [13, 13, 13, 13], (w, h) => rect(0, 0, w, h, h / 2, '#E2C491'), [4, 1]),
  ...statisticsPictures('dealt', ['#FFB45E', '#F0701C'], sticker('crossed-swords', 36), sticker('1st-place-medal', 42)),
  ...statisticsPictures('healed', ['#A9E56A', '#4DAE35'], sticker('green-heart', 34)),
  ...statisticsPictures('taken', ['#B9A2F2', '#7A56CF'], plaster(0.9, -35), plaster(0.9, 35) + plaster(0.9, -35)),

  centeredPicture(uiPath('meadow'), 640, 280, meadow()),
  centeredPicture(uiPath('rope'), 500, 100, rope(404)),
  centeredPicture(uiPath('bite'), 60, 40, mouthWithRope()),
] satisfies Picture[];

/** Meadow for a tug of war. Its upper corners are rounded like those of a window. */
function meadow() {
  const ground =
    rect(-320, -146, 640, 292, 0, gradient(['#43B4F2', '#C9EEFB'])) +
    rays(360, 18, '#FFFFFF', 0.35) +
    at(6, 28, castle(), 0.5) +
    path('M-320 36Q-160 0 0 16Q180 0 320 34V146H-320Z', gradient(['#9BD9A2', '#7CC97F'])) +
    at(-288, 40, pine(), 0.6) +
    at(290, 38, pine(), 0.7) +
    path('M-320 60Q0 40 320 60V146H-320Z', gradient(['#B9E76C', '#7CC24A'])) +
    path('M-4 50H4L9 146H-9Z', '#fff', { opacity: 0.85 });
  const edge = 'M-317 136V-116a20 20 0 0 1 20 -20H297a20 20 0 0 1 20 20V136Z';
  return clip(edge, ground) + line('M-317 136H317', INK, 4.5);
}

/** Toy rope with coloured strands, a knot at each end, and a cloth that marks who is winning. */
function rope(length: number) {
  const colors = ['#FFF6E2', '#F2573B', '#FFF6E2', '#3CBBAE'];
  const count = Math.round(length / 13);
  const strands = (fill: (i: number) => string, line: ReturnType<typeof stroke>) =>
    Array.from({ length: count + 1 }, (_, i) =>
      at((i * length) / count - length / 2, 0, ellipse(0, 0, 7.5, 12, fill(i), line), 1, 32),
    ).join('');
  const end = (side: 1 | -1) => {
    const knot =
      path(
        'M2 -7C-10 -17 -20 -13 -27 -17C-24 -9 -28 -4 -33 0C-27 4 -25 10 -29 16C-20 13 -10 16 2 7Z',
        '#FFF6E2',
        ink(4),
      ) +
      line('M-7 -2L-21 -7M-7 4L-21 7', '#E5482D', 3.2) +
      rect(-5, -14, 18, 28, 8, '#E5482D', ink(4)) +
      rect(-1, -9, 4, 11, 2, '#fff', { opacity: 0.5 });
    return at((-side * length) / 2, 0, knot, [side, 1]);
  };
  const cloth =
    path('M-13 8L-19 46L0 36L19 46L13 8Z', gradient(['#FFE26A', '#F7A823']), ink(4)) +
    rect(-13, -15, 26, 30, 8, '#FFC93C', ink(4)) +
    rect(-8, -10, 4, 12, 2, '#fff', { opacity: 0.7 });
  return (
    strands(() => INK, ink(8)) +
    strands((i) => colors[i % 4], stroke('#9A5A3A', 1.4)) +
    end(1) +
    end(-1) +
    at(length * -0.14, 0, cloth)
  );
}

/** Lips and teeth that hold the rope. */
function mouthWithRope() {
  return line('M-17 0Q-8 8 0 0Q8 8 17 0', INK, 4.4) + path('M-13 4l4 9l4 -7ZM5 5l4 8l4 -9Z', '#fff', ink(2.4));
}
