import { at, circle, gradient, INK, ink, path } from '../core';
import { label } from '../lettering';
import type { Fade } from '../palette';
import { centered, type Picture } from '../picture';

/** Medals of the first three. */
export default [
  centered('rank/ui/rank/phb_img_diyiming', 84, 96, medal('1', ['#FFF3A0', '#F7A823'])),
  centered('rank/ui/rank/phb_img_dierming', 84, 96, medal('2', ['#FFFFFF', '#A9B8D0'])),
  centered('rank/ui/rank/phb_img_disanming', 84, 96, medal('3', ['#FFC79A', '#C9713A'])),
] satisfies Picture[];

function medal(place: string, colors: Fade) {
  return (
    path('M-26 -40H-4L8 -4H-14ZM26 -40H4L-8 -4H14Z', '#E5482D', ink(4)) +
    circle(0, 12, 28, gradient(colors), ink(4)) +
    circle(0, 12, 20, 'none', { stroke: INK, 'stroke-width': 2.5, opacity: 0.3 }) +
    at(0, 12, label(place, 32, '#FFFBEA'))
  );
}
