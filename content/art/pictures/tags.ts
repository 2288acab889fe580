/*
 * Draws flags that grow with their text, and one badge with a fixed size for VIP, which has a
 * crown above it.
 */
import { at, gradient, ink, path, rect } from '../core';
import { label } from '../lettering';
import { crown } from '../marks';
import type { GradientColors } from '../palette';
import { centeredPicture, type Picture } from '../picture';

const tag = (name: string, text: string, colors: GradientColors, outline: string) => {
  // Each character gets 24 and the ends share 18, so one character gives 42 and two give 66.
  const width = text.length * 24 + 18;
  const flag = path(
    `M${-width / 2} -15H${width / 2}L${width / 2 - 7} 0L${width / 2} 15H${-width / 2}Z`,
    gradient(colors),
    ink(3.5),
  );
  // The canvas is larger than the flag to leave room for the outline. The notch takes 7 from the
  // right end, so the text moves 3 to the left to look centred.
  return centeredPicture(
    `resources/ui/common/tag/${name}`,
    width + 8,
    36,
    flag + at(-3, 0, label(text, 22, '#FFF8D8', outline)),
  );
};

/** Small flags on the corners of rows and cells. */
export default [
  tag('new', '新', ['#FF8A68', '#D83A26'], '#7A1A12'),
  tag('hot', '热', ['#FFC24A', '#EE7A1C'], '#8A3D0C'),
  tag('full', '满', ['#9AA6C4', '#5B678F'], '#363F63'),
  tag('recommended', '推荐', ['#FF8A68', '#D83A26'], '#7A1A12'),
  tag('limited', '限时', ['#C79BFF', '#7A48CF'], '#4A2089'),
  centeredPicture(
    'resources/ui/common/tag/vip',
    76,
    56,
    at(0, -14, crown(), 0.3) +
      rect(-34, -6, 68, 30, 10, gradient(['#FFE26A', '#FDA022']), ink(3.5)) +
      at(0, 9, label('VIP', 23, '#FFFBEA', '#8A3D0C')),
  ),
] satisfies Picture[];
