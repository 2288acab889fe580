/*
 * Builds small SVG drawings as strings, where `+` decides the layering: whatever is appended later
 * covers what came before. Shapes such as the tongue, the car and the rocket keep their outline in
 * a constant, so that the same path can be filled and can also clip the details painted on it. The
 * firework pictures first compute lists of points and then hand them to `dots`, which makes every
 * third spark larger. As their palettes have three colours, the larger sparks always get the first
 * one. No state is kept between calls.
 */
import { at, circle, clip, ellipse, gradient, group, INK, ink, line, path, rect } from './core';
import { headWith } from './heads';
import { flame, paw, sparkle } from './marks';
import { BRASS, RED, STEEL } from './palette';
import { pupPaw } from './pup';
import { flower, glow } from './scenery';

// What viewers send to a host. Each is brought by a dog who means it well.

/** A kiss is wet. The tongue comes out of the mouth by itself. */
export const kisser = () => at(0, 0, headWith('retriever_guard', ['hat'], 'happy', 'shout'), 1.8);

/**
 * Serves both as the drawn shape and as the clip for the shading, so a change here moves both
 * together. The root is at y 0 and the tip points up, to about -354.
 */
const TONGUE = 'M-24 0C-28 -90 -70 -200 -62 -300C-58 -372 58 -372 62 -300C70 -200 28 -90 24 0Q0 16 -24 0Z';

/** Its root is the point 0, 0. */
export const tongue = () =>
  path(TONGUE, gradient(['#FFA3A8', '#F2717E']), ink(6)) +
  clip(TONGUE, path('M-80 -380H-36C-52 -240 -16 -100 -10 10H-80Z', '#D94F63', { opacity: 0.35 })) +
  line('M0 -30C-4 -120 4 -200 0 -290', '#C4485C', 6, { opacity: 0.7 }) +
  ellipse(26, -318, 14, 22, '#fff', { opacity: 0.55, transform: 'rotate(24 26 -318)' });

/** What is left on the glass. */
export const smear = () =>
  group(
    path('M-58 170C-74 60 -66 -70 -50 -160C-30 -200 40 -196 54 -150C70 -50 66 70 50 176Z', '#E9FAFF', {
      opacity: 0.5,
    }) +
      line('M-34 150C-46 40 -40 -60 -26 -140M14 160C20 60 22 -40 12 -150', '#FFFFFF', 9, { opacity: 0.75 }) +
      ellipse(34, 196, 9, 14, '#E9FAFF', { opacity: 0.7 }) +
      ellipse(-40, 196, 7, 11, '#E9FAFF', { opacity: 0.7 }),
    {},
  );

/**
 * The stem is drawn twice along the same curve, 13 wide in ink and then 6 wide in green, which
 * leaves a dark edge of 3.5 on either side. Both strings must stay identical. The flower comes
 * last and hides the end of the stem.
 */
const bloom = (x: number, y: number, size: number, color: string, root = 120) =>
  line(`M0 ${root}Q${x * 0.3} ${root * 0.3} ${x} ${y}`, INK, 13) +
  line(`M0 ${root}Q${x * 0.3} ${root * 0.3} ${x} ${y}`, '#5DA72C', 6) +
  at(x, y, group(flower(INK), ink(3)) + flower(color), size);

/** The farther half of a bunch that somebody has dug out. */
export const bunchBehind = () =>
  bloom(-92, -92, 4.4, '#FF8FB8') + bloom(0, -136, 4.8, '#FFC93C') + bloom(96, -88, 4.4, '#C79BFF');

/**
 * `side` is -1 or 1 and multiplies only the x coordinates, which mirrors the leaf around the
 * shared base at 0, 96.
 */
const leaf = (side: number) =>
  path(
    `M0 96C${side * 40} 88 ${side * 96} 60 ${side * 104} 16C${side * 62} 14 ${side * 20} 40 0 96Z`,
    '#6DB945',
    ink(4.6),
  );

/** The nearer half, with earth on its roots, and the paws that hold it. */
export const bunch = () =>
  leaf(-1) +
  leaf(1) +
  bloom(-62, 18, 3.8, '#FFFFFF') +
  bloom(64, 22, 3.8, '#FF9C7D') +
  line('M-14 150q-16 14 -12 38M0 150q4 22 -4 48M14 150q14 16 14 36', INK, 9) +
  line('M-14 150q-16 14 -12 38M0 150q4 22 -4 48M14 150q14 16 14 36', '#C9975A', 4) +
  path(
    'M-42 118C-50 146 -30 168 0 168C30 168 50 146 42 118C20 108 -20 108 -42 118Z',
    gradient(['#8F5633', '#5E341E']),
    ink(),
  ) +
  circle(-18, 140, 4, '#B98450') +
  circle(12, 150, 3, '#B98450') +
  at(-40, 116, pupPaw(), 0.8, 12) +
  at(40, 116, pupPaw(), 0.8, -12);

/** He has brought some of the flower bed with him. */
export const gardener = () =>
  at(0, 0, headWith('retriever_farmer', ['hat'], 'happy', 'shout'), 1.25) +
  at(-8, 18, ellipse(0, 0, 9, 6, '#6B3F24', { opacity: 0.8 }) + circle(16, 4, 4, '#6B3F24', { opacity: 0.8 })) +
  at(26, -70, flower('#FFFFFF'), 2.4);

export const petal = (color: string) => path('M0 -11C9 -8 10 6 0 11C-10 6 -9 -8 0 -11Z', color, ink(2.6));

/** Sparks that stand where an outline runs. */
const dots = (points: readonly (readonly [number, number])[], colors: readonly string[]) =>
  points.map(([x, y], i) => circle(x, y, i % 3 ? 7 : 10, colors[i % colors.length])).join('');

/**
 * Points on an ellipse around x, y, beginning at its right end: `ring(0, 36, 58, 44, 14)` starts
 * with 58, 36.
 */
const ring = (x: number, y: number, rx: number, ry: number, count: number) =>
  Array.from({ length: count }, (_, i) => {
    // `i / count` stays below 1, so the last point doesn't land on the first.
    const angle = (i / count) * Math.PI * 2;
    return [Math.round(x + Math.cos(angle) * rx), Math.round(y + Math.sin(angle) * ry)] as const;
  });

/** What the pack shoots into the sky: paws, bones and hearts. */
export const pawOfSparks = () =>
  dots(
    [
      ...ring(0, 36, 58, 44, 14),
      ...ring(-76, -26, 20, 26, 7),
      ...ring(-28, -66, 20, 27, 7),
      ...ring(28, -66, 20, 27, 7),
      ...ring(76, -26, 20, 26, 7),
    ],
    ['#FFE14A', '#FFFFFF', '#FFB02E'],
  );

/**
 * Only the upper right quarter is computed; the rest is mirrored from it.
 */
export const boneOfSparks = () => {
  // Five angles, 45 degrees apart, run around the outer side of a knob and leave out the part
  // where the shaft joins it.
  const knob = [-160, -115, -70, -25, 20].map((angle) => (angle * Math.PI) / 180);
  // Two points on the shaft and five on a circle of radius 26 around 74, -26. The angle -160, for
  // example, gives 50, -35.
  const quarter = [
    ...[12, 38].map((x) => [x, -16] as const),
    ...knob.map((angle) => [74 + Math.round(Math.cos(angle) * 26), Math.round(Math.sin(angle) * 26) - 26] as const),
  ];
  // Four sign combinations turn 7 points into 28. None of the seven lies on an axis, so mirroring
  // creates no duplicates.
  const points = [-1, 1].flatMap((x) => [-1, 1].flatMap((y) => quarter.map(([px, py]) => [x * px, y * py] as const)));
  return at(0, 0, dots(points, ['#9FF3FF', '#FFFFFF', '#5FC6FF']), 1, -24);
};

/**
 * Samples a heart curve at 26 steps. They are even in `t` but not in distance, so sparks crowd at
 * the notch and at the lower tip.
 */
export const heartOfSparks = () =>
  dots(
    Array.from({ length: 26 }, (_, i) => {
      // Dividing by the same 26 as the array length closes the curve without repeating its start.
      const t = (i / 26) * Math.PI * 2;
      const y = 13 * Math.cos(t) - 5 * Math.cos(2 * t) - 2 * Math.cos(3 * t) - Math.cos(4 * t);
      // The odd power keeps the sign of the sine, which gives a right and a left half. `y` is
      // negated because SVG counts downwards: `i` = 0 gives the notch at 0, -27 and `i` = 13 the
      // tip at 0, 92.
      return [Math.round(16 * Math.sin(t) ** 3 * 5.4), Math.round(-y * 5.4)] as const;
    }),
    ['#FF7FB0', '#FFFFFF', '#FF5A8A'],
  );

/** Sparks need a sky. */
export const night = () => glow(110, '#1B1446', 0.92, 16);

export const shell = () => at(0, 0, sparkle(20, '#FFF6B8')) + line('M0 16V60', '#FFE14A', 7, { opacity: 0.7 });

/**
 * With its centre at -34 and a radius of 36, the tyre reaches y 2, just past the ground line of
 * the car.
 */
const wheel = (x: number) =>
  circle(x, -34, 36, '#3A3348', ink(5.4)) +
  circle(x, -34, 19, gradient(STEEL), ink(4)) +
  line(`M${x - 14} -34H${x + 14}M${x} -48V-20`, '#7F93B4', 5) +
  circle(x, -34, 5, '#E8492F');

/**
 * Filled first, then used to clip the stripe and the shine, then stroked again, since those two
 * paint over the inner half of the first outline.
 */
const BODY =
  'M-186 -44C-196 -84 -170 -104 -126 -106L-60 -110H26L84 -98C140 -92 186 -80 194 -52C198 -36 190 -26 176 -26H-168C-180 -26 -184 -34 -186 -44Z';

/** Its wheels stand on the point 0, 0; it drives to the right. */
export const sportsCar = () =>
  path('M-196 -150H-120L-126 -136H-190ZM-172 -136L-164 -100M-140 -136L-140 -104', '#FFC93C', ink()) +
  at(-6, -146, headWith('corgi_cannon', [], 'happy', 'shout'), 0.92) +
  path('M52 -104L88 -152L100 -148L92 -98Z', '#BFE9FB', ink(4.4)) +
  path(BODY, gradient(['#FF8A5C', '#E8392F', '#A31F2A']), ink(6)) +
  clip(
    BODY,
    rect(-200, -74, 400, 10, 0, '#FFD76A') +
      path('M-130 -106C-60 -118 60 -112 120 -94L100 -88C40 -100 -60 -104 -124 -96Z', '#fff', { opacity: 0.45 }),
  ) +
  path(BODY, 'none', ink(6)) +
  path('M-66 -108C-60 -84 -30 -78 -4 -78S48 -84 54 -104Z', '#5A1A20', ink(4.6)) +
  at(-34, -50, paw('#FFF2C4'), 0.9) +
  ellipse(178, -62, 12, 9, '#FFF6B0', ink(4)) +
  wheel(-114) +
  wheel(116);

/**
 * The turn by -90 makes whatever points up in `flame` point left, behind a car that drives to the
 * right.
 */
export const exhaust = () => at(0, 0, flame(), [0.8, 1.1], -90);

/**
 * The circles have no outline and share one colour, so they merge into a single puff. The ellipse
 * shades its lower edge and therefore comes last.
 */
export const smoke = () =>
  [
    [0, 0, 34],
    [-34, 10, 26],
    [32, 12, 28],
    [6, -20, 26],
  ]
    .map(([x, y, r]) => circle(x, y, r, '#FFF6EC'))
    .join('') + ellipse(4, 22, 44, 12, '#E3D3DC', { opacity: 0.8 });

export const speedLines = () => line('M-150 -30H-40M-170 0H-70M-140 30H-20', '#FFFFFF', 8, { opacity: 0.85 });

/**
 * Needs the same second stroke as the car body, because the red nose, the band and the shadow are
 * clipped to it and cover part of the outline.
 */
const HULL = 'M0 -190C56 -150 72 -70 66 10C64 44 54 76 46 92H-46C-54 76 -64 44 -66 10C-72 -70 -56 -150 0 -190Z';
/**
 * The inner edge, from 60, 12 to 44, 92, lies inside the hull. The fins must be drawn before the
 * hull, which then hides that edge.
 */
const fin = (side: number) =>
  path(
    `M${side * 60} 12C${side * 104} 36 ${side * 112} 84 ${side * 104} 122C${side * 84} 104 ${side * 60} 96 ${side * 44} 92Z`,
    gradient(RED),
    ink(),
  );

/** Its nose is up; the fire comes out of 0, 100. */
export const rocketShip = () =>
  fin(-1) +
  fin(1) +
  path(HULL, gradient(['#FFFFFF', '#CBD6EC'], 'right'), ink(6)) +
  clip(
    HULL,
    path('M-80 -200H80V-116C40 -104 -40 -104 -80 -116Z', gradient(['#FF7A5C', '#C4301F'])) +
      line('M-80 -116C-40 -104 40 -104 80 -116', INK, 5) +
      rect(-80, 58, 160, 14, 0, '#E8492F') +
      path('M-80 -200H-34C-50 -100 -50 20 -34 100H-80Z', INK, { opacity: 0.12 }),
  ) +
  path(HULL, 'none', ink(6)) +
  circle(0, -34, 47, gradient(BRASS), ink()) +
  clip(
    'M-36 -34a36 36 0 1 0 72 0a36 36 0 1 0 -72 0Z',
    circle(0, -34, 36, '#7FD3F6') + at(-2, -22, headWith('husky_page', ['hat'], 'happy', 'shout'), 0.5),
  ) +
  circle(0, -34, 36, 'none', ink(4.6)) +
  line('M-20 -54a26 26 0 0 1 14 -10', '#fff', 6, { opacity: 0.9 }) +
  path('M-34 92H34L26 108H-26Z', gradient(STEEL), ink());

/**
 * The negative vertical scale flips the flame, so that it burns downwards.
 */
export const fire = () => at(0, 0, flame(), [1.5, -2.2]);

/**
 * The highlight rotates around its own centre, -14, -18; without these two numbers it would swing
 * around 0, 0 and leave its place.
 */
export const heartful = () =>
  path(
    'M0 26C-40 -2 -34 -32 -14 -32C-4 -32 0 -24 0 -20C0 -24 4 -32 14 -32C34 -32 40 -2 0 26Z',
    gradient(['#FF8FA8', '#E8395A']),
    ink(4),
  ) + ellipse(-14, -18, 5, 8, '#fff', { opacity: 0.7, transform: 'rotate(30 -14 -18)' });
