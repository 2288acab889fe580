import { at, gradient, ink, rect } from '../core';
import { label } from '../lettering';
import { letter, openLetter } from '../marks';
import type { Fade } from '../palette';
import { centered, type Picture, picture } from '../picture';

const tile = (colors: Fade, drawing: string) =>
  rect(2, 2, 80, 80, 18, gradient(colors), ink(3.5)) + at(42, 42, drawing);

const stamp = (text: string) =>
  rect(-66, -28, 132, 56, 12, '#FFF6E2', { stroke: '#D23A25', 'stroke-width': 5 }) +
  label(text, 36, '#D23A25', '#FFF6E2');

/** A letter that waits, one that was read, and what its attachments bear then. */
export default [
  picture('mail/ui/yj_img_xinfeng2', 84, 84, tile(['#8FDCFF', '#3D9BE6'], letter())),
  picture('mail/ui/yj_img_xinfeng', 84, 84, tile(['#D9CDB6', '#B9A98A'], openLetter())),
  centered('mail/ui/yj_img_yilingqu', 150, 100, at(0, 0, stamp('已领取'), 1, -14)),
] satisfies Picture[];
