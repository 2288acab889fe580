import { at, boxOutline, circle, gradient, INK, ink, line, path, rect } from './core';
import { spikedOutline } from './marks';
import { sticker } from './stickers';

// This file draws a storeroom from which a dog streams live. The equipment around the phone isn't visible in the
// stream.

export const wall = (width: number, height: number) =>
  rect(0, 0, width, height, 0, gradient(['#3E3A6E', '#6A5A94'])) +
  Array.from({ length: 7 }, (_, i) => rect(i * 110 - 8, 0, 6, height, 0, INK, { opacity: 0.14 })).join('');

export const floor = (width: number, height: number) =>
  rect(0, 0, width, height, 0, gradient(['#8A6A8E', '#5C4674'])) + rect(0, 0, width, 5, 0, INK, { opacity: 0.4 });

export const parcelShelf = () =>
  rect(0, 60, 132, 10, 4, '#2C2854') + at(34, 30, sticker('package', 60, 0)) + at(92, 36, sticker('package', 48, 0));

/** Phone frame with a hole for the screen. */
export const phone = (width: number, height: number) => {
  const outside = boxOutline(3, 3, width - 6, height - 6, 42);
  const inside = boxOutline(20, 20, width - 40, height - 40, 28);
  const frame = { 'fill-rule': 'evenodd' } as const;
  return (
    at(0, 8, path(outside + inside, INK, { ...frame, opacity: 0.35 })) +
    path(outside + inside, gradient(['#FFF6E2', '#E3C79A']), { ...frame, ...ink() }) +
    line(`M46 11H${width - 46}`, '#fff', 4, { opacity: 0.8 })
  );
};

/** Background behind the streamer. Can be stretched horizontally. */
export const backdrop = (height: number) =>
  rect(0, 0, 8, height, 0, gradient(['#FF9CC4', [0.55, '#FFC6D8'], '#FFE9C6']));

/** Table in front of the streamer. The viewers' comments are shown on it. */
export const counter = (width: number, height: number) =>
  rect(0, 0, width, height, 0, gradient(['#FFFFFF', '#FFD3E2'])) + rect(0, 0, width, 5, 0, INK);

/** Large hair dryer that makes wind. Origin: the handle. */
export const hairDryer = () =>
  path('M-44 40C-20 34 -4 18 6 0L-14 -20C-22 -4 -34 6 -52 10Z', '#FFC23D', ink()) +
  at(
    2,
    -26,
    rect(-9, 0, 20, 52, 8, gradient(['#7A66C9', '#4A3596']), ink(4.4)) +
      path('M-34 -30H26L54 -38V18L26 8H-34A19 19 0 0 1 -34 -30Z', gradient(['#C79BFF', '#7A48CF']), ink()) +
      line('M-30 -22H20', '#fff', 4, { opacity: 0.6 }) +
      circle(-30, -11, 10, '#FFE14A', ink(3.6)),
    1,
    -10,
  ) +
  circle(0, 0, 13, '#fff', ink());

export const windLine = () => line('M-30 0q15 -12 30 0t30 0', '#FFFFFF', 6);

/** Artificial sun on a pole. Origin: lower end of the pole. */
export const sunLamp = () =>
  line('M0 0L-40 -346', INK, 15) +
  line('M0 0L-40 -346', '#C98A4B', 7) +
  at(
    -52,
    -364,
    path(spikedOutline(24, [60, 42]), gradient(['#FFF07A', '#FDB022']), ink()) +
      circle(0, 0, 34, gradient(['#FFFBD0', '#FFD34A']), ink(4)) +
      line('M-16 -4q6 -8 12 0M6 -4q6 -8 12 0M-10 10q11 10 22 0', INK, 4.4),
    1,
    -8,
  );

/** Both paws around the pole. Origin: the lower paw. */
export const pawsAroundPole = () => circle(-3, -32, 14, '#FBEBD6', ink()) + circle(0, 0, 14, '#FBEBD6', ink());

/** Thumb of the paw that holds up the offered item. Drawn over the item. */
export const thumb = () => circle(0, 0, 20, '#FFF3EE', ink(6)) + line('M2 6L2 15M10 3L12 11', INK, 3);
