/*
 * Draws the hats as a table of functions from a pair of cloth colours to a `HatDrawing`. The front
 * goes over the head, and an optional back part goes behind it with the point where it is tied on.
 * Pieces inside a drawing are joined in paint order, so crowns usually come before the brims and
 * bands that hide their lower edges. Several hats have fixed colours and ignore the cloth. The
 * helpers for knots, helmets and flowers keep shared shapes in one place.
 */
import { at, circle, ellipse, gradient, INK, ink, line, path, rect } from '../../art/core';
import { paw } from '../../art/marks';
import type { ColorPair, Hat } from '../looks';
import { feathers, helmetCrest } from './marshal';
import { GOLD_GRADIENT, STEEL_GRADIENT } from './materials';

export interface HatDrawing {
  /**
   * Painted over the head, so it has to leave the face free or be see-through there.
   */
  front: string;
  /** Part of the hat that flutters behind the head. `joint` is the point at which this part is tied to the hat. */
  back?: { drawing: string; joint: readonly [x: number, y: number] };
  /**
   * Set by the horns, dinosaur and hood entries; when left out, it is undefined and counts as
   * false.
   */
  coversEars?: boolean;
}

// This file draws hats. All hats are drawn relative to the middle of the head.

const STRAW_GRADIENT = gradient(['#FFE59A', '#E3A94A']);
/**
 * The lower edge curves up in the middle, following the round forehead, so that the eyes stay
 * free.
 */
const HEADBAND_OUTLINE = 'M-59 -30C-40 -46 40 -46 60 -30L61 -16C40 -32 -40 -32 -62 -16Z';
const HELMET_OUTLINE =
  'M-64 -14C-70 -62 -34 -84 2 -84C38 -84 72 -62 66 -14C50 -30 30 -34 20 -34L10 -18L-2 -34C-20 -34 -48 -28 -64 -14Z';
const HELMET_RIM =
  'M-66 -14C-50 -30 -20 -34 -2 -34L10 -18L20 -34C30 -34 50 -30 66 -14L66 -24C52 -38 34 -42 18 -42L10 -30L0 -42C-20 -42 -50 -38 -66 -24Z';
const BRIM_OUTLINE = 'M-84 -34C-50 -58 52 -58 86 -34C60 -24 -56 -24 -84 -34Z';

/**
 * The tails of the knot stream to the left, behind a head that looks right. `as const` keeps the
 * joint a pair of numbers; as a plain `number[]` it wouldn't fit `HatDrawing`. The joint is near
 * the middle of the end that touches the band.
 */
const headbandKnot = (color: string) => ({
  drawing: path('M-56 -30C-72 -38 -88 -34 -100 -20C-88 -20 -82 -16 -80 -8C-74 -12 -64 -18 -56 -18Z', color, ink(4.6)),
  joint: [-58, -24] as const,
});

/**
 * The rim comes last because it covers the lower edge of the dome and the foot of the shine.
 * `fill` and `rim` can be gradients or plain colours. Dome and rim are separate paths with
 * matching lower edges, including the point at (10, -18), so change them together.
 */
const domeHelmet = (fill: string, rim: string) =>
  path(HELMET_OUTLINE, fill, ink()) +
  path('M-54 -30C-54 -60 -30 -74 -10 -76C-30 -62 -40 -46 -42 -34Z', '#fff', { opacity: 0.6 }) +
  path(HELMET_RIM, rim, ink(4));

const hatFlower = () => {
  // The petal centre lies 11.5 above the origin, so turning it about (0, 0) in steps of 72 degrees
  // spreads five petals in a circle.
  const petals = (rx: number, ry: number, color: string, more = {}) =>
    [0, 72, 144, 216, 288].map((angle) => at(0, 0, ellipse(0, -11.5, rx, ry, color, more), 1, angle)).join('');
  // The smaller petals have no outline and cover the ink lines where the larger petals overlap
  // near the middle. The round centre then hides the inner ends.
  return petals(8.5, 11, '#FF7FA3', ink(3.6)) + petals(7, 9.6, '#FF9DB8') + circle(0, 0, 5, '#FFE27A', ink(2.4));
};

/**
 * The white line is three quarters of a circle with radius 4 around the centre: it starts on the
 * left, goes over the top and ends below, which suggests a curled petal.
 */
const hatRose = (x: number, y: number, color: string) =>
  circle(x, y, 11, color, ink(4)) + line(`M${x - 4} ${y}a4 4 0 1 1 4 4`, '#fff', 2.4, { opacity: 0.8 });

/**
 * The record type demands an entry for each `Hat`, so a new name doesn't compile until it is drawn
 * here.
 */
export const HATS: Record<Hat, (cloth: ColorPair) => HatDrawing> = {
  band: ([light]) => ({
    front: path(HEADBAND_OUTLINE, light, ink(4.6)) + circle(9, -33, 9, GOLD_GRADIENT, ink(3.6)),
    back: headbandKnot(light),
  }),
  // The plate spans x -19 to 37, and the paw at x 9 is in its middle. The knot takes the dark
  // colour, so it stands out from the lighter front.
  ninja: ([light, dark]) => ({
    front:
      path(
        'M-60 -16C-64 -46 -34 -64 2 -64C38 -64 66 -46 61 -16C40 -32 -40 -32 -60 -16Z',
        gradient([light, dark]),
        ink(),
      ) +
      rect(-19, -49, 56, 21, 6, STEEL_GRADIENT, ink(4)) +
      at(9, -38, paw('#5E7191'), 0.36),
    back: headbandKnot(dark),
  }),
  // The metal is fixed; the cloth colour appears in the plume. The plume's root lies at the top of
  // the dome, which hides it when the front is painted later.
  helm: ([light]) => ({
    front: domeHelmet(gradient(['#FBFDFF', '#9FB1CD']), GOLD_GRADIENT),
    back: {
      drawing: path(
        'M4 -78C-8 -112 -40 -126 -70 -108C-56 -106 -50 -100 -48 -90C-36 -96 -18 -92 -2 -76Z',
        light,
        ink(4.6),
      ),
      joint: [0, -80],
    },
  }),
  // The feathers start at x -10 and 14, so the joint at x 2 is halfway between them and both swing
  // about the same point. The gold socket and red knob are painted over the dome.
  general: ([light, dark]) => ({
    front:
      domeHelmet(gradient([light, dark]), GOLD_GRADIENT) +
      path('M-8 -84C-8 -98 12 -98 12 -84Z', GOLD_GRADIENT, ink(4)) +
      circle(2, -100, 10, '#F2573B', ink(4)) +
      circle(10, -40, 8, '#4FD0BC', ink(3.4)),
    back: {
      drawing:
        barredFeather('M-10 -78C-30 -140 -76 -164 -112 -132', '#FFF3D9', '#E5482D') +
        barredFeather('M14 -78C34 -142 74 -158 100 -130', '#FFF3D9', '#E5482D'),
      joint: [2, -78],
    },
  }),
  // Uses the same dome and the same joint as the general. Crest and feathers come from the marshal
  // drawing code, so changes there show up here too.
  marshal: (cloth) => ({
    front: domeHelmet(gradient(cloth), GOLD_GRADIENT) + helmetCrest(),
    back: { drawing: feathers(), joint: [2, -78] },
  }),
  // The horns and their marks come before the dome, which covers the roots. The dome's rim is a
  // plain colour here, not a gradient.
  horns: () => ({
    front:
      path('M-54 -46C-76 -54 -84 -78 -80 -106C-66 -98 -50 -82 -34 -66Z', '#FFFBEF', ink()) +
      path('M56 -46C78 -54 86 -78 82 -106C68 -98 52 -82 36 -66Z', '#FFFBEF', ink()) +
      line('M-74 -78L-60 -84M76 -78L62 -84', '#D9C2A0', 4) +
      domeHelmet(gradient(['#D5DEEC', '#7E8FAE']), '#B8713F'),
    coversEars: true,
  }),
  // The middle ridge runs down to y -52 and the brim is painted over its end. The badge follows,
  // so that it lies on the ridge.
  fireHelmet: () => ({
    front:
      path('M-46 -36C-56 -88 -20 -96 4 -96C30 -96 62 -86 52 -36Z', gradient(['#FF6B4A', '#C4301F']), ink()) +
      path('M-4 -96C-4 -106 14 -106 14 -96L14 -52L-4 -52Z', '#C4301F', ink(4)) +
      path(
        'M-78 -28C-50 -56 52 -56 84 -26C60 -22 40 -34 4 -34C-32 -34 -56 -20 -78 -28Z',
        gradient(['#FF6B4A', '#C4301F']),
        ink(),
      ) +
      path('M-12 -74L24 -74L22 -50L6 -40L-10 -50Z', GOLD_GRADIENT, ink(4)) +
      path('M-38 -48C-42 -74 -28 -84 -16 -88C-24 -76 -28 -62 -28 -48Z', '#fff', { opacity: 0.5 }),
  }),
  // The cone ends at y -42. The brim covers about -52 to -26 in the middle and hides that edge,
  // and the yellow band then covers the join between the two.
  wizard: ([light, dark]) => ({
    front:
      path(
        'M-60 -42C-44 -60 -30 -96 4 -128C10 -134 24 -132 34 -120C26 -120 22 -114 24 -104C30 -82 44 -56 62 -42Z',
        gradient([light, dark]),
        ink(),
      ) +
      path(BRIM_OUTLINE, gradient([light, dark]), ink()) +
      path('M-57 -46C-30 -56 30 -56 59 -46L52 -58C26 -68 -22 -68 -48 -58Z', '#FFD04A', ink(3.6)) +
      path('M6 -98l3.6 7.6l8.4 1l-6.2 5.8l1.6 8.2l-7.4 -4l-7.4 4l1.6 -8.2l-6.2 -5.8l8.4 -1Z', '#FFE88A'),
  }),
  // The crown ends at y -42 behind the brim, and the red band covers the place where they meet.
  straw: () => ({
    front:
      path('M-44 -42C-46 -84 -20 -92 4 -92C28 -92 52 -84 48 -42Z', STRAW_GRADIENT, ink()) +
      path('M-96 -30C-58 -62 60 -62 98 -30C66 -20 -62 -20 -96 -30Z', STRAW_GRADIENT, ink()) +
      path('M-45 -48C-20 -58 26 -58 49 -48L48 -62C26 -72 -20 -72 -44 -62Z', '#E5482D', ink(3.6)) +
      line('M-74 -34C-50 -44 -30 -48 -10 -49M22 -30C44 -30 62 -31 78 -34', '#B9792B', 3),
  }),
  // Same paths as the straw hat, with another band colour and a flower on the left of the band.
  // The paths are repeated, so a change of shape has to be made in both entries.
  sunhat: () => ({
    front:
      path('M-44 -42C-46 -84 -20 -92 4 -92C28 -92 52 -84 48 -42Z', STRAW_GRADIENT, ink()) +
      path('M-96 -30C-58 -62 60 -62 98 -30C66 -20 -62 -20 -96 -30Z', STRAW_GRADIENT, ink()) +
      path('M-45 -48C-20 -58 26 -58 49 -48L48 -62C26 -72 -20 -72 -44 -62Z', '#2FA79B', ink(3.6)) +
      line('M-74 -34C-50 -44 -30 -48 -10 -49M22 -30C44 -30 62 -31 78 -34', '#B9792B', 3) +
      at(-34, -58, hatFlower()),
  }),
  // The head looks out of the open jaw: the long path arches over the face and comes down on both
  // sides, and the teeth follow its inner edge. The spikes are painted first so that the head
  // hides their feet. The eyes share one drawing at x -26 and 36, with pupils shifted 3 to the
  // right.
  dinosaur: ([light, dark]) => ({
    front:
      path('M-52 -74L-62 -102L-30 -92ZM-22 -94L-18 -124L6 -98ZM18 -98L34 -120L44 -88Z', '#FFC23D', ink(4.6)) +
      path(
        'M-74 34C-92 -44 -56 -98 4 -102C62 -98 94 -44 78 34C70 8 62 -14 50 -26C28 -42 -20 -42 -42 -26C-56 -12 -64 8 -74 34Z',
        gradient([light, dark]),
        ink(),
      ) +
      path(
        'M-60 -6L-46 -22L-38 -6L-26 -31L-14 -14L-4 -36L8 -18L18 -36L28 -14L38 -30L48 -8L56 -18L66 -2L52 -30C28 -46 -20 -46 -44 -30Z',
        '#FFFDF4',
        ink(3.6),
      ) +
      [-26, 36]
        .map(
          (x) =>
            circle(x, -66, 14, '#FFFDF4', ink(4.4)) +
            ellipse(x + 3, -65, 5.4, 8, '#2A130D') +
            circle(x + 1, -69, 2.4, '#fff'),
        )
        .join(''),
    coversEars: true,
  }),
  // The back is a filled ellipse behind the head, and the front is the same ellipse at 0.16
  // opacity, so the face shows through. Centre and radii must stay equal in the three ellipses.
  // The joint is the centre, so turning the back doesn't move it off the front.
  bubble: () => ({
    front:
      ellipse(0, -14, 100, 85, '#DDF2FF', { opacity: 0.16 }) +
      ellipse(0, -14, 100, 85, 'none', ink()) +
      line('M-74 -46A84 70 0 0 1 -36 -77', '#fff', 10, { opacity: 0.95 }) +
      circle(-83, -22, 5, '#fff', { opacity: 0.9 }),
    back: { drawing: ellipse(0, -14, 100, 85, gradient(['#F2FAFF', '#BFE3FA'])), joint: [0, -14] },
  }),
  // The hat itself has fixed colours; the cloth colour goes into the feather, painted last so that
  // it lies over the edge.
  tricorn: ([light]) => ({
    front:
      path(
        'M-88 -46C-64 -66 -44 -102 4 -102C52 -102 70 -66 92 -46C66 -34 40 -34 4 -18C-32 -34 -62 -34 -88 -46Z',
        gradient(['#4B4058', '#2A2336']),
        ink(),
      ) +
      line('M-78 -46C-54 -40 -30 -40 4 -26C38 -40 60 -40 82 -46', '#FFD04A', 5) +
      at(4, -64, paw('#FFF6DC'), 0.8) +
      path('M58 -66C66 -92 84 -104 104 -104C104 -86 92 -66 72 -58Z', light, ink(4)),
  }),
  // The two side wings come first and start at x -20 and 24, inside the cap, which therefore hides
  // their inner ends. The jade piece is laid on the band last.
  scholar: () => ({
    front:
      path('M-20 -66C-50 -62 -78 -66 -102 -76L-104 -60C-80 -48 -48 -46 -20 -54Z', '#35304A', ink(4)) +
      path('M24 -66C54 -62 82 -66 106 -76L108 -60C84 -48 52 -46 24 -54Z', '#35304A', ink(4)) +
      path(
        'M-50 -32C-54 -64 -40 -78 -28 -80C-28 -102 36 -102 36 -80C48 -78 62 -64 56 -32C28 -46 -22 -46 -50 -32Z',
        gradient(['#56507A', '#2D2942']),
        ink(),
      ) +
      path('M-52 -44C-22 -58 28 -58 58 -44L57 -32C28 -46 -22 -46 -51 -32Z', '#7A72A6', ink(3.6)) +
      rect(-4, -58, 18, 16, 5, gradient(['#C8FFF3', '#22B7B0']), ink(3.6)),
  }),
  // The outline arches around the face and is open at the bottom, where both sides hang to about y
  // 30. The flap at the back uses the dark colour and is tied on near the top.
  hood: ([light, dark]) => ({
    front:
      path(
        'M-72 30C-84 -40 -50 -84 6 -90C56 -84 82 -40 74 28C66 8 60 -16 48 -28C28 -44 -20 -44 -40 -28C-54 -14 -62 8 -72 30Z',
        gradient([light, dark]),
        ink(),
      ) + path('M-58 -8C-54 -44 -30 -66 0 -74C-20 -58 -36 -40 -44 -22Z', '#fff', { opacity: 0.18 }),
    back: {
      drawing: path('M0 -84C-30 -96 -62 -88 -78 -64C-66 -68 -58 -64 -54 -56C-40 -70 -20 -72 6 -66Z', dark, ink()),
      joint: [-4, -76],
    },
    coversEars: true,
  }),
  // The lower edge curves upwards in the middle, so the crown seems to sit around the head.
  crown: () => ({
    front:
      path(
        'M-34 -52L-40 -88L-20 -74L2 -98L24 -74L44 -88L38 -52C20 -60 -16 -60 -34 -52Z',
        gradient(['#FFF0A0', '#F7A823']),
        ink(),
      ) + circle(2, -70, 6, '#E5482D', ink(3)),
  }),
  // A ring made from strokes with no fill, so what is behind it stays visible. The gold stroke is
  // 7 wide on ink of 16, which leaves a border of 4.5 on the inside and the outside.
  halo: () => ({
    front:
      ellipse(2, -92, 38, 11, 'none', { stroke: INK, 'stroke-width': 16 }) +
      ellipse(2, -92, 38, 11, 'none', { stroke: '#FFDF6B', 'stroke-width': 7 }) +
      line('M-30 -96C-20 -101 -8 -102 4 -102', '#FFFBD8', 3.4),
  }),
  // The stalk is painted first, so the cap covers its lower end.
  beret: ([light]) => ({
    front:
      line('M6 -82L10 -94', INK, 8) +
      path('M-50 -46C-58 -78 -18 -92 14 -86C48 -82 66 -62 54 -46C30 -58 -20 -58 -50 -46Z', light, ink()) +
      path('M-38 -58C-34 -74 -10 -80 6 -78C-12 -74 -24 -66 -30 -58Z', '#fff', { opacity: 0.3 }),
  }),
  // The band has a fixed brown; the cloth colour goes to the leaf, with the vein drawn over it.
  leaf: ([light]) => ({
    front:
      path('M-58 -28C-40 -44 40 -44 60 -28L61 -17C40 -32 -40 -32 -61 -17Z', '#6B3A26', ink(4.4)) +
      path('M38 -36C36 -64 50 -84 70 -92C74 -70 66 -48 48 -34Z', light, ink(4.4)) +
      line('M45 -40C50 -56 56 -70 66 -84', INK, 3),
  }),
  // The roses are close enough for neighbours on the left to touch, so their order decides which
  // outline is on top.
  wreath: () => ({
    front:
      path('M-60 -26C-40 -46 42 -46 62 -26L60 -18C40 -34 -38 -34 -58 -18Z', '#5FA63C', ink(4)) +
      hatRose(-36, -38, '#FF9FB4') +
      hatRose(36, -39, '#FF9FB4') +
      hatRose(-14, -45, '#FFF3D9') +
      hatRose(12, -46, '#E5482D'),
  }),
  // Both loops meet at x 8, and the round knot has to come last to cover their ends.
  ribbon: () => ({
    front:
      path('M8 -66C-8 -92 -34 -94 -40 -80C-44 -64 -30 -52 8 -60Z', '#F2577C', ink(4.6)) +
      path('M8 -66C24 -92 50 -94 56 -80C60 -64 46 -52 8 -60Z', '#F2577C', ink(4.6)) +
      line('M-28 -74C-20 -74 -12 -72 -6 -69M44 -74C36 -74 28 -72 22 -69', '#fff', 3, { opacity: 0.6 }) +
      circle(8, -64, 10, '#FF86A2', ink(4.4)),
  }),
  nurse: () => ({
    front:
      path(
        'M-42 -44C-52 -70 -46 -88 -36 -94C-12 -84 18 -84 42 -94C54 -86 56 -68 46 -44C22 -56 -18 -56 -42 -44Z',
        gradient(['#FFFFFF', '#E4EDF8']),
        ink(),
      ) +
      path(
        'M2 -58C-16 -70 -14 -82 -6 -82C-2 -82 2 -79 3 -75C4 -79 8 -82 12 -82C20 -82 22 -70 2 -58Z',
        '#F2577C',
        ink(3),
      ),
  }),
  // The band is painted after the puffed top and hides its lower edge at y -44.
  chef: () => ({
    front:
      path(
        'M-40 -44C-42 -62 -62 -72 -58 -92C-54 -110 -34 -114 -22 -106C-12 -122 20 -122 28 -106C42 -114 62 -108 64 -90C66 -72 46 -62 44 -44Z',
        gradient(['#FFFFFF', '#E9EEF6']),
        ink(),
      ) +
      line('M-14 -66L-18 -84M18 -66L22 -84', '#B9C5D8', 4) +
      path('M-44 -36C-20 -50 24 -50 48 -36L45 -54C24 -66 -18 -66 -41 -54Z', '#fff', ink(4)),
  }),
  // The strap is painted before the lenses, so it seems to run behind them. They are 42 apart with
  // a radius of 17, which leaves a gap of 8 between the rims before the ink. The pair is centred
  // on x 9, like the dog's eyes, but sits on the forehead.
  goggles: ([light]) => ({
    front:
      path(
        'M-60 -14C-64 -46 -34 -66 2 -66C38 -66 66 -46 61 -14C40 -30 -40 -30 -60 -14Z',
        gradient(['#B8713F', '#7D4325']),
        ink(),
      ) +
      path('M-61 -22C-40 -42 40 -42 62 -22L61 -14C40 -32 -40 -32 -61 -14Z', light, ink(3.6)) +
      [-12, 30]
        .map(
          (x) =>
            circle(x, -42, 17, GOLD_GRADIENT, ink(4)) +
            circle(x, -42, 10.5, gradient(['#CFF4FF', '#3EA7E0']), ink(3)) +
            ellipse(x - 4, -46, 4, 3, '#fff'),
        )
        .join(''),
  }),
};

/** One long feather with bars. */
function barredFeather(d: string, light: string, dark: string) {
  // Ink of 17 under colour of 8.5 leaves a border of about 4 on both sides. The bars are dashes 7
  // long with gaps of 11. They need butt ends, because round ends would shrink the gaps to 2.5.
  return (
    line(d, INK, 17) +
    line(d, light, 8.5) +
    line(d, dark, 8.5, { 'stroke-dasharray': '7 11', 'stroke-linecap': 'butt' })
  );
}
