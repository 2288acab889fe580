/*
 * Draws the eyes and mouth of a dog, with one string for each expression. The breed supplies the
 * iris, the dark colour and the mask; the mood picks the eyebrows and can change the mouth. The
 * eye functions work from a centre and two radii, so both eyes share the same code, while brows
 * and mouths are fixed paths that must be adjusted by hand if the eyes move.
 */
import { circle, ellipse, INK, line, path, stroke } from '../../art/core';
import type { Mood } from '../looks';
import type { BreedShape } from './breeds';

// Centre and radii of the left eye. All parts of the face are positioned relative to the middle of the head.
const LEFT_EYE = { x: -18, y: -2, rx: 10, ry: 13 };
/**
 * Narrower than the left eye, as it is farther away. The middle between both eyes is x 9, not 0,
 * because the head is turned to the right.
 */
const RIGHT_EYE = { x: 36, y: -2, rx: 8.8, ry: 12.6 };
type EyeShape = typeof LEFT_EYE;

const PUPIL_COLOR = '#2A130D';

/**
 * Paints a dark ellipse, then the colour, then the white spots.
 */
function openEye({ x, y, rx, ry }: EyeShape, iris?: string) {
  // With an iris, the left eye shows a ring of 8 by 10.4 around a pupil of 5 by 7, and a dark rim
  // of 2 stays at the sides. Radii of 5 by 6 or less would leave no pupil. Without an iris, two
  // arcs enclose a brown crescent in the lower half.
  const glow = iris
    ? ellipse(x, y + 1, rx - 2, ry - 2.6, iris) + ellipse(x, y - 0.5, rx - 5, ry - 6, PUPIL_COLOR)
    : path(
        `M${x - rx + 2.4} ${y + 3}A${rx - 2.4} ${ry - 2.4} 0 0 0 ${x + rx - 2.4} ${y + 3}A${rx} ${ry * 0.62} 0 0 1 ${x - rx + 2.4} ${y + 3}Z`,
        '#8A4B2B',
      );
  const spots =
    ellipse(x - rx * 0.28, y - ry * 0.42, rx * 0.42, ry * 0.36, '#fff') +
    circle(x + rx * 0.36, y + ry * 0.42, rx * 0.18, '#fff', { opacity: 0.85 });
  return ellipse(x, y, rx, ry, PUPIL_COLOR) + glow + spots;
}

/**
 * A sagging curve: for the left eye it goes from y 1 down to 4.25 in the middle.
 */
const closedEye = ({ x, y, rx, ry }: EyeShape) =>
  line(`M${x - rx - 1} ${y + 3}Q${x} ${y + 3 + ry / 2} ${x + rx + 1} ${y + 3}`, INK, 5.4);

/**
 * The control point lies above the eye, so the curve arches upwards: from y 2 to -7.5 for the left
 * eye.
 */
const laughingEye = ({ x, y, rx, ry }: EyeShape) =>
  line(`M${x - rx - 2} ${y + 4}Q${x} ${y - ry - 2} ${x + rx + 2} ${y + 4}`, INK, 6);

/** Laughing eyes. */
export const laughingEyes = () => laughingEye(LEFT_EYE) + laughingEye(RIGHT_EYE);

const EYEBROWS: Record<Mood, (dark: string) => string> = {
  bold: () => line('M-31 -21Q-19 -24 -8 -17M47 -21Q37 -24 27 -17', INK, 5.2),
  // The short strokes at the outer corners are lashes. These brows alone use the breed's dark
  // colour; the other moods draw them in ink.
  sweet: (dark) =>
    line('M-27 -8l-7 -5M-28 -2l-7 -1M44 -8l6 -5M45 -2l6 -1', INK, 3.8) +
    line('M-25 -23Q-18 -27 -11 -24M42 -23Q36 -27 30 -24', dark, 4),
  calm: () => line('M-28 -22Q-18 -26 -9 -23M45 -22Q36 -26 28 -23', INK, 4.4),
  wild: () => line('M-36 -27L-6 -13M54 -27L25 -13', INK, 8),
};

/** Eyes with eyebrows, one drawing for each expression. */
export const eyeDrawings = ({ iris, dark }: BreedShape, mood: Mood = 'bold') => ({
  open: openEye(LEFT_EYE, iris) + openEye(RIGHT_EYE, iris) + EYEBROWS[mood](dark),
  closed: closedEye(LEFT_EYE) + closedEye(RIGHT_EYE) + EYEBROWS[mood](dark),
  happy: laughingEyes() + EYEBROWS[mood](dark),
  hurt: line('M-29 -11L-10 -2L-29 7M46 -11L28 -2L46 7', INK, 5.4),
});

/**
 * Also painted last on the laughing and round mouths, where it forms the upper lip.
 */
const SMILE = line('M-8 26Q2 33 11 25Q20 33 28 26', INK, 4.4);
const LAUGHING_MOUTH =
  path('M-4 28Q4 32 11 26Q18 32 25 28C25 43 18 48 11 48C3 48 -4 43 -4 28Z', '#8E2B2B', stroke(INK, 4)) +
  path('M2 41Q11 32 19 41Q15 46 11 46Q5 46 2 41Z', '#FF8F8A') +
  SMILE;
const ROUND_MOUTH = ellipse(11, 38, 9, 10, '#8E2B2B', stroke(INK, 4)) + ellipse(11, 43, 5, 4, '#FF8F8A') + SMILE;

const JOWLED_MOUTH = line('M-25 34Q-7 42 11 34Q29 42 45 34M11 21V34', INK, 4.4);
/**
 * The tips point up, from y 38.5 to 26.5, so these are lower teeth that stick out over the lip.
 */
const FANGS = path('M-13 38.5l5 -12l6 12ZM23 38.5l6 -12l5 12Z', '#fff', stroke(INK, 3));
const ROARING_MOUTH =
  path('M-16 35Q-4 42 11 35Q26 42 37 35C37 46 26 50 11 50C-6 50 -16 46 -16 35Z', '#8E2B2B', stroke(INK, 4)) +
  path('M0 46Q11 38 22 46Q16 49 11 49Q4 49 0 46Z', '#FF8F8A');

/** The mouth, one drawing for each expression. */
export function mouthDrawings({ mask }: BreedShape, mood: Mood = 'bold') {
  // Tested before the mask, so a wild bulldog gets this mouth and not the jowled one. Rest and
  // shout are the same drawing.
  if (mood === 'wild') return { rest: ROARING_MOUTH + FANGS, shout: ROARING_MOUTH + FANGS, oh: ROUND_MOUTH };
  // Other moods make no difference here. When shouting, the jowl line is painted over the open
  // mouth and the fangs over both.
  if (mask === 'jowl')
    return { rest: JOWLED_MOUTH + FANGS, shout: ROARING_MOUTH + JOWLED_MOUTH + FANGS, oh: JOWLED_MOUTH + FANGS };
  // A calm dog keeps its mouth closed at rest but shouts like the others.
  return { rest: mood === 'calm' ? SMILE : LAUGHING_MOUTH, shout: LAUGHING_MOUTH, oh: ROUND_MOUTH };
}
