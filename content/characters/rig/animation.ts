/*
 * Converts an action into the JSON of a skeleton animation: bone timelines, slot timelines, draw
 * order and events. Each kind of track is first mapped to keys with a time, an ease and a value,
 * and `timeline` then rounds the times and places the curves. The figure supplies the known bones,
 * the drawing names and the order of parts.
 */
import { type Action, type BoneTracks, EASES, type Ease } from './action';
import { drawingName, type Figure } from './figure';
import { roundToThousandths, skeletonOffset } from './skeletonUnits';

interface SlotJson {
  attachment?: { time: number; name: string | null }[];
  color?: object[];
}

/** Writes an action for the skeleton file. Parts that the figure doesn't have are left out. */
export function animationJson({ bones, shows = {}, fades = {}, tints = {}, front, events }: Action, figure: Figure) {
  const boneNames = new Set(figure.bones.map(({ name }) => name));
  const parts = new Map(figure.parts.map((part) => [part.name, part]));
  const slots: Record<string, SlotJson> = {};
  // A null stays null here and hides the part; other values become drawing names.
  for (const [name, keys] of Object.entries(shows)) {
    const part = parts.get(name);
    if (part)
      slots[name] = { attachment: keys.map(([time, shown]) => ({ time, name: shown && drawingName(part, shown) })) };
  }
  // Runs after the loop above and spreads the slot, so a part with both tracks keeps its drawings.
  // A tint is read only here, so it has no effect on a part without a fade.
  for (const [name, keys] of Object.entries(fades)) {
    const color = timeline(
      keys.map(([time, opacity, ease]) => ({ time, ease, value: { color: hexColor(tints[name], opacity) } })),
    );
    if (parts.has(name)) slots[name] = { ...slots[name], color };
  }
  return {
    bones: Object.fromEntries(
      Object.entries(bones).flatMap(([name, motion]) =>
        motion && boneNames.has(name) ? [[name, boneJson(motion, figure)]] : [],
      ),
    ),
    slots,
    ...(front && { drawOrder: front.map(([time, names]) => ({ time, ...moveToFront(names, figure) })) }),
    ...(events && { events: events.map(([time, name]) => ({ time, name })) }),
  };
}

/**
 * Angles change sign because actions count clockwise and the skeleton counts anticlockwise.
 */
const boneJson = ({ turn, move, size }: BoneTracks, figure: Figure) => ({
  ...(turn && {
    rotate: timeline(turn.map(([time, angle, ease]) => ({ time, ease, value: { angle: roundToThousandths(-angle) } }))),
  }),
  ...(move && {
    translate: timeline(
      move.map(([time, x, y, ease]) => ({ time, ease, value: skeletonOffset(figure, [0, 0], [x, y]) })),
    ),
  }),
  ...(size && {
    scale: timeline(
      size.map(([time, x, y, ease]) => ({ time, ease, value: { x: roundToThousandths(x), y: roundToThousandths(y) } })),
    ),
  }),
});

/**
 * Opacity must lie between 0 and 1 to give two hex digits: 0.5 becomes 128, so white gives
 * "ffffff80".
 */
const hexColor = (tint = '#ffffff', opacity: number) =>
  `${tint.slice(1)}${Math.round(opacity * 255)
    .toString(16)
    .padStart(2, '0')}`;

/**
 * Moved parts keep their order in the figure, whatever the order of `names`. With five parts,
 * moving those at 1 and 3 gives them the places 3 and 4, so the offsets are 2 and 1. If no name
 * matches, the key has no offsets, which restores the usual order.
 */
function moveToFront(names: readonly string[], { parts }: Figure) {
  const movedParts = parts.map(({ name }, from) => ({ name, from })).filter(({ name }) => names.includes(name));
  if (movedParts.length === 0) return {};
  const firstIndex = parts.length - movedParts.length;
  return { offsets: movedParts.map(({ name, from }, i) => ({ slot: name, offset: firstIndex + i - from })) };
}

/** An `Ease` belongs to the keyframe at its end. In the file, a curve belongs to the keyframe at its start. */
const timeline = (keys: readonly { time: number; ease?: Ease; value: object }[]) =>
  keys.map(({ time, value }, i) => ({
    time: roundToThousandths(time),
    ...value,
    ...(i + 1 < keys.length && curveJson(keys[i + 1].ease)),
  }));

/**
 * A missing ease counts as smooth, while linear writes no curve at all, since that is the file's
 * default.
 */
function curveJson(ease: Ease = 'smooth') {
  const easing = typeof ease === 'string' ? EASES[ease] : ease;
  if (easing === undefined) return {};
  if (easing === 'stepped') return { curve: easing };
  const [curve, c2, c3, c4] = easing.map(roundToThousandths);
  return { curve, c2, c3, c4 };
}
