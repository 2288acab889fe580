import { at, gradient, ink, rect } from '../core';
import { letter, openLetter } from '../marks';
import type { Fade } from '../palette';
import { type Picture, picture } from '../picture';

const tile = (colors: Fade, drawing: string) =>
  rect(2, 2, 80, 80, 18, gradient(colors), ink(3.5)) + at(42, 42, drawing);

/** A letter that waits, and one that was read. */
export default [
  picture('mail/ui/yj_img_xinfeng', 84, 84, tile(['#8FDCFF', '#3D9BE6'], letter())),
  picture('mail/ui/yj_img_xinfeng2', 84, 84, tile(['#D9CDB6', '#B9A98A'], openLetter())),
] satisfies Picture[];
