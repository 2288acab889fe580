/*
 * Turns a figure into the JSON of a Spine skeleton. The bones are listed first, because meshes
 * refer to them by their position in that list. Slots, pictures, events and animations are then
 * derived from the figure's parts and actions. Figure coordinates grow downwards and skeleton
 * coordinates upwards, so joints and pictures pass through `skeletonOffset`, which flips y and
 * applies `units`.
 */
import { animationJson } from './animation';
import { drawingsOf, type Figure, type HitTarget, type Part, type Point } from './figure';
import { meshAttachment } from './mesh';
import type { PictureBox } from './regions';
import { jointPosition, roundToThousandths, skeletonOffset, toFigurePoint } from './skeletonUnits';

/** The client shows the life bar at this fraction of the height of the bone "top". */
const LIFE_BAR_RATIO = 0.6;
/** Distance between the head and the life bar. */
const LIFE_BAR_GAP = 20;

/**
 * Writes a figure in a common format for skeletal animations. `regions` contains the pictures of the figure's drawings.
 */
export function skeletonJson(figure: Figure, regions: ReadonlyMap<string, PictureBox>) {
  const { target, units = 2 } = figure;
  const height = target ? heightOf(figure, target, regions) : 0;
  // Spine needs a parent before its children, so `figure.bones` must already be in that order. For
  // a height of 100, "top" is at (100 + 20) / 0.6 = 200 before scaling, and 0.6 of that is 120,
  // just the gap above the head.
  const bones = [
    { name: 'root' },
    ...(target
      ? [
          { name: 'hit', parent: 'root', y: target.chest * units },
          { name: 'top', parent: 'root', y: roundToThousandths(((height + LIFE_BAR_GAP) / LIFE_BAR_RATIO) * units) },
        ]
      : []),
    ...figure.bones.map(({ name, parent, at }) => ({
      name,
      parent,
      ...skeletonOffset(figure, jointPosition(figure, parent), at),
    })),
  ];
  const boneIndex = new Map(bones.map(({ name }, i) => [name, i]));
  // Parts are drawn in this order, back to front. A hidden part has no picture until an animation
  // shows one.
  const slots = figure.parts.map((part) => ({
    name: part.name,
    bone: part.bone,
    ...(!part.hidden && { attachment: drawingsOf(part)[0][0] }),
  }));
  const attachmentJson = (part: Part, name: string, drawing: string) => {
    const region = regions.get(drawing);
    if (!region) throw new Error(`The picture of "${name}" is missing`);
    const attachmentShape = part.chain
      ? meshAttachment(figure, part, region, boneIndex)
      : rectangleAttachment(figure, part, region);
    // Equal drawings share one picture under the name of the first, so a drawing with another name
    // needs a path to it.
    return { ...(region.name !== name && { path: region.name }), ...attachmentShape };
  };
  const attachments = figure.parts.map((part) => [
    part.name,
    Object.fromEntries(drawingsOf(part).map(([name, drawing]) => [name, attachmentJson(part, name, drawing)])),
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
function heightOf({ parts }: Figure, { head }: HitTarget, regions: ReadonlyMap<string, PictureBox>): number {
  const visibleParts = parts.filter(({ hidden, bone }) => !hidden && (!head || head.includes(bone)));
  const topEdges = visibleParts.map((part) => {
    const { x = 0, y = 0, width = 0 } = regions.get(drawingsOf(part)[0][1]) ?? {};
    // In a leaning part, one upper corner is higher than the other. The smaller y is the higher
    // one.
    return Math.min(toFigurePoint(part, [x, y])[1], toFigurePoint(part, [x + width, y])[1]);
  });
  return roundToThousandths(-Math.min(...topEdges));
}

function rectangleAttachment(figure: Figure, part: Part, { x, y, width, height }: PictureBox) {
  const { units = 2 } = figure;
  // Spine places a rectangle by its middle. The lean is negated below because flipping y reverses
  // the direction of turning.
  const middle: Point = [x + width / 2, y + height / 2];
  return {
    ...skeletonOffset(figure, jointPosition(figure, part.bone), toFigurePoint(part, middle)),
    ...(part.lean && { rotation: -part.lean }),
    width: roundToThousandths(width * units),
    height: roundToThousandths(height * units),
  };
}
