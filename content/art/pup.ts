import { at, circle, clip, ellipse, gradient, INK, ink, line, path, stroke } from './core';

// This file draws the pup that holds up a window. Only a part of its head is visible. Movable parts are separate
// drawings.

const FUR_COLORS = ['#F9BE6C', '#E59A44'] as const;

/** Face without eyes and ears. The window's rim covers its upper edge. */
export const pupFace = (fur = gradient([...FUR_COLORS])) =>
  clip(
    'M-130 -46H130V90H-130Z',
    ellipse(0, -12, 100, 76, fur, ink()) +
      path('M-13 -60Q0 -8 13 -60Z', '#FFF3D9') +
      ellipse(0, 26, 50, 34, '#FFF3D9') +
      circle(-66, 14, 13, '#F7A79B', { opacity: 0.75 }) +
      circle(66, 14, 13, '#F7A79B', { opacity: 0.75 }) +
      ellipse(0, 9, 13, 9, INK) +
      ellipse(-4, 6, 4, 2.6, '#fff', { opacity: 0.7 }) +
      path('M-20 25Q-10 36 0 25Q10 36 20 25', 'none', ink(4.5)),
  );

const eye = (x: number) =>
  ellipse(x, 0, 11, 15, INK) + circle(x - 3.5, -5, 4.6, '#fff') + circle(x + 4, 5, 2.2, '#fff');

export const pupEyes = () => eye(-36) + eye(36);

/** Right ear, hanging from (0, 0). */
export const pupEar = (fur = gradient(['#C9732F', '#9E4E1E'])) =>
  path('M-14 -6C12 -22 46 -8 52 26C56 52 40 70 26 66C8 60 -10 26 -14 -6Z', fur, ink()) +
  line('M4 -4C22 -8 36 4 40 22', '#fff', 4, { opacity: 0.25 });

/** Sleeping pup, 300 wide, with its lower edge at y = 0. */
export const pupAsleep = () =>
  ellipse(0, -4, 146, 14, INK, { opacity: 0.18 }) +
  path('M96 -30C150 -34 158 -84 124 -92C134 -70 112 -58 84 -58Z', FUR_COLORS[1], ink()) +
  ellipse(20, -58, 118, 54, gradient([...FUR_COLORS]), ink()) +
  ellipse(46, -26, 62, 20, '#FFF3D9') +
  at(-62, -56, ellipse(0, 0, 66, 50, gradient([...FUR_COLORS]), ink()) + ellipse(-14, 18, 34, 22, '#FFF3D9')) +
  at(-22, -92, pupEar(), 0.8, 20) +
  path('M-104 -62Q-94 -52 -84 -62M-60 -62Q-50 -52 -40 -62', 'none', ink(5)) +
  ellipse(-78, -44, 10, 7, INK) +
  circle(-38, -44, 10, '#F7A79B', { opacity: 0.75 }) +
  at(-112, -14, pupPaw(), 0.8) +
  path('M60 -128H82L62 -106H84M98 -152H112L100 -138H114', 'none', stroke('#7FA7D8', 6));

/** Paw that lies over the window's rim. */
export const pupPaw = (fur = gradient(['#FFF9E8', '#F3D9AC'])) =>
  ellipse(0, 0, 34, 24, fur, ink()) +
  path('M-11 8V20M11 8V20', 'none', stroke(INK, 4)) +
  at(-6, -12, ellipse(0, 0, 14, 4, '#fff', { opacity: 0.8 }));

/** The pup with both ends of a torn cable in its paws, for connection errors. Flat colours keep the file small. */
export const pupWithCable = () => {
  const half = (side: 1 | -1) => {
    const cable = `M${side * 130} 92Q${side * 112} 100 ${side * 84} 82L${side * 40} 80`;
    return (
      line(
        `M${side * 36} 80L${side * 16} 70M${side * 36} 80H${side * 12}M${side * 36} 80L${side * 16} 91`,
        '#F7A823',
        5,
      ) +
      line(cable, INK, 20) +
      line(cable, '#3CBBAE', 11) +
      at(side * 84, 78, pupPaw('#FBEBCB'), 0.8)
    );
  };
  const ears = at(84, -26, pupEar('#B5632A'), 1, 18) + at(-84, -26, pupEar('#B5632A'), [-1, 1], -18);
  return ears + pupFace('#F2AF5C') + at(0, -10, pupEyes()) + half(-1) + half(1);
};
