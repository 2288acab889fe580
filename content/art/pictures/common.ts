import * as boxes from '../boxes';
import { gradient, ink, path, rect } from '../core';
import type { Fade } from '../palette';
import { centered, type Picture, stretched } from '../picture';

const SPEECH: Fade = ['#FFFEF8', '#FFF8E4'];

/** Behind the number of times that a reward counts. */
const times = (name: string, colors: Fade, edge: string) =>
  centered(
    `touchGold/ui/common_img_zhekou${name}`,
    84,
    44,
    rect(-38, -17, 76, 34, 12, gradient(colors), { ...ink(3.5), stroke: edge }),
  );

export default [
  // A bubble whose tail can stand anywhere: it covers the line of the body.
  stretched('resources/ui/common/bubble/body', [22, 22, 22, 27], (w, h) => boxes.bar(w, h, 18, SPEECH, 0)),
  centered('resources/ui/common/bubble/tail', 44, 28, path('M-18 14L0 -10L18 14', SPEECH[0], ink(3.5))),
  times('lv', ['#B4E863', '#5FB83A'], '#235C1F'),
  times('lan', ['#8FDCFF', '#3D9BE6'], '#174A85'),
  times('zi', ['#D6A4FF', '#9457E0'], '#4A2089'),
] satisfies Picture[];
