import * as boxes from '../boxes';
import { at, circle, gradient, INK, ink, line, path, rect } from '../core';
import { cross, plus, redDot, tick } from '../marks';
import { type ButtonColor, COCOA, type GradientColors, TEAL } from '../palette';
import { centeredPicture, type Picture, picture, placeOnHomePage, stretchedPicture } from '../picture';

const commonPath = (name: string) => `resources/ui/common/${name}`;

const button = (name: string, color: ButtonColor) =>
  stretchedPicture(
    commonPath(`btn/common_btn_${name}`),
    [28, 28, 28, 38],
    (w, h) => boxes.button(w, h, color),
    [4, 27],
  );

const smallButton = (name: string, color: ButtonColor) =>
  stretchedPicture(
    commonPath(`btn/common_btn_xiaoanniu${name}`),
    [22, 22, 22, 30],
    (w, h) => boxes.button(w, h, color),
    [4, 7],
  );

const roundButton = (name: string, sign: string, colors: GradientColors = ['#FFFBEF', '#F5D596']) =>
  centeredPicture(commonPath(`btn/${name}`), 74, 78, boxes.roundButtonFace(32, colors, 4.5) + sign);

const ARROW = path('M8 -16L-10 0L8 16Z', '#D23A25', ink(4));

const pill = (name: string, colors: GradientColors, light?: number) =>
  stretchedPicture(
    commonPath(`pill/${name}`),
    [24, 22, 24, 26],
    (w, h) => boxes.bar(w, h, (h - 7.5) / 2, colors, light),
    [4, 1],
  );

const checkBox = rect(2, 2, 34, 34, 10, '#FFF6E2', ink(3.5));

const toggleSwitch = (isOn: boolean) => {
  const [colors, x]: [GradientColors, number] = isOn ? [['#B4E863', '#5FB83A'], 66] : [['#B9A98A', '#8C7A5C'], 26];
  return (
    rect(2, 2, 88, 44, 22, gradient(colors), ink(4)) +
    at(x, 24, circle(0, 0, 19, gradient(['#FFFFFF', '#F5E2BC']), ink(4)))
  );
};

/** Buttons, tabs and other controls, and the bars that go with them. */
export default [
  button('huangse', 'yellow'),
  button('lv', 'green'),
  button('lanse', 'blue'),
  button('zise', 'purple'),
  button('hongse', 'red'),
  button('huise', 'grey'),
  button('zongse', 'brown'),
  smallButton('', 'brown'),
  smallButton('huang', 'yellow'),
  smallButton('lv', 'green'),
  smallButton('lan', 'blue'),
  smallButton('zi', 'purple'),
  smallButton('hong', 'red'),
  smallButton('hui', 'grey'),

  roundButton('close', at(0, -2, cross(10, '#7A1A12', 13) + cross(10, '#fff', 7.5)), ['#FF8A68', '#D83A26']),
  roundButton('arrow', ARROW),
  roundButton(
    'help',
    at(
      0,
      0,
      path('M-9 -7A9.5 9.5 0 1 1 3 2Q0 4 0 8', 'none', { ...ink(7), stroke: '#A0613D' }) +
        circle(0, 17, 4.4, '#A0613D'),
    ),
  ),
  roundButton('back', at(0, 0, line('M14 10C14 -4 4 -7 -12 -7M-3 -17L-13 -7L-3 3', '#A0613D', 7.5))),
  roundButton('plus', plus(12, '#fff', 9), ['#C0EC6A', '#55AC35']),
  roundButton('minus', line('M-12 0H12', '#fff', 9), ['#FFCF8A', '#F08A2C']),
  centeredPicture(commonPath('btn/common_btn_gou'), 68, 60, at(-1, 0, tick(46, INK, 17) + tick(46, '#8BDE4B', 9.5))),
  ...placeOnHomePage([centeredPicture(commonPath('btn/red_dot'), 32, 32, redDot(13))]),

  picture(commonPath('toggle/check_off'), 38, 38, checkBox),
  picture(commonPath('toggle/check_on'), 38, 38, checkBox + at(19, 19, tick(24, '#3A9A35', 6)), 4),
  picture(commonPath('toggle/switch_off'), 92, 48, toggleSwitch(false)),
  picture(commonPath('toggle/switch_on'), 92, 48, toggleSwitch(true)),

  stretchedPicture(
    commonPath('common/common_img_xuanzhong'),
    [26, 26, 26, 6],
    (w, h) => boxes.tab(w, h, true),
    [4, 34],
  ),
  stretchedPicture(commonPath('common/common_img_weixuan'), [26, 26, 26, 6], (w, h) => boxes.tab(w, h, false), [4, 26]),

  stretchedPicture(commonPath('bar/trough'), [13, 13, 13, 13], boxes.progressTrack, [4, 0]),
  ...Object.entries({
    green: ['#9BE65A', '#4DAE35'],
    gold: ['#FFE26A', '#FDA022'],
    red: ['#FF9A7A', '#E0372E'],
    blue: ['#8FDCFF', '#3D9BE6'],
  } satisfies Record<string, GradientColors>).map(([name, colors]) =>
    stretchedPicture(commonPath(`bar/${name}`), [8, 8, 8, 8], (w, h) => boxes.progressFill(w, h, colors), [4, 0]),
  ),
  stretchedPicture(commonPath('bar/life_trough'), [8, 8, 8, 8], (w, h) => boxes.progressTrack(w, h, 2.5), [4, 0]),
  stretchedPicture(
    commonPath('bar/life_ours'),
    [4, 4, 4, 4],
    (w, h) => boxes.progressFill(w, h, ['#B6F070', '#4FB536']),
    [4, 1],
  ),
  centeredPicture(commonPath('bar/level_ours'), 34, 34, circle(0, 0, 15, gradient(['#7FC6F2', '#2F78C2']), ink(3))),
  ...placeOnHomePage([
    stretchedPicture(
      commonPath('bar/life_theirs'),
      [4, 4, 4, 4],
      (w, h) => boxes.progressFill(w, h, ['#FF9A7A', '#E0372E']),
      [4, 1],
    ),
    centeredPicture(commonPath('bar/level_theirs'), 34, 34, circle(0, 0, 15, gradient(['#C58BD8', '#8A3B8E']), ink(3))),
  ]),

  pill('cocoa', COCOA, 0.16),
  pill('red', ['#F2583C', '#B92B1E']),
  // Background for information. Flat, so that it doesn't look like a button.
  stretchedPicture(commonPath('pill/flat'), [22, 22, 22, 22], (w, h) => rect(0, 0, w, h, h / 2, '#C4301F'), [4, 0]),
  pill('teal', TEAL),
  pill('green', ['#BDF07A', '#44A83A']),
  pill('blue', ['#8FDCFF', '#3D9BE6']),
  pill('gold', ['#FFE26A', '#FDA928']),
  pill('purple', ['#B06AE8', '#6A34AE']),
  stretchedPicture(commonPath('pill/biscuit'), [24, 24, 24, 24], (w, h) => boxes.panel(w, h, h / 2), [4, 0]),
  stretchedPicture(commonPath('pill/dark'), [20, 20, 20, 20], (w, h) => boxes.darkPlate(w, h, h / 2), [4, 0]),
  stretchedPicture(
    commonPath('pill/faint'),
    [20, 20, 20, 20],
    (w, h) => boxes.darkPlate(w, h, h / 2, INK, 0.17),
    [4, 0],
  ),
] satisfies Picture[];
