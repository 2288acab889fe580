import { animationJson } from './animation';
import { drawingsOf, type Figure, type Part, type Point, type Target } from './figure';
import { mesh } from './mesh';
import type { Box } from './regions';
import { jointOf, offset, place, round } from './skeletonUnits';

/**
 * The client shows life bars at this ratio of the height of the bone "top". `AIR` is the distance between head and bar.
 */
const LIFE_BAR_RATIO = 0.6;
const LIFE_BAR_GAP = 20;

/** Writes a figure in a common format for skeletal animations. `regions` contains the pictures of its drawings. */
export function skeletonJson(figure: Figure, regions: ReadonlyMap<string, Box>) {
  const { target, units = 2 } = figure;
  const height = target ? heightOf(figure, target, regions) : 0;
  const bones = [
    { name: 'root' },
    ...(target
      ? [
          { name: 'hit', parent: 'root', y: target.chest * units },
          { name: 'top', parent: 'root', y: round(((height + LIFE_BAR_GAP) / LIFE_BAR_RATIO) * units) },
        ]
      : []),
    ...figure.bones.map(({ name, parent, at }) => ({ name, parent, ...offset(figure, jointOf(figure, parent), at) })),
  ];
  const boneIndex = new Map(bones.map(({ name }, i) => [name, i]));
  const slots = figure.parts.map((part) => ({
    name: part.name,
    bone: part.bone,
    ...(!part.hidden && { attachment: drawingsOf(part)[0][0] }),
  }));
  const attachment = (part: Part, name: string, drawing: string) => {
    const region = regions.get(drawing);
    if (!region) throw new Error(`The picture of "${name}" is missing`);
    const shape = part.chain ? mesh(figure, part, region, boneIndex) : plate(figure, part, region);
    return { ...(region.name !== name && { path: region.name }), ...shape };
  };
  const attachments = figure.parts.map((part) => [
    part.name,
    Object.fromEntries(drawingsOf(part).map(([name, drawing]) => [name, attachment(part, name, drawing)])),
  ]);
  const actions = Object.entries(figure.actions);
  const events = actions.flatMap(([, action]) => action.events ?? []);
  return {
    skeleton: { spine: '3.8.99', x: (-height / 2) * units, y: 0, width: height * units, height: height * units },
    bones,
    slots,
    skins: [{ name: 'default', attachments: Object.fromEntries(attachments) }],
    events: Object.fromEntries(events.map(([, name]) => [name, {}])),
    animations: Object.fromEntries(actions.map(([name, action]) => [name, animationJson(action, figure)])),
  };
}

/** Height of the head's highest point, including ears and hat. */
function heightOf({ parts }: Figure, { head }: Target, regions: ReadonlyMap<string, Box>): number {
  const shown = parts.filter(({ hidden, bone }) => !hidden && (!head || head.includes(bone)));
  const tops = shown.map((part) => {
    const { x = 0, y = 0, width = 0 } = regions.get(drawingsOf(part)[0][1]) ?? {};
    return Math.min(place(part, [x, y])[1], place(part, [x + width, y])[1]);
  });
  return round(-Math.min(...tops));
}

function plate(figure: Figure, part: Part, { x, y, width, height }: Box) {
  const { units = 2 } = figure;
  const middle: Point = [x + width / 2, y + height / 2];
  return {
    ...offset(figure, jointOf(figure, part.bone), place(part, middle)),
    ...(part.lean && { rotation: -part.lean }),
    width: round(width * units),
    height: round(height * units),
  };
}
