import * as boxes from '../boxes';
import { at, circle, ellipse, gradient, INK, ink, line, path, rect, stroke } from '../core';
import { tick } from '../marks';
import { COCOA, type GradientColors, QUALITIES, RED } from '../palette';
import { centeredPicture, type Picture, stretchedPicture } from '../picture';
import { sticker } from '../stickers';

const uiPath = (name: string) => `hero/ui/formation/${name}`;

/** Place for a hero in the formation. Origin: middle of the top. */
const heroStand = ([light, dark]: GradientColors | readonly [string, string]) =>
  ellipse(0, 14, 66, 19, INK, { opacity: 0.2 }) +
  path('M-60 0v10a60 17 0 0 0 120 0v-10Z', dark, ink(4)) +
  ellipse(0, 0, 60, 17, gradient([light, dark]), ink(4)) +
  ellipse(0, -1, 47, 11.5, '#fff', { opacity: 0.3 });

const heroStandPicture = (name: string, colors: GradientColors) =>
  centeredPicture(uiPath(name), 136, 72, heroStand(colors));

/** Light on the place onto which a dragged hero would drop. */
const dropTargetLight = () =>
  path(
    'M-66 -4L-50 -126H50L66 -4Z',
    gradient([
      [0, '#FFF07A', 0],
      [1, '#FFF07A', 0.6],
    ]),
  ) +
  ellipse(0, 0, 72, 24, 'none', ink(10)) +
  ellipse(0, 0, 72, 24, 'none', stroke('#FFF07A', 6));

const signpost = () =>
  rect(-5, -30, 10, 34, 4, gradient(['#B8713F', '#7D4325']), ink(3.5)) +
  rect(-46, -62, 92, 40, 12, gradient(['#CF8F5C', '#8F5633']), ink(4)) +
  rect(-36, -58, 72, 4, 2, '#fff', { opacity: 0.35 });

/** Tab of a team. The selected tab is higher than the others. The lower edges lie behind the panel. */
const teamTab = (name: string, colors: GradientColors, light: number, extraHeight: number) =>
  stretchedPicture(
    uiPath(name),
    [24, 34, 24, 8],
    (w, h) => {
      const top = 12 - extraHeight;
      const outline = `M2 ${h - 2}V${top + 18}a18 18 0 0 1 18 -18H${w - 20}a18 18 0 0 1 18 18V${h - 2}Z`;
      return path(outline, gradient(colors), ink(4)) + rect(14, top + 5, w - 28, 4, 2, '#fff', { opacity: light });
    },
    [4, 30],
  );

/** Places of the formation, with tabs and other parts of its view. */
export default [
  heroStandPicture('place', ['#F4E3B4', '#BE9352']),
  heroStandPicture('bz_img_jdtzi', QUALITIES[3].frame),
  heroStandPicture('bz_img_jdtcheng', QUALITIES[4].frame),
  heroStandPicture('bz_img_jdthong', QUALITIES[5].frame),
  centeredPicture(uiPath('bz_img_tianjia'), 48, 36, line('M-13 0H13M0 -9V9', '#8A5B2E', 7)),
  centeredPicture(uiPath('aim'), 160, 260, dropTargetLight()),
  centeredPicture(uiPath('signpost'), 104, 140, signpost()),

  teamTab('mengchong_btn_dq', RED, 0.4, 10),
  teamTab('mengchong_btn_wxz', COCOA, 0.18, 0),
  centeredPicture(uiPath('arrow'), 36, 28, path('M-13 8L0 -7L13 8Z', '#FFD04A', ink(3.5))),
  centeredPicture(uiPath('lock'), 40, 40, sticker('locked', 30, 2)),
  centeredPicture(
    uiPath('on'),
    48,
    48,
    boxes.roundButtonFace(18, ['#BDF07A', '#44A83A'], 3.5) + at(0, 0, tick(22, '#fff', 5)),
  ),
  centeredPicture(uiPath('chosen'), 72, 72, circle(0, 0, 32, '#FFF07A', ink(3))),
] satisfies Picture[];
